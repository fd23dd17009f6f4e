/*
 * Describes visits to a teacher's balance, payments and payment links, with steps that go through
 * whole forms up to the last button.
 */
import type { Entries } from '../entry';

/**
 * Its steps come along with the spread, but a new steps key replaces them, so entries that go
 * further have to begin with ...link.steps.
 */
const link = {
  as: 2,
  at: '/teacher/pupil/200',
  steps: [{ press: 'Не оплачено' }, { press: 'Создать ссылку на оплату' }],
};

/**
 * A press marked eachCounts is made once even in the try with double presses. A call listed in
 * unneeded may be slow without the screen having to show that it is loading.
 */
export default {
  Balance: { as: 1, at: '/teacher/funds' },
  'Balance, none yet': { as: 6, at: '/teacher/funds' },
  BalanceRefill: {
    as: 1,
    at: '/teacher/funds',
    startsAnew: true,
    steps: [
      { press: 'Пополнить баланс' },
      { type: '700', into: 'Сумма платежа' },
      { press: 'Продолжить' },
      { type: '4242424242424242', into: 'Номер карты' },
      { type: '1230', into: 'Срок действия' },
      { type: '123', into: 'Код CVC' },
      { press: 'Оплатить 700 ₽' },
      { press: 'Отменить' },
    ],
  },
  Payments: {
    as: 2,
    at: '/teacher/funds/payments',
    steps: [{ press: 'Дарья Ученикова' }, { press: 'чек отправлен' }],
  },
  'Payments, filtered': {
    unneeded: ['GET /api/teacher/cards'],
    as: 3,
    at: '/teacher/funds',
    steps: [
      { press: 'Фильтр оплат' },
      { press: 'Период' },
      { press: 'Предыдущий месяц', eachCounts: true },
      { press: 'Применить' },
    ],
  },
  LessonsPayment: {
    ...link,
    steps: [...link.steps, { press: 'Отправить ссылку в SMS' }, { press: 'Отправить ссылку в SMS' }],
  },
  UnpaidLessons: { ...link, steps: [...link.steps, { press: 'Добавить занятия' }] },
} satisfies Entries;
