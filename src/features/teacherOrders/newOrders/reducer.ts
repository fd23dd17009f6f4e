import { ActionTypes, type NewOrdersAction } from './actions';
import {
  convertRemoteFilterObjectToUiFilterObject,
  convertUiFilterObjectToRemoteFilterObject,
} from './filter/conversions';
import { feedInitialState, fullOrderInitialState, type NewOrdersState, newOrdersForTeacherInitialState } from './state';

export const newOrdersForTeacherReducer = (
  state: NewOrdersState = newOrdersForTeacherInitialState,
  action: NewOrdersAction,
): NewOrdersState => {
  switch (action.type) {
    // An order may be open over the feed that closes.
    case ActionTypes.RESET:
      return { ...state, ...feedInitialState };

    case ActionTypes.INITIALIZE_FILTER_SUCCESS: {
      const { allSubjects, allDistricts } = action.payload;
      const filter = convertRemoteFilterObjectToUiFilterObject(action.payload);
      const received = action.payload.remoteFilter;
      const remoteFilter = { ...received, subscribeForMatches: received.subscribeForMatches ?? false };
      return {
        ...state,
        filter: { ...filter, allSubjects, allDistricts },
        remoteFilter,
        nextRemoteFilter: remoteFilter,
        filterInitializing: false,
        initializeFilterError: false,
      };
    }
    case ActionTypes.INITIALIZE_FILTER_ERROR:
      return { ...state, initializeFilterError: true, requestOrders: false };
    case ActionTypes.SET_ORDERS_FILTER: {
      const filter = { ...state.filter, ...action.payload };
      return { ...state, filter, nextRemoteFilter: convertUiFilterObjectToRemoteFilterObject(filter) };
    }
    case ActionTypes.APPLY_FILTER: {
      const filter = { ...state.filter, ...action.payload };
      const remoteFilter = convertUiFilterObjectToRemoteFilterObject(filter);
      return { ...state, filter, remoteFilter, nextRemoteFilter: remoteFilter };
    }
    case ActionTypes.DISCARD_FILTER_CHANGES: {
      const { remoteFilter, filter } = state;
      if (!remoteFilter) return state;
      const applied = convertRemoteFilterObjectToUiFilterObject({ ...filter, remoteFilter });
      return { ...state, filter: { ...filter, ...applied }, nextRemoteFilter: remoteFilter };
    }

    case ActionTypes.RESET_FULL_ORDER:
      return { ...state, ...fullOrderInitialState };
    case ActionTypes.GET_ORDER_SUCCESS: {
      const { order } = action.payload;
      const enableAutoAssign = order.forTeacher?.enableAutoAssign ?? false;
      // One that was lowered stays so when the order is read anew.
      const orderNewCoef = state.coefChanged ? Math.min(state.orderNewCoef, order.orderCoef) : order.orderCoef;
      return {
        ...state,
        order,
        enableAutoAssign,
        orderNewCoef,
        coefChanged: orderNewCoef !== order.orderCoef,
        requestOrder: false,
        errorMessage: null,
        isRefused: false,
      };
    }
    case ActionTypes.GET_ORDER_ERROR:
      return { ...state, ...action.payload, order: undefined, requestOrder: false };
    case ActionTypes.TOGGLE_ADDITIONAL_CONDITIONS:
      return { ...state, additionalConditions: !state.additionalConditions, commentInvalidMessage: undefined };
    case ActionTypes.SET_NEW_COEF: {
      const { orderNewCoef } = action.payload;
      return { ...state, orderNewCoef, coefChanged: orderNewCoef !== state.order?.orderCoef };
    }
    case ActionTypes.SET_COMMENT:
      return { ...state, ...action.payload, commentInvalidMessage: undefined };
    case ActionTypes.SUBMIT_REQUEST_START:
      return { ...state, submitOrderRequest: true };
    case ActionTypes.SUBMIT_REQUEST_COMPLETE:
      return { ...state, submitOrderRequest: false, requestDidSent: true };
    case ActionTypes.SUCCESSFUL_APPOINTMENT:
      return { ...state, ...action.payload, requestOrder: false, submitOrderRequest: false, requestDidSent: true };
    case ActionTypes.SUBMIT_REQUEST_ERROR:
      return { ...state, ...action.payload, submitOrderRequest: false };
    case ActionTypes.RESET_FAILED_SUBMISSION:
      return { ...state, errorMessage: null, requestDidSent: false };

    case ActionTypes.SET_ORDERS_LIST:
    case ActionTypes.SET_COMMENT_INVALID_MESSAGE:
    case ActionTypes.SET_DECLINING:
      return { ...state, ...action.payload };
    default:
      return state;
  }
};
