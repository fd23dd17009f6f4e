import { createNewOrderMW, type OrderParams } from '../../../../api';
import { AppEvents, ClientOrderEvents, emit } from '../../../../app/events';
import { createLatest, watchUser } from '../../../../app/latest';
import { getOrderParamsAdditionalPropertiesFromObject } from '../../../../orderParams';
import { CreateOrderEvent, showAlert, tellFailedPress, tellRefusal } from '../../../../services';
import { getInvitedTeachers } from '../inSight';
import { getOrderParamsInformationField, getOrderParamsPurposeField } from '../orderTexts';
import { getParamsFromURLSearchParams } from '../pagePresets';
import { getShownPrice } from '../priceBands';
import { withSearchSubject } from '../searchSubject';
import { type CreateOrderState, type GetCreateOrderState, getStateAnew, type SetCreateOrderState } from '../state';
import { Step } from '../steps';
import { toError } from './load';
import { asCreated, createClientOrders, type NewOrder } from './newOrder';
import { createPublishing, getClient, isSamePhone, type WizardSession } from './publishing';

/** For whom the wizard opens. */
export type WizardUser = {
  userLoggedIn: boolean;
  phoneNumber?: string;
  phoneVerificationHash: string | null;
  contactName?: string;
};

const tell = (event: CreateOrderEvent) => emit(AppEvents.LOG_ANALYTIC_EVENT, event);

/** The order as it is sent: with what teachers read of it. */
const toSentOrder = (state: CreateOrderState, phone: string): OrderParams => ({
  ...state.orderParams,
  teacherIds: getInvitedTeachers(state),
  ...getShownPrice(state.orderParams),
  phone,
  purpose: getOrderParamsPurposeField(state),
  information: getOrderParamsInformationField(state),
  additionalProperties: getOrderParamsAdditionalPropertiesFromObject(state),
});

/** Before any question there may be a teacher's card, opened by its address, and the choice of him there: both stay. */
const hasNotBegun = ({ initialized, createOrderResponse }: CreateOrderState) => !initialized && !createOrderResponse;

/** Back to the last question: the order that is there belongs to the phone it was made with. */
const withoutOrder = (state: CreateOrderState): CreateOrderState => ({
  ...state,
  initialized: true,
  createOrderResponse: undefined,
  stepIndex: Math.max(state.steps.indexOf(Step.Phone), 0),
});

/** A guest didn't prove his phone, and has signed in with another one since. */
const isOfAnotherPhone = ({ createOrderResponse, stepsFilterFlags, orderParams }: CreateOrderState, user: WizardUser) =>
  !!createOrderResponse &&
  stepsFilterFlags.withPhoneField &&
  user.userLoggedIn &&
  !isSamePhone(orderParams.phone, user.phoneNumber);

/** An order's way: the questions begin, it is created, and handed over to be published. */
export const createOrderControls = (
  getState: GetCreateOrderState,
  setState: SetCreateOrderState,
  session: WizardSession,
) => {
  const work = createLatest();
  const createClientOrder = createClientOrders();
  const publishing = createPublishing(getState, setState, session);

  /** Settles when the client's record is as new as it gets. */
  let renewal = Promise.resolve();
  /** Orders on their way to the server. */
  let sendings = 0;
  /** The one whose guest went back to his answers. */
  let leftId: number | undefined;

  /** Replies to what was sent before no longer count. */
  const reset = () => {
    work.cancel();
    leftId = undefined;
    setState(getStateAnew);
  };

  const addTeachers = (ids: readonly number[]) =>
    setState((state) => {
      const teacherIds = [...new Set([...state.orderParams.teacherIds, ...ids])];
      return { ...state, orderParams: { ...state.orderParams, teacherIds } };
    });

  const applyPagePresets = () => {
    try {
      const { navigationFrom, teacherIds, searchSubject } = getParamsFromURLSearchParams();
      if (navigationFrom === 'site') tell(CreateOrderEvent.CO_NavigationFromSite);
      if (teacherIds) addTeachers(teacherIds);
      if (searchSubject) setState((state) => withSearchSubject(state, searchSubject));
    } catch (error) {
      emit(AppEvents.LOG_ERROR, error);
    }
  };

  /**
   * Nobody is known yet: the wizard is new, or was left by a guest or by somebody who has signed out. Whoever is signed in
   * by now isn't asked for his phone, even if that question was the open one.
   */
  const introduce = ({ userLoggedIn, phoneNumber = '', phoneVerificationHash, contactName = '' }: WizardUser) =>
    setState((state) => {
      const steps = userLoggedIn ? state.steps.filter((step) => step !== Step.Phone) : state.steps;
      return {
        ...state,
        orderParams: {
          ...state.orderParams,
          contactName: state.orderParams.contactName || contactName,
          phone: phoneNumber,
          phoneVerificationHash,
        },
        stepsFilterFlags: { ...state.stepsFilterFlags, withPhoneField: !userLoggedIn },
        steps,
        stepIndex: Math.min(state.stepIndex, steps.length - 1),
      };
    });

  const start = (user: WizardUser) => {
    applyPagePresets();
    introduce(user);
    setState({ initialized: true });
  };

  const startAnew = (user: WizardUser) => {
    reset();
    start(user);
  };

  const make = async (sent: OrderParams): Promise<NewOrder> => {
    const id = await publishing.find(sent);
    if (id) return asCreated(id);
    return getClient(session) ? createClientOrder(sent) : createNewOrderMW({ orderParams: sent });
  };

  /** Once it has been asked for, the order is made, whatever becomes of the wizard meanwhile. */
  const createOrder = async () => {
    const isCurrent = work.start();
    const isSameUser = watchUser();
    const answers = getState();
    const replacedId = leftId;
    setState({ loadingCreateOrder: true, errorLoadingCreateOrder: null });
    const fail = (error: Error) => {
      setState({ loadingCreateOrder: false, errorLoadingCreateOrder: error });
      tell(CreateOrderEvent.CO_Create_Order_Error);
    };
    try {
      await renewal;
      if (!isSameUser()) return;
      const { stepsFilterFlags, orderParams } = answers;
      // Who isn't asked for his phone may have changed it since the wizard opened.
      const phone = (!stepsFilterFlags.withPhoneField && getClient(session)?.phoneNumber) || orderParams.phone;
      const sent = toSentOrder(answers, phone);
      const { success, createOrderResponse, errorMessage } = await make(sent);
      if (success && createOrderResponse) {
        if (isCurrent()) {
          leftId = undefined;
          setState({ initialized: false, loadingCreateOrder: false, createOrderResponse });
        }
        tell(CreateOrderEvent.CO_Create_Order);
        const { id } = createOrderResponse.order;
        emit(ClientOrderEvents.CREATE_ORDER, id);
        publishing.add(id, sent, replacedId);
        return;
      }
      if (isCurrent()) fail(new Error(errorMessage));
      tellRefusal(errorMessage);
    } catch (error) {
      if (isCurrent()) fail(toError(error));
      tellFailedPress(error);
    }
  };

  let lastOpening: string | undefined;

  return {
    /** Asks first whoever has an unfinished search, but not again when the browser brings the same opening back. */
    initialize: (user: WizardUser, opening?: string) => {
      // Whoever opens the wizard with another phone has only its answers.
      if (isOfAnotherPhone(getState(), user)) setState(withoutOrder);
      const state = getState();
      const isSameOpening = !!opening && opening === lastOpening;
      lastOpening = opening;
      // His phone may have been changed on another device. No question waits for that.
      if (user.userLoggedIn) renewal = session.refreshUserInfo();
      if (hasNotBegun(state)) start(user);
      // Of a published order nothing is left to do here.
      else if (!state.changed || (state.orderPublished && !isSameOpening)) startAnew(user);
      else {
        if (user.userLoggedIn || !state.orderParams.phone) introduce(user);
        if (isSameOpening) return;
        showAlert?.({
          title: 'Внимание',
          message: 'У вас есть незавершённый поиск. Хотите продолжить или начать заново?',
          actions: [{ title: 'Продолжить' }, { title: 'Начать заново', onPress: () => startAnew(user) }],
        });
      }
    },

    reset,

    createOrder: async () => {
      sendings += 1;
      await createOrder();
      sendings -= 1;
    },

    /** Back from the code to the phone, for whom no code reaches. For another phone the order is made anew. */
    changePhone: () => {
      work.cancel();
      leftId = getState().createOrderResponse?.order.id;
      setState(withoutOrder);
    },

    /** He has entered the code that came to the order's phone: it is his, whatever his record says. */
    provePhone: (clientId: number) => {
      publishing.giveTo(clientId, getState().orderParams.phone);
      setState((state) => ({ ...state, stepsFilterFlags: { ...state.stepsFilterFlags, withPhoneField: false } }));
    },

    publishWaiting: publishing.publishWaiting,

    /** Without this page nobody would learn which order is the answer. */
    isSending: () => sendings > 0,
  };
};
