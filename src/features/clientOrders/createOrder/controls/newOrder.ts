import {
  createNewOrderMW,
  getEditableOrderMiddleware,
  getOrdersForClientMiddleware,
  type OrderParams,
  type RemoteExistingOrderParams,
} from '../../../../api';
import { deepEqual } from '../../../../app/store';
import { OrderState } from '../../../../enums';
import { getExistingOrderParamsFromRemoteExistingOrderParams } from '../../../../orderParams';
import { createSendOnce } from '../../../createOnce';

export type NewOrder = Pick<
  Awaited<ReturnType<typeof createNewOrderMW>>,
  'success' | 'createOrderResponse' | 'errorMessage'
>;

export const asCreated = (id: number): NewOrder => ({
  success: true,
  createOrderResponse: { order: { id } },
  errorMessage: '',
});

/** What was entered, as the server's own record gives it. It has its own of the others, and may leave out empty ones. */
const toEntered = (remoteExistingOrderParams: Partial<RemoteExistingOrderParams>) => {
  const {
    id: _id,
    phone: _phone,
    phoneVerificationHash: _proof,
    orderSource: _source,
    // The order's texts tell it, too.
    additionalProperties: _properties,
    ...entered
  } = getExistingOrderParamsFromRemoteExistingOrderParams({
    remoteExistingOrderParams: { id: 0, ...remoteExistingOrderParams },
  });
  return entered;
};

/** His newest order that isn't published, if it has all that was entered. */
const findCreated = async (sent: OrderParams) => {
  const orders = await getOrdersForClientMiddleware({ onlyWorkingStatuses: true });
  const id = Math.max(0, ...orders.flatMap((order) => (order.state === OrderState.New ? order.id : [])));
  if (!id) return undefined;
  const stored = new Map(Object.entries(toEntered(await getEditableOrderMiddleware({ orderId: id }))));
  const isSame = Object.entries(toEntered(sent)).every(([name, value]) =>
    deepEqual(value || null, stored.get(name) || null),
  );
  return isSame ? asCreated(id) : undefined;
};

/** For a client who is signed in: an order that was made, but whose answer got lost, isn't made once more. */
export const createClientOrders = () => {
  const sendOnce = createSendOnce<undefined>();
  return (sent: OrderParams) =>
    sendOnce<NewOrder>({
      deed: JSON.stringify(sent),
      known: undefined,
      call: () => createNewOrderMW({ orderParams: sent }),
      find: () => findCreated(sent),
    });
};
