import type { Entries } from '../entry';

export default {
  ClientOrders: { as: 5, at: '/client/orders' },
  'ClientOrders, none yet': { as: 6, at: '/client/orders' },
} satisfies Entries;
