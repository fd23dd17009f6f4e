export { useClientOrders } from './clientOrders';
