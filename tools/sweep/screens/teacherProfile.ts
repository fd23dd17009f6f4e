import type { Entries } from '../entry';

export default {
  EditTeacher: { as: 2, at: '/teacher/edit', steps: [{ press: 'Изменить фото' }] },
  'EditTeacher, nothing filled in': { as: 6, at: '/teacher/edit' },
  EditInformation: { as: 2, at: '/teacher/edit', steps: [{ press: 'Редактировать' }, { press: 'Сохранить' }] },
} satisfies Entries;
