/*
 * Describes visits to the settings of teachers and clients: the profile, notifications, cards, the
 * password, the phone and the deletion of an account. Longer forms are walked field by field, as
 * steps run strictly in the order written.
 */
import type { Entries } from '../entry';

/**
 * Each entry that spreads this sets its own address after it, so only the person is really shared.
 */
const settings = { as: 4, at: '/teacher/settings' };
/**
 * Used with its address unchanged, by the password and the phone entries.
 */
const account = { as: 4, at: '/teacher/settings/account' };

/**
 * Labels are matched to what this person's page shows. The phone entry presses a label that
 * contains the number of person 4, so a change of person in account needs a change of that label
 * too. In ClientSettings one label serves twice: it is first pressed, then typed into.
 */
export default {
  SettingsForTeacher: {
    ...settings,
    at: '/teacher/settings/profile',
    steps: [{ press: 'Не нужны до даты' }, { press: 'Только консультанты' }],
  },
  'SettingsForTeacher, notifications': {
    ...settings,
    at: '/teacher/settings/messages',
    steps: [
      { press: 'О новых заявках' },
      { press: 'О новостях проекта' },
      { press: 'В рабочие дни' },
      { press: 'Круглосуточно' },
      { press: 'Готово' },
    ],
  },
  'SettingsForTeacher, deletion': {
    as: 1,
    at: '/teacher/settings/deleteaccount',
    steps: [{ press: 'Другая причина' }, { type: 'Уезжаю', into: 'Причина удаления' }, { press: 'Удалить' }],
  },
  'SettingsForTeacher, a card': {
    ...settings,
    at: '/teacher/settings/bankcard',
    steps: [{ press: 'Удалить карту' }, { press: 'Удалить' }],
  },
  AddBankCard: {
    as: 3,
    at: '/teacher/settings/bankcard',
    steps: [{ press: 'Добавить карту' }, { press: 'Сохранить карту' }, { press: 'Закрыть' }],
  },
  ClientSettings: {
    as: 5,
    at: '/client/settings',
    steps: [
      { press: 'E-mail' },
      { type: 'new@example.com', into: 'E-mail' },
      { press: 'Сохранить' },
      { press: 'Закрыть' },
    ],
  },
  'SettingsForTeacher, the password': {
    ...account,
    steps: [
      { press: 'Пароль, *****' },
      { type: 'sandbox1', into: 'Текущий пароль' },
      { type: 'sandbox2', into: 'Новый пароль' },
      { type: 'sandbox2', into: 'Новый пароль еще раз' },
      { press: 'Сохранить' },
    ],
  },
  'SettingsForTeacher, the phone': {
    ...account,
    steps: [
      { press: 'Номер телефона, +79000000004' },
      { type: '9000000044', into: 'Номер телефона' },
      { press: 'Получить код в SMS' },
      { type: '1234', into: 'Код подтверждения' },
    ],
  },
} satisfies Entries;
