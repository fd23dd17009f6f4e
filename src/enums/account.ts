export enum UserRole {
  TEACHER = 'teacher',
  CLIENT = 'client',
}

/** Features that the server enables for an account. */
export enum UserPerk {
  TribeCommunity = 1,
  StoreCardForPayout = 2,
  DealOperations = 3,
  PaysPerLesson = 4,
  AvailableTeacherEnabled = 5,
}

/** How a one-time code reaches the user. */
export enum OTPType {
  SMS = '1',
  PHONE_CALL = '2',
}
