import {
  appointToOrderMW,
  declineOrderMW,
  getMyOrdersForTeacherByIdsMW,
  getNewOrderForTeacherMW,
  getTeacherRequestsMW,
  type NewTeacherRequest,
  submitRequestMW,
} from '../../../api';
import { AppEvents, emit, TeacherNewOrdersEvents } from '../../../app/events';
import { onlyNewest } from '../../../app/latest';
import { createLoad } from '../../../app/load';
import {
  AbortRequestError,
  deleteToast,
  isMissingRecord,
  keepTone,
  lookBeforeFailing,
  showToast,
  tellFailedPress,
} from '../../../services';
import { ActionTypes, newOrdersForTeacherActions as actions, type Dispatch, type NewOrdersAction } from './actions';
import { isCommentAsked, type NewOrdersState } from './state';

const UNKNOWN_ERROR = 'Неизвестная ошибка';

/** The least step of a proposed coefficient, in hundredths. */
const STEP = 5;

/** How many of his requests are looked through for one that has just been sent. */
const NEWEST = 20;

/** The server may keep a text's lines and ends in its own way. */
const withoutSpaces = (text: string | null) => (text ?? '').replace(/\s/g, '');

const getFailureTitle = (orderId: number) => `Не удалось отправить ответ на заявку № ${orderId}`;

type Feed = { markOrderAsViewed: (orderId: number) => void; removeOrderFromList: (orderId: number) => void };
type OrderParams = Parameters<typeof getNewOrderForTeacherMW>[0];

/** The comment of a request; a lower coefficient is told in words too. */
const composeComments = (state: NewOrdersState) => {
  const { order, coefChanged, orderNewCoef } = state;
  const comment = isCommentAsked(state) ? state.comment : '';
  if (!order || !coefChanged) return comment;
  const lowered = 100 - Math.round((orderNewCoef / order.orderCoef) * 100);
  return `Вы предложили понижение коэффициента на ${lowered}%,\n\t\t\t\t\tс ${order.orderCoef} до ${orderNewCoef}.\n${comment}`;
};

export const createFullOrderControls = (getState: () => NewOrdersState, dispatch: Dispatch, feed: Feed) => {
  const byNewest = onlyNewest();

  /** An answer may come when another order is open: it changes only the screen of its own. */
  const isOpen = (orderId: number) => getState().order?.id === orderId;

  const findAppointed = async (orderId: number) => {
    try {
      const [order] = await getMyOrdersForTeacherByIdsMW({ ids: [orderId] });
      if (!order) return undefined;
      const { contactName, client } = order;
      return actions.successfulAppointment({ contacts: { contactName, phoneNumber: client.orderPhoneNumber } });
    } catch (error) {
      emit(AppEvents.LOG_ERROR, error);
      return undefined;
    }
  };

  /** What the server makes of the teacher's wish to see the order. */
  const readOrder = async (params: OrderParams): Promise<NewOrdersAction> => {
    const send = keepTone();
    try {
      const { success, result: order, errorMessage } = await getNewOrderForTeacherMW(params);
      if (success && order) return actions.getOrderSuccess({ order });
      if (success) throw new Error('В ответе нет заявки');
      // He may have taken it a moment ago, and loaded the page anew.
      const appointment = await send(() => findAppointed(params.id));
      return appointment ?? actions.getOrderError({ errorMessage, isRefused: true });
    } catch (error) {
      if (isMissingRecord(error)) return actions.getOrderError({ errorMessage: '', isRefused: true });
      throw error;
    }
  };

  const load = createLoad({
    call: readOrder,
    tell: (_loading, error) => {
      if (error) dispatch(actions.getOrderError({ errorMessage: UNKNOWN_ERROR, isRefused: false }));
    },
    take: (outcome) => {
      const { order, requestDidSent, errorMessage } = getState();
      // What came of his own answer to the order stays in sight.
      if (order && (requestDidSent || errorMessage)) return;
      dispatch(outcome);
      if (outcome.type === ActionTypes.GET_ORDER_SUCCESS) feed.markOrderAsViewed(outcome.payload.order.id);
    },
    renewed: true,
  });

  const open = (params: OrderParams) => {
    dispatch(actions.resetFullOrder());
    return load(params);
  };

  const reset = () => {
    load.cancel();
    dispatch(actions.resetFullOrder());
  };

  const appoint = async (orderId: number) => {
    const { success, result, errorMessage } = await appointToOrderMW({ orderId });
    if (!success) return actions.submitRequestError({ errorMessage });
    const { firstName = '', lastName, userAccount } = result ?? {};
    const contactName = `${firstName} ${lastName ?? ''}`.trim();
    return actions.successfulAppointment({
      contacts: { contactName, phoneNumber: userAccount?.phoneNumber ?? '' },
    });
  };

  /** Takes the order at once. One that is no longer to be had may be his own already. */
  const take = (orderId: number) =>
    lookBeforeFailing<NewOrdersAction>({
      call: () => appoint(orderId),
      mayBeDone: ({ type }) => type !== ActionTypes.SUCCESSFUL_APPOINTMENT,
      find: () => findAppointed(orderId),
    });

  const sendRequest = async (request: NewTeacherRequest) => {
    const { success, errorMessage } = await submitRequestMW(request);
    return success ? actions.submitRequestComplete() : actions.submitRequestError({ errorMessage });
  };

  /** The order's request has the same words. One that was sent earlier, with others, stays refused. */
  const findRequest = async ({ order, comments }: NewTeacherRequest) => {
    const newest = await getTeacherRequestsMW({ span: 0, status: 0, sequenceLength: NEWEST, offset: 0 });
    const isSent = newest.some(
      (sent) => sent.order.id === order.id && withoutSpaces(sent.comments) === withoutSpaces(comments),
    );
    return isSent ? actions.submitRequestComplete() : undefined;
  };

  const request = (orderId: number) => {
    const { coefChanged, orderNewCoef } = getState();
    const written: NewTeacherRequest = {
      order: { id: orderId },
      comments: composeComments(getState()),
      ...(coefChanged && { coef: orderNewCoef }),
    };
    return lookBeforeFailing<NewOrdersAction>({
      call: () => sendRequest(written),
      mayBeDone: ({ type }) => type !== ActionTypes.SUBMIT_REQUEST_COMPLETE,
      find: () => findRequest(written),
    });
  };

  /** The order's screen tells what came of the answer. If it has closed, or the server gave no reason, a toast does. */
  const settle = (orderId: number, outcome: NewOrdersAction) => {
    const isSeen = isOpen(orderId);
    if (isSeen) dispatch(outcome);
    if (outcome.type !== ActionTypes.SUBMIT_REQUEST_ERROR || (isSeen && outcome.payload.errorMessage)) return;
    const title = getFailureTitle(orderId);
    showToast({ type: 'danger', title, message: outcome.payload.errorMessage, key: title });
  };

  return {
    /** Loads one order; the returned clean-up forgets it and what was typed for it. */
    initializeFullOrder: (params: OrderParams) => {
      open(params);
      return byNewest(reset);
    },
    reloadFullOrder: open,

    toggleAdditionalConditions: () => dispatch(actions.toggleAdditionalConditions()),
    setComment: (comment: string) => dispatch(actions.setComment({ comment })),

    /** Takes hundredths. The order's own coefficient is the highest, also where it is between two steps. */
    setNewCoef: (position: number) => {
      const { order } = getState();
      if (!order) return;
      // 2.2 * 100 is a little more than 220, which would rise to the next step.
      const raised = Math.ceil(Math.round(position) / STEP) * STEP;
      dispatch(actions.setNewCoef({ orderNewCoef: Math.min(raised / 100, order.orderCoef) }));
    },

    /** Takes the order at once where that is possible, otherwise asks for it. */
    submit: async () => {
      const { order, submitOrderRequest, additionalConditions, comment, enableAutoAssign, coefChanged } = getState();
      if (!order || submitOrderRequest) return;
      if (additionalConditions && !comment.trim()) {
        dispatch(actions.setCommentInvalidMessage({ commentInvalidMessage: 'Укажите дополнительные условия' }));
        return;
      }
      deleteToast(getFailureTitle(order.id));
      dispatch(actions.submitRequestStart());
      try {
        const isTakenAtOnce = enableAutoAssign && !coefChanged && !additionalConditions;
        const outcome = await (isTakenAtOnce ? take(order.id) : request(order.id));
        settle(order.id, outcome);
        feed.removeOrderFromList(order.id);
      } catch (error) {
        emit(AppEvents.LOG_ERROR, error);
        // He has signed out, and the order may well be his.
        if (error instanceof AbortRequestError) return;
        settle(order.id, actions.submitRequestError({ errorMessage: UNKNOWN_ERROR }));
      }
    },

    /** Back from a failure to the order as it was filled in. */
    resetFailedSubmission: () => dispatch(actions.resetFailedSubmission()),

    declineOrder: async () => {
      const { order, declining } = getState();
      if (!order || declining) return;
      dispatch(actions.setDeclining({ declining: true }));
      try {
        await declineOrderMW({ id: order.id });
        feed.removeOrderFromList(order.id);
        emit(TeacherNewOrdersEvents.DECLINE_ORDER, order.id);
      } catch (error) {
        if (isOpen(order.id)) dispatch(actions.setDeclining({ declining: false }));
        tellFailedPress(error);
      }
    },
  };
};
