import type { Slices } from '../../../app/store';
import { isSameFilter } from './filter/comparison';
import { composeSubjectDetails } from './filter/conversions';
import { isCommentAsked } from './state';

type Own = Pick<Slices, 'newOrdersForTeacher'>;

/* The feed */

export const selectOrdersList = ({ newOrdersForTeacher: { state, controls } }: Own) => ({
  requestOrders: state.requestOrders,
  empty: state.empty,
  orders: state.orders,
  error: state.initializeFilterError || state.getOrdersError,
  controls,
});

/* The filter */

export const selectFilter = ({ newOrdersForTeacher: { state, controls } }: Own) => ({
  filter: state.filter,
  filterInitializing: state.filterInitializing,
  filterChanged: !isSameFilter(state.remoteFilter, state.nextRemoteFilter),
  controls,
});

export const selectToggleFilter = ({ newOrdersForTeacher: { state, controls } }: Own) => ({
  filterEnabled: state.filter.filterEnabled,
  filterInitializing: state.filterInitializing,
  controls,
});

export const selectSubjects = ({ newOrdersForTeacher: { state, controls } }: Own) => {
  const { subjects, allSubjects } = state.filter;
  return {
    selectedSubjects: [...subjects.values()].map((subject) => ({
      ...subject,
      details: composeSubjectDetails(subject),
    })),
    notSelectedSubjects: [...allSubjects.values()].filter(({ id }) => !subjects.has(id)),
    controls,
  };
};

export const selectDistricts = ({ newOrdersForTeacher: { state, controls } }: Own) => {
  const { districts, allDistricts } = state.filter;
  return {
    selectedDistricts: [...districts.values()].map((district) => ({
      ...district,
      details: district.includeNeighbourhood ? 'и ближайшие районы' : '',
    })),
    notSelectedDistricts: [...allDistricts.values()].filter(({ id }) => !districts.has(id)),
    controls,
  };
};

export const selectHideUnsuitable = ({ newOrdersForTeacher: { state, controls } }: Own) => ({
  hideUnsuitable: state.filter.hideUnsuitable,
  controls,
});

export const selectSubscribeForMatches = ({ newOrdersForTeacher: { state, controls } }: Own) => ({
  subscribeForMatches: state.filter.subscribeForMatches ?? false,
  controls,
});

export const selectLessonPrice = ({ newOrdersForTeacher: { state, controls } }: Own) => {
  const { minPrice, maxPrice } = state.filter;
  return { price: { minPrice, maxPrice }, controls };
};

export const selectLessonPlace = ({ newOrdersForTeacher: { state, controls } }: Own) => ({
  lessonPlace: state.filter.lessonPlace,
  controls,
});

/* The open order */

export const selectFullOrder = ({ newOrdersForTeacher: { state, controls } }: Own) => ({
  order: state.order,
  requestOrder: state.requestOrder,
  requestDidSent: state.requestDidSent,
  errorMessage: state.errorMessage,
  controls,
});

export const selectFullOrderFooter = ({ newOrdersForTeacher: { state, controls } }: Own) => ({
  orderCoef: state.order?.orderCoef,
  submitOrderRequest: state.submitOrderRequest,
  declining: state.declining,
  isCommentAsked: isCommentAsked(state),
  comment: state.comment,
  commentInvalidMessage: state.commentInvalidMessage,
  additionalConditions: state.additionalConditions,
  enableAutoAssign: state.enableAutoAssign,
  orderNewCoef: state.orderNewCoef,
  coefChanged: state.coefChanged,
  controls,
});

const LOWEST_COEF = 1.5;

/** 0.7 of the coefficient, raised to the next step of 0.05. Counted in thousandths, which have no rounding errors. */
const getMinCoef = (orderCoef: number) =>
  Math.max(LOWEST_COEF, (Math.ceil(Math.round(orderCoef * 700) / 50) * 5) / 100);

export const selectChangeCoef = ({ newOrdersForTeacher: { state, controls } }: Own) => {
  const orderCoef = state.order?.orderCoef ?? 0;
  return { orderCoef, minCoef: getMinCoef(orderCoef), orderNewCoef: state.orderNewCoef, controls };
};

export const selectSubmissionError = ({ newOrdersForTeacher: { state, controls } }: Own) => ({
  errorMessage: state.errorMessage,
  isRefused: state.isRefused,
  isOrderLoaded: !!state.order,
  controls,
});

export const selectSuccessfulSubmission = ({ newOrdersForTeacher: { state } }: Own) => ({
  orderId: state.order?.id,
  contacts: state.contacts,
});
