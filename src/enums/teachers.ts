/** A plain record, since an `enum` cannot hold the null that stands for no preference. */
export const Sex = {
  NOT_SET: null,
  MALE: 1,
  FEMALE: 2,
  NEVER_MIND: 3,
} as const;

export type Sex = (typeof Sex)[keyof typeof Sex];

export enum TeacherStatus {
  NOT_SET = 0,
  STUDENT = 1,
  /** A postgraduate. */
  GRADUATE = 2,
  SCHOOL_TEACHER = 3,
  /** A university lecturer. */
  COLLEGE_TEACHER = 4,
  SELF_EMPLOYED_TEACHER = 5,
  NATIVE_SPEAKER = 7,
}

/** The least teaching experience wanted, in years. */
export enum MinExperience {
  ZERO = 0,
  ONE = 1,
  FIVE = 5,
  TEN = 10,
}

/** Bits: up to 25, from 25 to 50, from 50. */
export enum MinMaxAgeGroup {
  NOT_SET = 0,
  FIRST = 1,
  SECOND = 2,
  FIRST_SECOND = 3,
  THIRD = 4,
  FIRST_THIRD = 5,
  SECOND_THIRD = 6,
  FIRST_SECOND_THIRD = 7,
}

/** How the teacher catalogue is sorted. */
export enum SortingField {
  RatingForUsers = 0,
  RatingForAdmin = 1,
  Distance = 2,
  DistanceFromDistricts = 3,
  ReviewDate = 4,
}

/** How well a teacher speaks Russian. */
export enum RussianLevel {
  Perfect = 1,
  Fine = 2,
  Medium = 3,
  None = 4,
  Unknown = 5,
}

export enum EducationalInstitutionType {
  HigherInstitution = 1,
  PostSecondaryInstitution = 2,
  School = 3,
  ForeignInstitution = 4,
  Unknown = 5,
  FurtherEducation = 6,
}

export enum DocumentVerificationStatus {
  NotSet = 0,
  InProcess = 1,
  Approved = 2,
  Declined = 3,
  Obsolete = 4,
}
