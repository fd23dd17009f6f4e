export type { FilterDistrict, FilterSubject } from './filter/filter';
export { MAX_PRICE } from './filter/filter';
export { useSelectAndEditDistrict, useSelectAndEditSubject } from './filter/pickers';
export { useNewOrdersForTeacher } from './newOrders';
export * from './selectors';
export type { FeedOrder } from './state';
