/*
 * Describes visits to a teacher's own profile, its editing, verification and a few pages of help.
 * Many entries share an address and differ in the steps that open one part of it or another, while
 * some take a different person to see the same page with little filled in.
 */
import type { Entries } from '../entry';

/**
 * Choosing EditTeacher runs each entry with that name before the comma, but not EditInformation,
 * though it opens the same address. Labels such as the one for editing mathematics depend on the
 * records this person has, so a change of person can leave a step with nothing to press.
 */
export default {
  MyInfo: { as: 2, at: '/teacher/myinfo', steps: [{ press: 'Подробно' }] },
  'MyInfo, little told': { as: 6, at: '/teacher/myinfo' },
  ReviewResponse: {
    as: 2,
    at: '/teacher/myinfo',
    steps: [{ press: 'Изменить ответ' }, { type: 'Спасибо!', into: 'Ваш ответ' }, { press: 'Отправить ответ' }],
  },
  EditTeacher: { as: 2, at: '/teacher/edit', steps: [{ press: 'Изменить фото' }] },
  'EditTeacher, nothing filled in': { as: 6, at: '/teacher/edit' },
  'EditTeacher, status': {
    as: 2,
    at: '/teacher/edit',
    steps: [{ press: 'Преподаватель вуза' }, { press: 'Учебное заведение' }],
  },
  'EditTeacher, education': {
    as: 2,
    at: '/teacher/edit',
    steps: [{ press: 'Добавить образование' }, { press: 'Город (в котором вы учились)' }],
  },
  'EditTeacher, subject': {
    as: 2,
    at: '/teacher/edit',
    steps: [{ press: 'Редактировать: Математика' }, { press: 'Сохранить предмет' }],
  },
  'EditTeacher, address': {
    as: 6,
    at: '/teacher/edit',
    steps: [{ press: 'Добавить адрес' }, { press: 'Сохранить адрес' }, { press: 'Добавить' }],
  },
  'EditTeacher, certificate': {
    as: 2,
    at: '/teacher/edit',
    steps: [{ press: 'Редактировать: Диплом 1 степени' }, { press: 'Сохранить' }],
  },
  EditInformation: { as: 2, at: '/teacher/edit', steps: [{ press: 'Редактировать' }, { press: 'Сохранить' }] },
  VerificationSelect: { as: 2, at: '/teacher/verification', steps: [{ press: 'Верификация образования' }] },
  PersonVerification: { as: 6, at: '/teacher/verification/person' },
  StatusVerification: { as: 3, at: '/teacher/verification/status' },
  EducationVerification: { as: 2, at: '/teacher/verification/education' },
  VideoPresentation: { as: 2, at: '/teacher/videopresentation' },
  KnowledgeBase: { as: 2, at: '/teacher/knowledgebase' },
  'Teacher, the state of the profile': {
    // It opens by itself for who has just begun.
    as: 6,
    at: '/teacher/knowledgebase',
    steps: [{ press: 'Подтвердите личность' }],
  },
} satisfies Entries;
