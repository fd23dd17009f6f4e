import { cancelOrderMiddleware, getOrderMiddleware, hideOrderMW, showOrderMW } from '../../../api';
import { ClientOrderEvents, emit } from '../../../app/events';
import type { AdditionalOrderStatusCode } from '../../../enums';
import { parseOrderParamsAdditionalProperties } from '../../../orderParams';
import { getOrderDisplayedConditions } from './displayedConditions';
import type { ClientOrderState, GetClientOrderState, SetClientOrderState } from './state';
import type { Visit } from './visit';

const withRequestsEnabled = (isRequestsEnabled: boolean) => (state: ClientOrderState) => ({
  ...state,
  order: state.order && { ...state.order, isRequestsEnabled },
});

type OrderControls = {
  getState: GetClientOrderState;
  setState: SetClientOrderState;
  visit: Visit;
  /** Forgets the open order with all that belongs to it. */
  reset: () => void;
};

/** The open order itself. */
export const createOrderControls = ({ getState, setState, visit, reset }: OrderControls) => {
  const load = visit.createLoad({
    call: (orderId: number) => getOrderMiddleware({ orderId }, { abortUnfinished: true }),
    tell: (loadingOrder, errorLoadingOrder) => setState({ loadingOrder, errorLoadingOrder }),
    take: ({ order }) => {
      if (!order) throw new Error('В ответе нет заявки');
      const orderParamsAdditionalPropertiesObject = parseOrderParamsAdditionalProperties({
        orderParamsAdditionalProperties: order.properties,
      });
      setState({
        order,
        orderLoaded: true,
        orderParamsAdditionalPropertiesObject,
        orderDisplayedConditions: getOrderDisplayedConditions({ order, orderParamsAdditionalPropertiesObject }),
      });
    },
    renewed: true,
  });

  return {
    /** Whatever is left of another order goes. */
    setOrderId: (orderId: number) => {
      if (getState().orderId === orderId) return;
      reset();
      setState({ orderId });
    },

    reset,
    /** After a failure only the retry loads. */
    loadOrder: async (orderId: number) => {
      if (!getState().errorLoadingOrder) await load(orderId);
    },
    retryLoadOrder: load,

    cancelOrder: async (cancellation: { orderId: number; additionalOrderStatusCode: AdditionalOrderStatusCode }) => {
      const isDone = await visit.press({
        toFlags: (loadingCancelOrder, errorLoadingCancelOrder) => ({ loadingCancelOrder, errorLoadingCancelOrder }),
        request: () => cancelOrderMiddleware(cancellation),
      });
      if (isDone) emit(ClientOrderEvents.CANCEL_ORDER, cancellation.orderId);
    },

    /** Takes no more responses. */
    hideOrder: async (orderId: number) => {
      const isDone = await visit.press({
        toFlags: (loadingHideOrder, errorLoadingHideOrder) => ({ loadingHideOrder, errorLoadingHideOrder }),
        request: () => hideOrderMW({ orderId }),
        withReply: withRequestsEnabled(false),
      });
      if (isDone) emit(ClientOrderEvents.HIDE_ORDER, orderId);
    },

    showOrder: async (orderId: number) => {
      const isDone = await visit.press({
        toFlags: (loadingShowOrder, errorLoadingShowOrder) => ({ loadingShowOrder, errorLoadingShowOrder }),
        request: () => showOrderMW({ orderId }),
        withReply: withRequestsEnabled(true),
      });
      if (isDone) emit(ClientOrderEvents.SHOW_ORDER, orderId);
    },
  };
};
