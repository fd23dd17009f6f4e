/*
 * Shows how an order's state is told to the client. The two in-progress cases differ only in
 * isRequestsEnabled, so the label depends on both props.
 */
import { OrderState } from '../../src/enums';
import { ClientOrderState } from '../../src/widgets';
import type { States } from '../exhibit';

export const size = { width: 240 };

export const states: States = {
  new: <ClientOrderState state={OrderState.New} isRequestsEnabled />,
  'in progress': <ClientOrderState state={OrderState.InProgress} isRequestsEnabled />,
  'takes no more responses': <ClientOrderState state={OrderState.InProgress} isRequestsEnabled={false} />,
  finished: <ClientOrderState state={OrderState.Finished} isRequestsEnabled />,
};
