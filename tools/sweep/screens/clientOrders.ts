/*
 * Describes visits to a client's orders, from the list to the teachers of a single order. Where an
 * entry has an other address, the sweeper visits it without steps, and a late answer for the first
 * record must not disturb what is shown there.
 */
import type { Entries } from '../entry';

/**
 * Without an other address the late answer is tried against a page that does not exist.
 */
export default {
  ClientOrders: { as: 5, at: '/client/orders' },
  'ClientOrders, none yet': { as: 6, at: '/client/orders' },
  ClientOrderConditions: {
    as: 5,
    at: '/client/order/540001/conditions',
    steps: [{ press: 'Закрыть подсказку' }],
    other: '/client/order/540006/conditions',
  },
  ClientOrderCatalog: {
    as: 5,
    at: '/client/order/540001/catalog',
    steps: [{ press: 'Выбрать' }, { press: 'Обменяться контактами' }],
    other: '/client/order/540006/catalog',
  },
  ClientOrderTeachers: {
    as: 5,
    at: '/client/order/540001/teachers',
    steps: [{ press: 'Получать отклики' }, { press: 'Обменяться контактами' }],
    other: '/client/order/540006/teachers',
  },
  ClientOrderCatalogTeacherInfo: {
    as: 5,
    at: '/client/order/540001/catalog/teacherinfo/3',
    steps: [{ press: 'Выбрать' }],
    other: '/client/order/540001/catalog/teacherinfo/101',
  },
  ClientOrderTeachersTeacherInfo: {
    as: 5,
    at: '/client/order/540001/teachers/teacherinfo/2',
    steps: [{ press: 'Удалить репетитора' }, { press: 'Удалить' }],
    other: '/client/order/540001/teachers/teacherinfo/4',
  },
} satisfies Entries;
