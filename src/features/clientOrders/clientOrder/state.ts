import type {
  CatalogueTeacher,
  OrderForClient,
  OrderParamsAdditionalPropertiesObject,
  OrderRelatedTeacher,
  TeacherFull,
} from '../../../api';
import type { SetState } from '../../../app/store';
import type { OrderDisplayedConditions } from './displayedConditions';

export type ClientOrderState = {
  /** The open order. Its screen names it, or a teacher's card that was opened by its address. */
  orderId?: number;
  order?: OrderForClient;
  /** An order has come. */
  orderLoaded: boolean;
  orderParamsAdditionalPropertiesObject?: OrderParamsAdditionalPropertiesObject;
  orderDisplayedConditions: OrderDisplayedConditions;
  /** True from the start: the screen waits for the first load. */
  loadingOrder: boolean;
  /** Errors hold what was thrown. While those of the loads are set, nothing is loaded until their retry. */
  errorLoadingOrder?: unknown;
  loadingCancelOrder: boolean;
  errorLoadingCancelOrder?: unknown;
  loadingHideOrder: boolean;
  errorLoadingHideOrder?: unknown;
  loadingShowOrder: boolean;
  errorLoadingShowOrder?: unknown;

  /** The teachers who match the order, as far as they have been read. */
  catalogTeachers: CatalogueTeacher[];
  /** The ids of all who match, read or not. */
  catalogTeachersIds?: number[];
  /** How many of the ids have been asked for. */
  catalogTeachersPosition: number;
  catalogTeachersIsEmpty: boolean;
  loadingCatalogTeachers: boolean;
  errorLoadingCatalogTeachers?: unknown;

  /** The teachers tied to the order: who responded, was invited or has exchanged contacts. */
  orderTeachers: OrderRelatedTeacher[];
  orderTeachersLoaded: boolean;
  loadingOrderTeachers: boolean;
  errorLoadingOrderTeachers?: unknown;
  refreshingOrderTeachers: boolean;
  errorRefreshingOrderTeachers?: unknown;
  /** The phone numbers by teacher, as of the last load. */
  orderTeachersCellPhoneMap: Record<number, string | null>;
  /** The latest change of the order's teachers that is known here, in UTC. */
  orderTeachersLastRelevanceDate?: string;
  loadingOrderTeachersLastRelevanceDate: boolean;
  errorLoadingOrderTeachersLastRelevanceDate?: unknown;
  /** The client is choosing, removing or exchanging contacts with any of the teachers: one flag for all of it. */
  loadingOrderTeachersAction: boolean;
  errorLoadingOrderTeachersAction?: unknown;
  markingTeacherRequestsAsViewed?: boolean;
  errorMarkingTeacherRequestsAsViewed?: unknown;

  /** The teacher whose card is open. */
  teacher?: TeacherFull;
  loadingTeacher: boolean;
  errorLoadingTeacher?: unknown;
};

export const INITIAL_CLIENT_ORDER_STATE: ClientOrderState = {
  orderLoaded: false,
  orderDisplayedConditions: {},
  loadingOrder: true,
  loadingCancelOrder: false,
  loadingHideOrder: false,
  loadingShowOrder: false,
  catalogTeachers: [],
  catalogTeachersPosition: 0,
  catalogTeachersIsEmpty: false,
  loadingCatalogTeachers: false,
  orderTeachers: [],
  orderTeachersLoaded: false,
  loadingOrderTeachers: false,
  refreshingOrderTeachers: false,
  orderTeachersCellPhoneMap: {},
  loadingOrderTeachersLastRelevanceDate: false,
  loadingOrderTeachersAction: false,
  loadingTeacher: false,
};

export type GetClientOrderState = () => ClientOrderState;
export type SetClientOrderState = SetState<ClientOrderState>;
