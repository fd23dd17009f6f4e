export type { WizardUser } from './controls/orderControls';
export { useCreateOrder } from './createOrder';
export { getInvitedTeachers } from './inSight';
export {
  getChosenBands,
  getPriceOfBands,
  HIGHEST_PRICE,
  LOWEST_PRICE,
  type Prices,
  pressBand,
} from './priceBands';
export * from './selectors';
export { CREATE_ORDER_STATE, type CreateOrderState } from './state';
export { Step, TravelDistanceOfThePupil } from './steps';
export { hasNoDistricts } from './stepValidity';
