export type BellMessage = {
  /** 0 when the message has no id of its own. */
  id: number;
  /** A decimal number: this user's copy of the message. */
  recipientId: string;
  title: string;
  body: string;
  date: string;
  isRead: boolean;
  /** The name of an external action. */
  action: string;
  /** JSON, or empty. */
  actionParams: string;
};

export type BellMessagesPage = { maxResults: number; skip: number };

export enum BellMessageType {
  NotSet = 0,
  UnfinishedRegistration = 1,
  InvalidChanges = 2,
  MatchedOrder = 9,
  SuitableOrder = 10,
  ConfirmFirstLesson = 11,
  TeacherRequestStatusChanged = 20,
  ClientContacts = 21,
  ClientReviewRequest = 22,
  ScheduleReminder = 31,
  OrderReportReminder = 32,
  Schedule_Teacher_LowBalance = 33,
  NewLessonForStudent = 41,
}
