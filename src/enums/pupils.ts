/** A plain record, since an `enum` cannot hold the null that stands for no category. The ids do not follow age. */
export const PupilCategoryId = {
  NOT_SET: null,
  CHILDREN_1_3: 17,
  CHILDREN_4_5: 16,
  CHILDREN_6_7: 1,
  SCHOOL_STUDENT_1: 2,
  SCHOOL_STUDENT_2: 3,
  SCHOOL_STUDENT_3: 4,
  SCHOOL_STUDENT_4: 5,
  SCHOOL_STUDENT_5: 6,
  SCHOOL_STUDENT_6: 7,
  SCHOOL_STUDENT_7: 8,
  SCHOOL_STUDENT_8: 9,
  SCHOOL_STUDENT_9: 10,
  SCHOOL_STUDENT_10: 11,
  SCHOOL_STUDENT_11: 12,
  STUDENTS: 14,
  ADULTS: 15,
} as const;

export type PupilCategoryId = (typeof PupilCategoryId)[keyof typeof PupilCategoryId];

/** The pupil's present level in the subject. */
export enum KnowledgeLevelId {
  NOT_SET = 0,
  /** From scratch. */
  BASIC = 1,
  ELEMENTARY = 2,
  INTERMEDIATE = 3,
  ADVANCED = 4,
}

/** The year of study of a university student. */
export enum StudentCourse {
  NOT_SET = 0,
  FIRST = 1,
  SECOND = 2,
  THIRD = 3,
  FOURTH = 4,
  FIFTH = 5,
  SIXTH = 6,
  SEVENTH = 7,
  EIGHTH = 8,
}

/** The time left until the pupil's exam. */
export enum DeadlineForExam {
  NOT_SET = 0,
  LESS_THEN_ONE_MONTH = 1,
  MORE_THEN_ONE_MONTH = 2,
  MORE_THEN_ONE_YEAR = 3,
}

/** The language level at which the pupil wants to pass an exam. */
export enum ExamPreparationLevel {
  NOT_SET = 0,
  A1 = 1,
  A2 = 2,
  B1 = 3,
  B2 = 4,
  C1 = 5,
  C2 = 6,
}

/** The kind of the final state exam in mathematics. */
export enum TypeOfMathExam {
  NOT_SET = 0,
  /** Not yet known. */
  UNKNOWN = 1,
  PROFILE = 2,
  BASIC = 3,
}
