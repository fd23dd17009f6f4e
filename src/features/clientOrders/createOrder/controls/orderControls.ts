import { type CreatedOrder, createNewOrderMW, type OrderParams, type UserInfo } from '../../../../api';
import { AppEvents, emit } from '../../../../app/events';
import { createLatest, watchUser } from '../../../../app/latest';
import { deepEqual } from '../../../../app/store';
import { UserRole } from '../../../../enums';
import { getOrderParamsAdditionalPropertiesFromObject } from '../../../../orderParams';
import { CreateOrderEvent, showAlert, tellFailedPress, tellRefusal } from '../../../../services';
import { getOrderParamsInformationField, getOrderParamsPurposeField } from '../orderTexts';
import { getParamsFromURLSearchParams } from '../pagePresets';
import { withSearchSubject } from '../searchSubject';
import { type CreateOrderState, type GetCreateOrderState, getStateAnew, type SetCreateOrderState } from '../state';
import { Step } from '../steps';
import { toError } from './load';
import { createClientOrder } from './newOrder';
import { createPublishing } from './publishing';

/** For whom the wizard opens. */
export type WizardUser = {
  userLoggedIn: boolean;
  phoneNumber?: string;
  phoneVerificationHash: string | null;
  contactName?: string;
};

/** What the session knows of him, and is told. */
export type WizardSession = {
  getSessionState: () => { token?: string | null; userInfo: UserInfo | null };
  refreshUserInfo: () => Promise<void>;
  changeUserInfo: (changes: Partial<UserInfo>) => void;
};

const tell = (event: CreateOrderEvent) => emit(AppEvents.LOG_ANALYTIC_EVENT, event);

/** The order as it is sent: with what teachers read of it. */
const toSentOrder = (state: CreateOrderState, phone: string): OrderParams => ({
  ...state.orderParams,
  phone,
  purpose: getOrderParamsPurposeField(state),
  information: getOrderParamsInformationField(state),
  additionalProperties: getOrderParamsAdditionalPropertiesFromObject(state),
});

/** Some records tell it without the plus. */
export const isSamePhone = (one: string, other = '') => one.replace('+', '') === other.replace('+', '');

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

/** An order's way: the questions begin, it is created, and published once its client is signed in. */
export const createOrderControls = (
  getState: GetCreateOrderState,
  setState: SetCreateOrderState,
  session: WizardSession,
) => {
  const work = createLatest();
  const publish = createPublishing(getState, setState);

  /** Settles when the client's record is as new as it gets. */
  let renewal = Promise.resolve();
  /** Orders of this search: who goes back to his phone, and keeps it after all, needs no other one. */
  let madeOrders: { sent: OrderParams; order: CreatedOrder }[] = [];

  let tasks = 0;
  const following = async (task: Promise<void>) => {
    tasks += 1;
    await task;
    tasks -= 1;
  };

  /** Replies to what was sent before no longer count. */
  const reset = () => {
    work.cancel();
    madeOrders = [];
    setState(getStateAnew);
  };

  const getClient = () => {
    const { token, userInfo } = session.getSessionState();
    return token ? userInfo : null;
  };

  /** Whoever has an order is a client. His record may say so late, and opens the cabinet where the order stands. */
  const makeClient = () => {
    const roles = getClient()?.roles;
    if (roles && !roles.includes(UserRole.CLIENT)) session.changeUserInfo({ roles: [...roles, UserRole.CLIENT] });
  };

  const publishOrder = (orderId: number) => {
    makeClient();
    return following(publish(orderId));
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

  const make = async (sent: OrderParams) => {
    const made = madeOrders;
    const known = made.find((one) => deepEqual(one.sent, sent));
    if (known) return { success: true, createOrderResponse: known.order, errorMessage: '' };
    const reply = await (getClient() ? createClientOrder(sent) : createNewOrderMW({ orderParams: sent }));
    if (reply.success && reply.createOrderResponse) made.push({ sent, order: reply.createOrderResponse });
    return reply;
  };

  /** Once it has been asked for, the order is made and published, whatever becomes of the wizard meanwhile. */
  const createOrder = async () => {
    const isCurrent = work.start();
    const isSameUser = watchUser();
    const answers = getState();
    const isClient = !!getClient();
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
      const phone = (!stepsFilterFlags.withPhoneField && getClient()?.phoneNumber) || orderParams.phone;
      const { success, createOrderResponse, errorMessage } = await make(toSentOrder(answers, phone));
      if (success && createOrderResponse) {
        if (isCurrent()) setState({ initialized: false, loadingCreateOrder: false, createOrderResponse });
        tell(CreateOrderEvent.CO_Create_Order);
        if (isClient) publishOrder(createOrderResponse.order.id);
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
    /** Before what is shown of an order publishes it: whoever opens the wizard with another phone has only its answers. */
    leaveOthersOrder: (user: WizardUser) => {
      if (isOfAnotherPhone(getState(), user)) setState(withoutOrder);
    },

    /** Asks first whoever has an unfinished search, but not again when the browser brings the same opening back. */
    initialize: (user: WizardUser, opening?: string) => {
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

    createOrder: () => following(createOrder()),

    /** Back from the code to the phone, for whom no code reaches. For another phone the order is made anew. */
    changePhone: () => {
      work.cancel();
      setState(withoutOrder);
    },

    /** Publishes the wizard's order, unless it has been left since. */
    publishOrder: async (orderId: number) => {
      if (getState().createOrderResponse?.order.id === orderId) await publishOrder(orderId);
    },

    /** An order is on its way, or not published yet: without this page nobody would do it. */
    isSending: () => tasks > 0,
  };
};
