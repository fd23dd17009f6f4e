/** `errorCode` of a server reply. */
export enum CommonRemoteApiErrors {
  Ok = 0,

  UserNotFound = 1,
  InvalidLoginData = 2,
  UserSuspended = 3,
  InvalidToken = 4,
  ExpiredToken = 5,
  AccessDenied = 6,

  MissingCaptchaToken = 21,
  FailedCaptcha = 22,
  UnknownCaptchaError = 23,

  PhoneNumberBlocked = 31,
  IpAddressBlocked = 32,
  TooManyPhoneNumberAttempts = 33,
  TooManyIpAddressAttempts = 34,
  ErrorSendingSMS = 35,

  CodeExpired = 41,
  InvalidCode = 42,
  UnexpectedVerificationError = 43,

  PhoneNumberRequired = 51,
  ContactNameRequired = 52,
  ModelIsNullOrEmpty = 53,
  ModelInvalid = 54,
  InvalidParams = 55,

  TeacherWithPhoneNumberAlreadyExists = 71,
  TeacherWithUserAlreadyExists = 72,
  TeacherWithNameAlreadyExists = 73,

  TeacherAlreadyAppointed = 81,
  UnableToAppoint = 82,
  TeacherNotAvailable = 83,
  ClientMaxAvailableAppointmentsNumExceeded = 84,
  NoRequestFromTeacher = 85,
  TeacherNotPreferred = 86,
  OrderUnavailable = 87,
  OrdersNotAllowed = 88,

  ChangesInProcess = 91,
  ProfileIncomplete = 92,
  RulesNotConfirmed = 93,
  NegativeBalance = 94,

  RequestAlreadyExists = 101,
  RequestsDisabled = 102,
  InvalidCoef = 103,
  TooManyRequests = 104,

  UnexpectedError = 999,
}

/** Why a teacher cannot take an order. */
export enum TeacherOrderGetErrorCode {
  NotSet = 0,
  OrderGivenToOtherTeacher = 1,
  RulesDoNotConfirmed = 2,
  HaveUnPaidOrders = 3,
  AlreadySendRequest = 4,
  AccessDenied = 5,
  BadRequestCustomCoefException = 6,
  ZeroRating = 7,
  TooManyRequests = 8,
  ChangesInProcess = 9,
  ProfileIncomplete = 10,
  TeacherAlreadyAppointed = 11,
}
