import type { Entries } from '../entry';

export default {
  NewOrders: { as: 4, at: '/teacher/neworders' },
  'NewOrders, by the old scheme': { as: 6, at: '/teacher/neworders' },
  NewOrder: { as: 1, at: '/teacher/neworders/510004', other: '/teacher/neworders/510005' },
  'NewOrder, of no one': { as: 1, at: '/teacher/neworders/1' },
  MyOrders: { as: 2, at: '/teacher/myorders' },
  'MyOrders, none yet': { as: 6, at: '/teacher/myorders' },
  MyOrder: { as: 2, at: '/teacher/myorders/532001', other: '/teacher/myorders/532002' },
  'MyOrder, of somebody else': { as: 2, at: '/teacher/myorders/1' },
} satisfies Entries;
