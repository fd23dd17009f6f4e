import { createNewOrderMW, isOrderReadyToPublishMW, publishOrderMW } from '../../../../api';
import { AppEvents, ClientOrderEvents, emit } from '../../../../app/events';
import { createLatest } from '../../../../app/latest';
import { getOrderParamsAdditionalPropertiesFromObject } from '../../../../orderParams';
import { CreateOrderEvent, showAlert, showToast, tellFailedPress, tellRefusal } from '../../../../services';
import { getOrderParamsInformationField, getOrderParamsPurposeField } from '../orderTexts';
import { getParamsFromURLSearchParams } from '../pagePresets';
import { withSearchSubject } from '../searchSubject';
import { type CreateOrderState, type GetCreateOrderState, getStateAnew, type SetCreateOrderState } from '../state';
import { Step } from '../steps';
import { toError } from './load';

/** For whom the wizard opens. */
export type WizardUser = {
  userLoggedIn: boolean;
  phoneNumber?: string;
  phoneVerificationHash: string | null;
  contactName?: string;
};

const tell = (event: CreateOrderEvent) => emit(AppEvents.LOG_ANALYTIC_EVENT, event);

/** The order as it is sent: with what teachers read of it. */
const toSentOrder = (state: CreateOrderState) => ({
  ...state.orderParams,
  purpose: getOrderParamsPurposeField(state),
  information: getOrderParamsInformationField(state),
  additionalProperties: getOrderParamsAdditionalPropertiesFromObject(state),
});

/** Before any question there may be a teacher's card, opened by its address, and the choice of him there: both stay. */
const hasNotBegun = ({ initialized, createOrderResponse }: CreateOrderState) => !initialized && !createOrderResponse;

/** An order's way: the questions begin, it is created, and published once its client is signed in. */
export const createOrderControls = (getState: GetCreateOrderState, setState: SetCreateOrderState) => {
  const work = createLatest();

  /** Replies to what was sent before no longer count. */
  const reset = () => {
    work.cancel();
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

  let lastOpening: string | undefined;

  return {
    /** Asks first whoever has an unfinished search, but not again when the browser brings the same opening back. */
    initialize: (user: WizardUser, opening?: string) => {
      const state = getState();
      const isSameOpening = !!opening && opening === lastOpening;
      lastOpening = opening;
      if (hasNotBegun(state)) start(user);
      else if (!state.changed) startAnew(user);
      else {
        if (!state.orderParams.phone) introduce(user);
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
      const isCurrent = work.start();
      setState({ loadingCreateOrder: true, errorLoadingCreateOrder: null });
      const fail = (error: Error) => {
        setState({ loadingCreateOrder: false, errorLoadingCreateOrder: error });
        tell(CreateOrderEvent.CO_Create_Order_Error);
      };
      try {
        const reply = await createNewOrderMW({ orderParams: toSentOrder(getState()) });
        if (!isCurrent()) return;
        const { success, createOrderResponse, errorMessage } = reply;
        if (success && createOrderResponse) {
          setState({ initialized: false, loadingCreateOrder: false, createOrderResponse });
          tell(CreateOrderEvent.CO_Create_Order);
          return;
        }
        fail(new Error(errorMessage));
        tellRefusal(errorMessage);
      } catch (error) {
        if (isCurrent()) fail(toError(error));
        tellFailedPress(error);
      }
    },

    /**
     * Back from the code to the phone, for whom no code reaches. The order is made anew then: the one that is there
     * belongs to the phone it was made with.
     */
    changePhone: () => {
      work.cancel();
      setState((state) => ({
        ...state,
        initialized: true,
        createOrderResponse: undefined,
        stepIndex: Math.max(state.steps.indexOf(Step.Phone), 0),
      }));
    },

    publishOrder: async (orderId: number) => {
      const isCurrent = work.start();
      setState({ publishingOrder: true, errorPublishingOrder: null });
      try {
        const { permission, comments } = await isOrderReadyToPublishMW({ orderId });
        if (permission) await publishOrderMW({ orderId });
        if (!isCurrent()) return;
        setState({ publishingOrder: false, orderPublished: permission });
        if (!permission) {
          showToast({
            type: 'danger',
            title: 'Ошибка загрузки',
            message: comments,
            key: 'publishOrder',
            lifespan: 8000,
          });
        }
      } catch (error) {
        if (isCurrent()) setState({ publishingOrder: false, errorPublishingOrder: toError(error) });
        tellFailedPress(error);
      }
      // Published or not, it stands in the client's list.
      emit(ClientOrderEvents.CREATE_ORDER, orderId);
    },
  };
};
