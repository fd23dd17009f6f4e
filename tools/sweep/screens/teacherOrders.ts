/*
 * Describes visits to a teacher's new orders, own orders, requests and reports: the lists, their
 * filters and single records. Several single records name a second one as other, which the sweeper
 * uses as the place a person has gone to when a late answer arrives.
 */
import type { Entries } from '../entry';

/**
 * The double-press try doubles only presses. In the sent report, the reason is the third of four
 * steps and is typed once, while the three presses around it are doubled. Entries with no steps,
 * such as MyOrders, get no such try, but their opening is still tried with faults.
 */
export default {
  NewOrders: { as: 4, at: '/teacher/neworders' },
  'NewOrders, by the old scheme': { as: 6, at: '/teacher/neworders' },
  'NewOrders, filtered': {
    as: 2,
    at: '/teacher/neworders',
    steps: [
      { press: 'Фильтр заявок' },
      { press: 'Фильтр выключен' },
      { press: 'у ученика' },
      { press: 'Применить фильтр' },
    ],
  },
  NewOrder: {
    as: 1,
    at: '/teacher/neworders/510004',
    steps: [{ press: 'Отправить запрос' }],
    other: '/teacher/neworders/510005',
  },
  'NewOrder, taken at once': { as: 2, at: '/teacher/neworders/510002', steps: [{ press: 'Принять заявку' }] },
  'NewOrder, of no one': { as: 1, at: '/teacher/neworders/1' },
  MyOrders: { as: 2, at: '/teacher/myorders' },
  'MyOrders, none yet': { as: 6, at: '/teacher/myorders' },
  MyOrder: { as: 2, at: '/teacher/myorders/532001', other: '/teacher/myorders/532002' },
  'MyOrder, of somebody else': { as: 2, at: '/teacher/myorders/1' },
  Requests: { as: 2, at: '/teacher/requests' },
  'Requests, filtered': {
    as: 2,
    at: '/teacher/requests',
    steps: [{ press: 'Фильтр запросов' }, { press: 'Принят' }, { press: 'Применить фильтр' }],
  },
  Request: { as: 2, at: '/teacher/requests/2002', other: '/teacher/requests/2003' },
  'Request, cancelled': {
    as: 2,
    at: '/teacher/requests/2002',
    steps: [{ press: 'Отменить запрос' }, { press: 'Да' }],
  },
  Report: { as: 2, at: '/teacher/report/532002', other: '/teacher/report/532004' },
  'Report, sent': {
    as: 2,
    at: '/teacher/report/532002',
    startsAnew: true,
    steps: [
      { press: 'Создать новый отчет' },
      { press: 'Клиент отказался' },
      { type: 'Передумал', into: 'Причина' },
      { press: 'Отправить отчет' },
    ],
  },
} satisfies Entries;
