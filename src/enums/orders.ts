/** The state of an order as its client sees it. */
export enum OrderState {
  New = 1,
  InProgress = 2,
  Finished = 3,
}

/** The status of an order given to a teacher. */
export enum OrderStatusCode {
  NotProcessed = 1,
  ContactsGivenToClient = 2,
  Checked = 3,
  ContactsGivenToTeacher = 4,
  FirstLessonConducted = 5,
  Payed = 6,
  Canceled = 7,
  Delayed = 8,
  Arranged = 9,
  Contacted = 11,
  NotPayed = 12,
  PaymentConducted = 13,
  PayedQuarter = 14,
  ToPay = 15,
  CanceledDeleted = 16,
}

/** Why a client withdraws an order. */
export enum AdditionalOrderStatusCode {
  ClientFoundTeacherOrClientDoesNotNeedTeacher = 10,
  ClientChangedMindAboutLeavingOrder = 14,
  Rest = 19,
}

/** Bits: a set of flags is their sum. */
export enum OrderFlags {
  None = 0,
  OnlyWithSchedule = 1,
  FromLoyalty = 2,
  PayPerLesson = 4,
  PayPerLessonFixed = 8,
}

/** The status of a teacher's request to an order. Bits: a filter holds a set of statuses as their sum. */
export enum TeacherRequestStatus {
  NotSet = 0,
  InProcess = 1,
  Accepted = 2,
  Rejected = 4,
  ViewedByClient = 8,
}
