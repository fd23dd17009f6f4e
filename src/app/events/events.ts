import type { ExternalActionRecord } from '../externalActions';

/**
 * Everything that parts of the app tell each other; each value is its own name, unique across the groups. What an event
 * carries stands in `Carried` at the end.
 */

export enum AppEvents {
  IDENTITY_AWAITING_CONFIRMATION = 'IDENTITY_AWAITING_CONFIRMATION',
  FOREGROUND_STATE = 'FOREGROUND_STATE',
  BACKGROUND_STATE = 'BACKGROUND_STATE',
  PAYOUT_BANK_CARD_ADDED = 'PAYOUT_BANK_CARD_ADDED',
  BANK_CARD_DELETED = 'BANK_CARD_DELETED',
  PROFILE_SETTINGS_CHANGED = 'PROFILE_SETTINGS_CHANGED',
  EXTERNAL_ACTION = 'EXTERNAL_ACTION',
  EXTERNAL_ACTION_WITH_URL = 'EXTERNAL_ACTION_WITH_URL',
  REPORT_HAS_BEEN_SENT = 'REPORT_HAS_BEEN_SENT',
  WS_START_CONNECTION = 'WS_START_CONNECTION',
  WS_SEND_MESSAGE = 'WS_SEND_MESSAGE',
  WS_OPEN = 'WS_OPEN',
  WS_ERROR = 'WS_ERROR',
  WS_CLOSED = 'WS_CLOSED',
  WS_MESSAGE = 'WS_MESSAGE',
  WS_UNABLE_TO_CONNECT = 'WS_UNABLE_TO_CONNECT',
  WS_CONNECTING = 'WS_CONNECTING',
  WS_INCOMPATIBLE_VERSION = 'WS_INCOMPATIBLE_VERSION',
  WS_NOT_AVAILABLE = 'WS_NOT_AVAILABLE',
  WS_REREG_DEVICE = 'WS_REREG_DEVICE',
  CHAT_ACTION = 'CHAT_ACTION',
  LOG_ERROR = 'LOG_ERROR',
  FCM_TOKEN_CHANGED = 'FCM_TOKEN_CHANGED',
  ASK_FOR_REVIEW = 'ASK_FOR_REVIEW',
  LOG_ANALYTIC_EVENT = 'LOG_ANALYTIC_EVENT',
  CHECK_AND_REQUEST_NOTIFICATION_PERMISSION = 'CHECK_AND_REQUEST_NOTIFICATION_PERMISSION',
}

export enum AvatarVideoEvents {
  PLAY = 'PLAY',
  TOGGLE_SOUND = 'TOGGLE_SOUND',
  SET_SPEED = 'SET_SPEED',
}

export enum BellMessagesEvents {
  CHECK_FOR_UNREAD = 'CHECK_FOR_UNREAD',
}

export enum ClientOrderEvents {
  CREATE_ORDER = 'CREATE_ORDER',
  EDIT_ORDER = 'EDIT_ORDER',
  CANCEL_ORDER = 'CANCEL_ORDER',
  SHOW_ORDER = 'SHOW_ORDER',
  HIDE_ORDER = 'HIDE_ORDER',
  PRESS_ORDER_TEACHER_TOAST = 'PRESS_ORDER_TEACHER_TOAST',
}

export enum PhoneConfirmationEvents {
  CHANGE_PHONE_CONFIRMATION_STEP = 'CHANGE_PHONE_CONFIRMATION_STEP',
}

export enum TeacherBalanceEvents {
  REFILL_BALANCE = 'REFILL_BALANCE',
}

export enum TeacherLessonCoursesEvents {
  CHANGE_LESSON_COURSE = 'CHANGE_LESSON_COURSE',
  DEACTIVATE_LESSON_COURSE = 'DEACTIVATE_LESSON_COURSE',
  ACTIVATE_LESSON_COURSE = 'ACTIVATE_LESSON_COURSE',
  SUSPEND_LESSON_COURSE = 'SUSPEND_LESSON_COURSE',
  UNSUSPEND_LESSON_COURSE = 'UNSUSPEND_LESSON_COURSE',
  CREATE_LESSON_COURSE = 'CREATE_LESSON_COURSE',
  DELETE_LESSON_COURSE_USER_CONTACT = 'DELETE_LESSON_COURSE_USER_CONTACT',
  SAVE_LESSON_COURSE_USER_CONTACT = 'SAVE_LESSON_COURSE_USER_CONTACT',
}

export enum TeacherNewOrdersEvents {
  DECLINE_ORDER = 'DECLINE_ORDER',
}

export enum TeacherProfileEvents {
  /** The server has what the closed editor changed. */
  CHANGE_PROFILE = 'CHANGE_PROFILE',
}

export enum TeacherScheduleEvents {
  CREATE_LESSON = 'CREATE_LESSON',
  EDIT_LESSON = 'EDIT_LESSON',
  DELETE_LESSON = 'DELETE_LESSON',
  CREATE_TIME_FRAME = 'CREATE_TIME_FRAME',
  EDIT_TIME_FRAME = 'EDIT_TIME_FRAME',
  DELETE_TIME_FRAME = 'DELETE_TIME_FRAME',
}

export enum PhoneConfirmationSteps {
  PHONE_INPUT_FORM,
  CODE_INPUT_FORM,
  COMPLETE,
}

/** An event that is missing here carries nothing. Slices declare into it what carries a record of the server. */
export interface Carried {
  [AppEvents.EXTERNAL_ACTION]: ExternalActionRecord;
  /** A full address. */
  [AppEvents.EXTERNAL_ACTION_WITH_URL]: string;
  /** Called when the device has been registered again. */
  [AppEvents.WS_REREG_DEVICE]: () => void;
  /** Whatever was caught. */
  [AppEvents.LOG_ERROR]: unknown;
  /** The push token. */
  [AppEvents.FCM_TOKEN_CHANGED]: string;
  /** The event's name in the analytics. */
  [AppEvents.LOG_ANALYTIC_EVENT]: string;
  [AppEvents.CHECK_AND_REQUEST_NOTIFICATION_PERMISSION]: (isGranted: boolean) => void;

  /** The id of the one video that plays. */
  [AvatarVideoEvents.PLAY]: string;

  /** Ids of orders. */
  [AppEvents.REPORT_HAS_BEEN_SENT]: number;
  [ClientOrderEvents.CREATE_ORDER]: number;
  [ClientOrderEvents.EDIT_ORDER]: number;
  [ClientOrderEvents.CANCEL_ORDER]: number;
  [ClientOrderEvents.SHOW_ORDER]: number;
  [ClientOrderEvents.HIDE_ORDER]: number;
  [TeacherNewOrdersEvents.DECLINE_ORDER]: number;

  [PhoneConfirmationEvents.CHANGE_PHONE_CONFIRMATION_STEP]: { phoneConfirmationStep: PhoneConfirmationSteps };
  [TeacherBalanceEvents.REFILL_BALANCE]: { redirectUrl: string };

  /** The lesson's id. */
  [TeacherScheduleEvents.DELETE_LESSON]: number;
  /** The event's id. */
  [TeacherScheduleEvents.DELETE_TIME_FRAME]: number;
}

type AnyEvent =
  | AppEvents
  | AvatarVideoEvents
  | BellMessagesEvents
  | ClientOrderEvents
  | PhoneConfirmationEvents
  | TeacherBalanceEvents
  | TeacherLessonCoursesEvents
  | TeacherNewOrdersEvents
  | TeacherProfileEvents
  | TeacherScheduleEvents;

export type EventPayloads = { [Event in AnyEvent]: Event extends keyof Carried ? Carried[Event] : undefined };
