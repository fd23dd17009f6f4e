import {
  createNewOrderMW,
  getEditableOrderMiddleware,
  getOrdersForClientMiddleware,
  type OrderParams,
} from '../../../../api';
import { deepEqual } from '../../../../app/store';
import { OrderState } from '../../../../enums';
import { lookBeforeFailing } from '../../../../services';

type NewOrder = Pick<Awaited<ReturnType<typeof createNewOrderMW>>, 'success' | 'createOrderResponse' | 'errorMessage'>;

/** The server has its own of these. What the properties tell stands in the order's texts, too. */
const withoutServersOwn = ({
  phoneVerificationHash: _proof,
  orderSource: _source,
  additionalProperties: _properties,
  ...entered
}: OrderParams) => entered;

/** His newest order that isn't published, if it has all that was entered. */
const findCreated = async (sent: OrderParams) => {
  const orders = await getOrdersForClientMiddleware({ onlyWorkingStatuses: true });
  const id = Math.max(0, ...orders.flatMap((order) => (order.state === OrderState.New ? order.id : [])));
  if (!id) return undefined;
  const stored = new Map(Object.entries(await getEditableOrderMiddleware({ orderId: id })));
  const isSame = Object.entries(withoutServersOwn(sent)).every(([name, value]) => deepEqual(value, stored.get(name)));
  return isSame ? { success: true, createOrderResponse: { order: { id } }, errorMessage: '' } : undefined;
};

/** For a client who is signed in. Nobody would publish an order that was made, but whose answer got lost. */
export const createClientOrder = (sent: OrderParams) =>
  lookBeforeFailing<NewOrder>({
    call: () => createNewOrderMW({ orderParams: sent }),
    mayBeDone: () => false,
    find: () => findCreated(sent),
  });
