export enum ClientReviewGrade {
  NotSet = 0,
  One = 1,
  Two = 2,
  Three = 3,
  Four = 4,
  Five = 5,
}

/** Whether a client may review a teacher. */
export enum TReviewRequestPermission {
  Denied = 0,
  Allowed = 1,
  AllowedWithLimitation = 2,
  AlreadyDone = 3,
}
