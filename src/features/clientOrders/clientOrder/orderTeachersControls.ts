import {
  addTeacherToPreferredMiddleware,
  addTeacherToUnsuitableForClientMiddleware,
  appointTeacherMW,
  getClientOrderUpdateMW,
  getOrderTeachersMW,
  getTeacherFullMW,
  markTeacherRequestsAsViewedMW,
  type OrderAndTeacher,
  type OrderRelatedTeacher,
  removeTeacherFromPreferredMiddleware,
  removeTeacherFromUnsuitableForClientMiddleware,
} from '../../../api';
import { dayjs } from '../../../app/dates';
import { AppEvents, ClientOrderEvents, emit } from '../../../app/events';
import { createLatest } from '../../../app/latest';
import { CommonRemoteApiErrors } from '../../../enums';
import { keepTone, lookBeforeFailing, quietly } from '../../../services';
import type { ClientOrderState, GetClientOrderState, SetClientOrderState } from './state';
import {
  getOrderTeachersCellPhoneMap,
  getOrderTeachersLastRelevanceDate,
  markTeacherRequestsAsViewed,
  mergeTeachers,
  removeTeacherAvailability,
  removeTeachersAvailability,
  updateCatalogTeachers,
  updateOrderTeachers,
  updateTeacher,
} from './teacherLists';
import { showOrderTeachersToasts } from './teacherToasts';
import type { Visit } from './visit';

const onlyLatest = { abortUnfinished: true };

/** What a reply to an action tells of its teacher, wherever he stands. */
const withTeacher = (state: ClientOrderState, changed: OrderRelatedTeacher): ClientOrderState => {
  const orderTeachers = updateOrderTeachers(state.orderTeachers, changed);
  const catalogTeachers = updateCatalogTeachers(state.catalogTeachers, changed);
  const isCatalogRead = state.catalogTeachersPosition >= (state.catalogTeachersIds?.length ?? Number.POSITIVE_INFINITY);
  return {
    ...state,
    orderTeachers,
    catalogTeachers,
    catalogTeachersIsEmpty: isCatalogRead && catalogTeachers.length === 0,
    teacher: updateTeacher(state.teacher, changed),
    orderTeachersLastRelevanceDate: getOrderTeachersLastRelevanceDate(orderTeachers),
  };
};

/** A refused exchange of contacts can tell that this teacher, or any, can't be had. */
const withoutAvailability = (
  state: ClientOrderState,
  errorCode: CommonRemoteApiErrors | undefined,
  teacherId: number,
): ClientOrderState => {
  const { orderTeachers, catalogTeachers } = state;
  if (errorCode === CommonRemoteApiErrors.TeacherNotAvailable)
    return {
      ...state,
      orderTeachers: removeTeacherAvailability(orderTeachers, teacherId),
      catalogTeachers: removeTeacherAvailability(catalogTeachers, teacherId),
    };
  if (errorCode === CommonRemoteApiErrors.ClientMaxAvailableAppointmentsNumExceeded)
    return {
      ...state,
      orderTeachers: removeTeachersAvailability(orderTeachers),
      catalogTeachers: removeTeachersAvailability(catalogTeachers),
    };
  return state;
};

type ActionReply = {
  success: boolean;
  errorMessage: string;
  errorCode?: CommonRemoteApiErrors;
  teacher: OrderRelatedTeacher | null;
};

/** The teachers tied to the order, what the client does with them, and the open card of one. */
export const createOrderTeachersControls = (
  getState: GetClientOrderState,
  setState: SetClientOrderState,
  visit: Visit,
) => {
  const checks = createLatest();
  let actionsDone = 0;

  /** A list asked for before an action ended would take back what that brought, the teacher's phone number too. */
  const getTeachersAfterActions = async (orderId: number): Promise<OrderRelatedTeacher[]> => {
    const send = keepTone();
    const actionsBefore = actionsDone;
    const teachers = await getOrderTeachersMW({ orderId }, onlyLatest);
    return actionsDone === actionsBefore ? teachers : send(() => getTeachersAfterActions(orderId));
  };

  const showList = (orderTeachers: OrderRelatedTeacher[]) => {
    if (getState().orderTeachersLoaded) {
      showOrderTeachersToasts({
        oldTeachers: getState().orderTeachers,
        newTeachers: orderTeachers,
        onPressToast: () => emit(ClientOrderEvents.PRESS_ORDER_TEACHER_TOAST),
      });
    }
    setState((state) => ({
      ...state,
      catalogTeachers: mergeTeachers(state.catalogTeachers, orderTeachers),
      orderTeachers,
      orderTeachersLoaded: true,
      orderTeachersCellPhoneMap: getOrderTeachersCellPhoneMap(orderTeachers),
    }));
  };

  const loadList = visit.createLoad({
    call: getTeachersAfterActions,
    tell: (loadingOrderTeachers, errorLoadingOrderTeachers) =>
      setState({ loadingOrderTeachers, errorLoadingOrderTeachers }),
    take: (orderTeachers) => {
      showList(orderTeachers);
      setState({ orderTeachersLastRelevanceDate: getOrderTeachersLastRelevanceDate(orderTeachers) });
    },
    renewed: true,
  });

  const refreshList = visit.createLoad({
    call: (orderId: number) => quietly(() => getTeachersAfterActions(orderId)),
    tell: (refreshingOrderTeachers, errorRefreshingOrderTeachers) =>
      setState({ refreshingOrderTeachers, errorRefreshingOrderTeachers }),
    take: showList,
  });

  const refreshOrderTeachers = async (orderId: number) => {
    if (!getState().errorRefreshingOrderTeachers) await refreshList(orderId);
  };

  /** Only a change in a later minute than the last known one is news. */
  const isNews = (date: string) => {
    const { orderTeachersLastRelevanceDate: known } = getState();
    return !known || dayjs(date).startOf('minute').isAfter(known);
  };

  const loadTeachersOrderLastRelevanceDate = async (orderId: number) => {
    if (getState().errorLoadingOrderTeachersLastRelevanceDate) return;
    const isNewest = checks.start();
    const isOpen = visit.watch();
    const isCurrent = () => isNewest() && isOpen();
    setState({ loadingOrderTeachersLastRelevanceDate: true });
    try {
      const { lastRelevanceDate } = await quietly(() => getClientOrderUpdateMW({ orderId }, onlyLatest));
      if (!isCurrent()) return;
      setState({ loadingOrderTeachersLastRelevanceDate: false });
      if (!lastRelevanceDate || !isNews(lastRelevanceDate)) return;
      setState({ orderTeachersLastRelevanceDate: dayjs(lastRelevanceDate).toISOString() });
      await refreshOrderTeachers(orderId);
    } catch (error) {
      if (isCurrent())
        setState({ loadingOrderTeachersLastRelevanceDate: false, errorLoadingOrderTeachersLastRelevanceDate: error });
      emit(AppEvents.LOG_ERROR, error);
    }
  };

  const loadCard = visit.createLoad({
    call: (id: number, orderId: number) => getTeacherFullMW({ id, orderId }, onlyLatest),
    tell: (loadingTeacher, errorLoadingTeacher) => setState({ loadingTeacher, errorLoadingTeacher }),
    take: (teacher) => setState({ teacher: teacher ?? undefined }),
    renewed: true,
  });

  /** Once that is done, the phone number stands among the order's teachers. */
  const exchangeContacts = (ids: OrderAndTeacher) =>
    lookBeforeFailing<ActionReply>({
      call: () => appointTeacherMW(ids),
      mayBeDone: ({ errorCode }) => errorCode === CommonRemoteApiErrors.TeacherAlreadyAppointed,
      find: async () => {
        const teachers = await getOrderTeachersMW({ orderId: ids.orderId });
        const teacher = teachers.find(({ id, cellPhone }) => id === ids.teacherId && cellPhone);
        return teacher && { success: true, errorMessage: '', teacher };
      },
    });

  const acting = (request: (ids: OrderAndTeacher) => Promise<ActionReply>) => async (ids: OrderAndTeacher) => {
    await visit.press({
      toFlags: (loadingOrderTeachersAction, errorLoadingOrderTeachersAction) => ({
        loadingOrderTeachersAction,
        errorLoadingOrderTeachersAction,
      }),
      request: async () => {
        const reply = await request(ids);
        actionsDone += 1;
        return { ...reply, success: reply.success && !!reply.teacher };
      },
      withReply: (state, { teacher }) => (teacher ? withTeacher(state, teacher) : state),
      withRefusal: (state, { errorCode }) => withoutAvailability(state, errorCode, ids.teacherId),
    });
  };

  const retryLoadTeachersOrderLastRelevanceDate = (orderId: number) => {
    setState({ errorLoadingOrderTeachersLastRelevanceDate: undefined });
    return loadTeachersOrderLastRelevanceDate(orderId);
  };

  return {
    /** After a failure only the retry loads, here and below. */
    loadOrderTeachers: async (orderId: number) => {
      const { loadingOrderTeachers, errorLoadingOrderTeachers } = getState();
      if (!loadingOrderTeachers && !errorLoadingOrderTeachers) await loadList(orderId);
    },
    retryLoadOrderTeachers: loadList,

    refreshOrderTeachers,
    retryRefreshOrderTeachers: refreshList,

    /** Refreshes the order's teachers when the server tells of a later change than is known. */
    loadTeachersOrderLastRelevanceDate,
    retryLoadTeachersOrderLastRelevanceDate,

    /** For a timer: after a failure the next call tries again, first what had been found to be new. */
    checkForNews: (orderId: number) =>
      getState().errorRefreshingOrderTeachers ? refreshList(orderId) : retryLoadTeachersOrderLastRelevanceDate(orderId),

    /** Exchanges contacts. */
    appointTeacher: acting(exchangeContacts),
    /** Invites the teacher to the order. */
    addTeacherToPreferred: acting(addTeacherToPreferredMiddleware),
    removeTeacherFromPreferred: acting(removeTeacherFromPreferredMiddleware),
    addTeacherToUnsuitableForClient: acting(addTeacherToUnsuitableForClientMiddleware),
    removeTeacherFromUnsuitableForClient: acting(removeTeacherFromUnsuitableForClientMiddleware),

    /** The whole record of one teacher, for his card. */
    loadTeacher: async (teacherId: number, orderId: number) => {
      if (!getState().errorLoadingTeacher) await loadCard(teacherId, orderId);
    },
    retryLoadTeacher: loadCard,
    resetTeacher: () => {
      loadCard.cancel();
      setState({ teacher: undefined, loadingTeacher: false, errorLoadingTeacher: undefined });
    },

    /** Takes the ids of the responses that the client has seen. */
    markTeacherRequestsAsViewed: async (requestIds: readonly number[]) => {
      const isCurrent = visit.watch();
      setState({ markingTeacherRequestsAsViewed: true, errorMarkingTeacherRequestsAsViewed: undefined });
      try {
        await markTeacherRequestsAsViewedMW({ requestIds });
        if (!isCurrent()) return;
        setState((state) => ({
          ...state,
          markingTeacherRequestsAsViewed: false,
          catalogTeachers: markTeacherRequestsAsViewed(state.catalogTeachers, requestIds),
          orderTeachers: markTeacherRequestsAsViewed(state.orderTeachers, requestIds),
        }));
      } catch (error) {
        if (isCurrent())
          setState({ markingTeacherRequestsAsViewed: false, errorMarkingTeacherRequestsAsViewed: error });
        emit(AppEvents.LOG_ERROR, error);
      }
    },
  };
};
