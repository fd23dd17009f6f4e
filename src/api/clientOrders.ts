import { Platform } from 'react-native';
import type { AdditionalOrderStatusCode } from '../enums';
import type {
  ApiEnvelope,
  ClientOrderUpdate,
  CreatedOrder,
  ExistingOrderParams,
  OrderForClient,
  OrderParams,
  PublishingReadiness,
  RemoteExistingOrderParams,
} from './records';
import { type RequestSettings, requestNew } from './request';
import { converted, doneOrThrow, listOrThrow, parsedOrThrow, withoutReply, withStatus } from './wrapper';

type OrderId = { orderId: number };

const withoutResult = ({ result, ...outcome }: ApiEnvelope) => outcome;

const withOrder = ({ result, ...outcome }: ApiEnvelope<OrderForClient>) => ({ order: result, ...outcome });

/* An order's content */

export const createNewOrder = ({ orderParams }: { orderParams: OrderParams }) =>
  requestNew<ApiEnvelope<CreatedOrder>>({ url: '/api/orders/new', method: 'POST', body: orderParams });

/** Where an order was made. */
const getOrderSource = () => Platform.select({ ios: 18, android: 17, default: 23 });

const createStampedOrder = parsedOrThrow(
  ({ orderParams }: { orderParams: OrderParams }) =>
    createNewOrder({ orderParams: { ...orderParams, orderSource: getOrderSource() } }),
  'Произошла ошибка создания заявки',
);

export const createNewOrderMW = converted(createStampedOrder, ({ result, ...outcome }) => ({
  createOrderResponse: result,
  ...outcome,
}));

export const editOrder = ({ editableOrderParams }: { editableOrderParams: ExistingOrderParams }) =>
  requestNew<ApiEnvelope<RemoteExistingOrderParams>>({
    url: '/api/client/order/edit',
    method: 'POST',
    body: editableOrderParams,
  });

export const editOrderMiddleware = converted(
  parsedOrThrow(editOrder, withStatus('Произошла ошибка редактирования заявки.')),
  ({ result, ...outcome }) => ({ editableOrder: result, ...outcome }),
);

export const getEditableOrder = ({ orderId }: OrderId, requestSettings?: RequestSettings) =>
  requestNew<[RemoteExistingOrderParams]>({
    url: '/api/client/orders/editable',
    queryParams: { orderId },
    requestSettings,
  });

/** An empty list is a failure too. */
export const getEditableOrderMiddleware = converted(
  parsedOrThrow(
    getEditableOrder,
    withStatus('Произошла ошибка загрузки редактируемой заявки.'),
    ({ length }) => length > 0,
  ),
  ([order]) => order,
);

/* Publishing, closing, repeating: the server changes its state on GET */

export const isOrderReadyToPublish = ({ orderId }: OrderId) =>
  requestNew<PublishingReadiness>({ url: '/api/client/order/isReadyToPublish', queryParams: { orderId } });

export const isOrderReadyToPublishMW = parsedOrThrow(
  isOrderReadyToPublish,
  withStatus('Произошла ошибка при проверке готовности заявки к публикации.'),
);

export const publishOrder = ({ orderId }: OrderId) =>
  requestNew({ url: '/api/client/order/publish', queryParams: { orderId } });

export const publishOrderMW = withoutReply(
  doneOrThrow(publishOrder, withStatus('Произошла ошибка при публикации заявки.')),
);

/** Takes no more responses. */
export const hideOrder = ({ orderId }: OrderId) =>
  requestNew<ApiEnvelope>({ url: '/api/client/order/hide', queryParams: { orderId } });

export const hideOrderMW = converted(
  parsedOrThrow(hideOrder, withStatus('Произошла ошибка при закрытии заявки для новых откликов.')),
  withoutResult,
);

export const showOrder = ({ orderId }: OrderId) =>
  requestNew<ApiEnvelope<OrderForClient>>({ url: '/api/client/order/show', queryParams: { orderId } });

export const showOrderMW = converted(
  parsedOrThrow(showOrder, withStatus('Произошла ошибка при открытии заявки для новых откликов.')),
  withOrder,
);

type Cancellation = OrderId & { additionalOrderStatusCode?: AdditionalOrderStatusCode };

export const cancelOrder = ({ orderId, additionalOrderStatusCode }: Cancellation) =>
  requestNew<ApiEnvelope>({
    url: '/api/client/order/cancel',
    queryParams: { orderId, additionalStatusId: additionalOrderStatusCode },
  });

export const cancelOrderMiddleware = converted(
  parsedOrThrow(cancelOrder, (result, { additionalOrderStatusCode }) =>
    withStatus(`Произошла ошибка при снятии заявки. Additional order status code: ${additionalOrderStatusCode ?? ''}.`)(
      result,
    ),
  ),
  withoutResult,
);

/** A copy of the order, to find another teacher. */
export const createDuplicateOrder = ({ orderId }: OrderId) =>
  requestNew<ApiEnvelope<{ id?: unknown }>>({ url: '/api/client/getNewTeacher', queryParams: { orderId } });

export const createDuplicateOrderMiddleware = converted(
  parsedOrThrow(createDuplicateOrder, withStatus('Произошла ошибка при создании дубликата заявки.')),
  ({ result, ...outcome }) => ({ duplicateOrderId: typeof result?.id === 'number' ? result.id : null, ...outcome }),
);

/* The client's orders */

export const getOrder = (
  { orderId, getRelevantOrder = false }: OrderId & { getRelevantOrder?: boolean },
  requestSettings?: RequestSettings,
) =>
  requestNew<ApiEnvelope<OrderForClient>>({
    url: '/api/client/order',
    queryParams: { orderId, getRelevantOrder },
    requestSettings,
  });

export const getOrderMiddleware = converted(
  doneOrThrow(getOrder, withStatus('Произошла ошибка при загрузке заявки.')),
  withOrder,
);

export const getClientOrders = ({ ids }: { ids: readonly number[] }, requestSettings?: RequestSettings) =>
  requestNew<OrderForClient[]>({ url: '/api/client/orders', queryParams: { ids }, requestSettings });

export const getClientOrdersMW = listOrThrow(getClientOrders, 'Ошибка загрузки полных заявок репетитора');

export const getClientOrdersIds = (requestSettings?: RequestSettings) =>
  requestNew<number[]>({ url: '/api/client/orders/ids', requestSettings });

export const getClientOrdersIdsMW = listOrThrow(
  getClientOrdersIds,
  withStatus('Произошла ошибка при загрузке ids заявок.'),
);

/** The current orders, or the cancelled ones. */
export const getOrdersForClient = (
  { onlyWorkingStatuses }: { onlyWorkingStatuses: boolean },
  requestSettings?: RequestSettings,
) =>
  requestNew<OrderForClient[]>({
    url: '/api/client/orders/relevant',
    queryParams: { onlyWorkingStatuses },
    requestSettings,
  });

export const getOrdersForClientMiddleware = listOrThrow(getOrdersForClient, (result, { onlyWorkingStatuses }) =>
  withStatus(`Произошла ошибка загрузки ${onlyWorkingStatuses ? 'текущих' : 'отмененных'} заявок.`)(result),
);

export const getClientOrderUpdate = ({ orderId }: OrderId, requestSettings?: RequestSettings) =>
  requestNew<ClientOrderUpdate>({ url: '/api/client/order/update', queryParams: { orderId }, requestSettings });

export const getClientOrderUpdateMW = parsedOrThrow(
  getClientOrderUpdate,
  withStatus('Произошла ошибка загрузки обновления заявки.'),
);
