import type { NewOrderForTeacher, RemoteOrdersFilter } from '../../../api';
import { initialFilter, type UiFilterObject } from './filter/filter';

export type FeedOrder = NewOrderForTeacher & {
  /** The teacher has opened it since the feed began. */
  viewed?: boolean;
};

export type OrdersList = {
  /** Of all orders that the last search found. */
  ids?: number[];
  orders: FeedOrder[];
  /** How many of the ids have been asked for. */
  pointer: number;
  empty: boolean;
  requestOrders: boolean;
  /** While set, nothing is loaded until the retry. */
  getOrdersError: boolean;
};

type OrdersFilter = {
  /** As the teacher edits it. */
  filter: UiFilterObject;
  /** The teacher's own filter isn't there yet. Nothing may be applied: it would replace the one on the server. */
  filterInitializing: boolean;
  initializeFilterError: boolean;
  /** What the feed shows. */
  remoteFilter: RemoteOrdersFilter | null;
  /** The edited filter in the same form: a difference means unapplied edits. */
  nextRemoteFilter: RemoteOrdersFilter | null;
};

export type Contacts = { contactName: string; phoneNumber: string };

/** The order on the screen and the teacher's answer to it. */
type FullOrder = {
  /** Missing until it has come, and when the server has none. */
  order?: NewOrderForTeacher;
  requestOrder: boolean;
  submitOrderRequest: boolean;
  /** The order is being declined, or has been. */
  declining: boolean;
  /** The request was sent, or the order taken. */
  requestDidSent: boolean;
  /** The client's, once the order is taken. */
  contacts: Contacts | null;
  /** Why opening or submitting failed. */
  errorMessage: string | null;
  /** The server won't open the order, however often it is asked. */
  isRefused: boolean;
  comment: string;
  commentInvalidMessage?: string;
  additionalConditions: boolean;
  /** The order can be taken at once. */
  enableAutoAssign: boolean;
  /** What the teacher proposes. */
  orderNewCoef: number;
  coefChanged: boolean;
};

export type NewOrdersState = OrdersList & OrdersFilter & FullOrder;

/** An order that is taken at once has a comment only with conditions. What was typed before they were unticked stays. */
export const isCommentAsked = ({ enableAutoAssign, additionalConditions }: NewOrdersState) =>
  !enableAutoAssign || additionalConditions;

export const feedInitialState: OrdersList & OrdersFilter = {
  ids: undefined,
  orders: [],
  pointer: 0,
  empty: false,
  requestOrders: true,
  getOrdersError: false,
  filter: initialFilter,
  filterInitializing: true,
  initializeFilterError: false,
  remoteFilter: null,
  nextRemoteFilter: null,
};

export const fullOrderInitialState: FullOrder = {
  order: undefined,
  requestOrder: true,
  submitOrderRequest: false,
  declining: false,
  requestDidSent: false,
  contacts: null,
  errorMessage: null,
  isRefused: false,
  comment: '',
  commentInvalidMessage: undefined,
  additionalConditions: false,
  enableAutoAssign: false,
  orderNewCoef: 0,
  coefChanged: false,
};

export const newOrdersForTeacherInitialState: NewOrdersState = { ...feedInitialState, ...fullOrderInitialState };
