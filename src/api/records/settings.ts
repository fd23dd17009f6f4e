export type MessageSettings = {
  sendSuitableOrderMessages: boolean;
  sendMatchedOrderMessages: boolean;
  sendPush: boolean;
  sendSMS: boolean;
  sendEmail: boolean;
  sendMessenger: boolean;
  sendTelegram: boolean;
  sendOnWeekdays: boolean;
  sendOnHolidays: boolean;
  /** "HH:mm:ss", or empty, as the three that follow. */
  sendOnWeekdaysFrom: string;
  sendOnWeekdaysTo: string;
  sendOnHolidaysFrom: string;
  sendOnHolidaysTo: string;
  /** 0 for none. */
  telegramUserId: number;
  /** Hours from UTC. */
  timeZone: number;
};

export type DeletePermission = {
  permission: boolean;
  /** With 0 the comments are good news, with 1 a warning. */
  warningLevel: number;
  comments: string;
};

export type UserSettings = {
  phoneNumber: string;
  email: string;
  showInResults: boolean;
  showOnMap: boolean;
  showAtPartners: boolean;
  sendSuitableInfo: boolean;
  sendMailing: boolean;
  /** "YYYY-MM-DD"; null when the teacher wants pupils now. */
  pupilsNeedFromDate: string | null;
  deletePermission: DeletePermission;
  messageSettings: MessageSettings;
};

export type PasswordChange = { newPassword: string; oldPassword: string };

export type PasswordChangeResult = { success: boolean; errorMessage: string };

export enum DeleteProfileCode {
  NO_TUTORING_NO_PARTNERSHIP = 0,
  NO_TUTORING_REMOVE_DATA = 1,
  CONTINUE_PARTNERSHIP_REMOVE_DATA = 2,
  OTHER = 3,
}

export type ProfileDeletion = { code: DeleteProfileCode; reason: string };

export type TelegramBotInfo = { link: string };
