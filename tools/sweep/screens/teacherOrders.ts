import type { Entries } from '../entry';

export default {
  MyOrders: { as: 2, at: '/teacher/myorders' },
  'MyOrders, none yet': { as: 6, at: '/teacher/myorders' },
  MyOrder: { as: 2, at: '/teacher/myorders/532001', other: '/teacher/myorders/532002' },
  'MyOrder, of somebody else': { as: 2, at: '/teacher/myorders/1' },
} satisfies Entries;
