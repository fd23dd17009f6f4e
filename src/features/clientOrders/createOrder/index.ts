export { useCreateOrder } from './createOrder';
export { CREATE_ORDER_STATE, type CreateOrderState } from './state';
export { Step, TravelDistanceOfThePupil } from './steps';
