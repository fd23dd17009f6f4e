import type { NewOrderForTeacher, RemoteOrdersFilter } from '../../../api';
import type { Catalogues, UiFilterObject } from './filter/filter';
import type { Contacts, OrdersList } from './state';

export enum ActionTypes {
  RESET = 'RESET',
  SET_ORDERS_LIST = 'SET_ORDERS_LIST',
  INITIALIZE_FILTER_SUCCESS = 'INITIALIZE_FILTER_SUCCESS',
  INITIALIZE_FILTER_ERROR = 'INITIALIZE_FILTER_ERROR',
  SET_ORDERS_FILTER = 'SET_ORDERS_FILTER',
  APPLY_FILTER = 'APPLY_FILTER',
  DISCARD_FILTER_CHANGES = 'DISCARD_FILTER_CHANGES',
  RESET_FULL_ORDER = 'RESET_FULL_ORDER',
  GET_ORDER_SUCCESS = 'GET_ORDER_SUCCESS',
  GET_ORDER_ERROR = 'GET_ORDER_ERROR',
  TOGGLE_ADDITIONAL_CONDITIONS = 'TOGGLE_ADDITIONAL_CONDITIONS',
  SET_NEW_COEF = 'SET_NEW_COEF',
  SET_COMMENT = 'SET_COMMENT',
  SET_COMMENT_INVALID_MESSAGE = 'SET_COMMENT_INVALID_MESSAGE',
  SUBMIT_REQUEST_START = 'SUBMIT_REQUEST_START',
  SUBMIT_REQUEST_COMPLETE = 'SUBMIT_REQUEST_COMPLETE',
  SUBMIT_REQUEST_ERROR = 'SUBMIT_REQUEST_ERROR',
  SUCCESSFUL_APPOINTMENT = 'SUCCESSFUL_APPOINTMENT',
  RESET_FAILED_SUBMISSION = 'RESET_FAILED_SUBMISSION',
  SET_DECLINING = 'SET_DECLINING',
}

const plain =
  <Type extends ActionTypes>(type: Type) =>
  () => ({ type });

/** `carrying<{ comment: string }>()(ActionTypes.SET_COMMENT)` makes `setComment({ comment })`. */
const carrying =
  <Payload>() =>
  <Type extends ActionTypes>(type: Type) =>
  (payload: Payload) => ({ type, payload });

type Failure = { errorMessage: string };

export const newOrdersForTeacherActions = {
  reset: plain(ActionTypes.RESET),
  setOrdersList: carrying<Partial<OrdersList>>()(ActionTypes.SET_ORDERS_LIST),

  initializeFilterSuccess: carrying<Catalogues & { remoteFilter: RemoteOrdersFilter }>()(
    ActionTypes.INITIALIZE_FILTER_SUCCESS,
  ),
  initializeFilterError: plain(ActionTypes.INITIALIZE_FILTER_ERROR),
  setOrdersFilter: carrying<Partial<UiFilterObject>>()(ActionTypes.SET_ORDERS_FILTER),
  applyFilter: carrying<Partial<UiFilterObject>>()(ActionTypes.APPLY_FILTER),
  discardFilterChanges: plain(ActionTypes.DISCARD_FILTER_CHANGES),

  resetFullOrder: plain(ActionTypes.RESET_FULL_ORDER),
  getOrderSuccess: carrying<{ order: NewOrderForTeacher }>()(ActionTypes.GET_ORDER_SUCCESS),
  getOrderError: carrying<Failure & { isRefused: boolean }>()(ActionTypes.GET_ORDER_ERROR),
  toggleAdditionalConditions: plain(ActionTypes.TOGGLE_ADDITIONAL_CONDITIONS),
  setNewCoef: carrying<{ orderNewCoef: number }>()(ActionTypes.SET_NEW_COEF),
  setComment: carrying<{ comment: string }>()(ActionTypes.SET_COMMENT),
  setCommentInvalidMessage: carrying<{ commentInvalidMessage: string }>()(ActionTypes.SET_COMMENT_INVALID_MESSAGE),
  submitRequestStart: plain(ActionTypes.SUBMIT_REQUEST_START),
  submitRequestComplete: plain(ActionTypes.SUBMIT_REQUEST_COMPLETE),
  submitRequestError: carrying<Failure>()(ActionTypes.SUBMIT_REQUEST_ERROR),
  successfulAppointment: carrying<{ contacts: Contacts }>()(ActionTypes.SUCCESSFUL_APPOINTMENT),
  resetFailedSubmission: plain(ActionTypes.RESET_FAILED_SUBMISSION),
  setDeclining: carrying<{ declining: boolean }>()(ActionTypes.SET_DECLINING),
};

type Actions = typeof newOrdersForTeacherActions;
export type NewOrdersAction = ReturnType<Actions[keyof Actions]>;
export type Dispatch = (action: NewOrdersAction) => void;
