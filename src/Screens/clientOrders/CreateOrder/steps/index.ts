import type { ComponentType } from 'react';
import { Step } from '../../../../features/clientOrders/createOrder';
import { PhoneStep } from './PhoneStep';

/** The screen of each step. */
export const stepScreens: { readonly [Name in Step]?: ComponentType } = {
  [Step.Phone]: PhoneStep,
};
