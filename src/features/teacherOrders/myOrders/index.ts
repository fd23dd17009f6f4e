export { useMyOrdersForTeacher } from './myOrders';
export { selectMyOrderFull, selectMyOrdersList } from './selectors';
