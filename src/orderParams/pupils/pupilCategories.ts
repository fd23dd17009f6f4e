/*
 * Sorts pupil category ids into age groups. Grades are tested as ranges of ids with both ends
 * included, the other categories by equality, and a missing id is in no group.
 */
import { PupilCategoryId } from '../../enums';

type CategoryId = number | null | undefined;

/** School grades have neighbouring ids; the other categories' ids do not follow age. */
const isGradeBetween = (first: number, last: number) => (pupilCategoryId: CategoryId) =>
  typeof pupilCategoryId === 'number' && pupilCategoryId >= first && pupilCategoryId <= last;

export const isSchoolPupilCategoryId = isGradeBetween(
  PupilCategoryId.SCHOOL_STUDENT_1,
  PupilCategoryId.SCHOOL_STUDENT_11,
);
/**
 * Ends at grade 4 and the next group starts at grade 5, so a grade is in one of the two and not in
 * both.
 */
export const isPrimarySchoolPupilCategoryId = isGradeBetween(
  PupilCategoryId.SCHOOL_STUDENT_1,
  PupilCategoryId.SCHOOL_STUDENT_4,
);
export const isHighSchoolPupilCategoryId = isGradeBetween(
  PupilCategoryId.SCHOOL_STUDENT_5,
  PupilCategoryId.SCHOOL_STUDENT_11,
);
/**
 * Lies within the high school group and includes the ninth grade itself.
 */
export const isOverEighthGradeSchoolPupilCategoryId = isGradeBetween(
  PupilCategoryId.SCHOOL_STUDENT_9,
  PupilCategoryId.SCHOOL_STUDENT_11,
);

/**
 * These ids are 1, 16 and 17, so a range from first to last would take in the school grades too.
 */
export const isChildrenPupilCategoryId = (pupilCategoryId: CategoryId) =>
  pupilCategoryId === PupilCategoryId.CHILDREN_1_3 ||
  pupilCategoryId === PupilCategoryId.CHILDREN_4_5 ||
  pupilCategoryId === PupilCategoryId.CHILDREN_6_7;

export const isStudentPupilCategoryId = (pupilCategoryId: CategoryId) => pupilCategoryId === PupilCategoryId.STUDENTS;

export const isAdultPupilCategoryId = (pupilCategoryId: CategoryId) => pupilCategoryId === PupilCategoryId.ADULTS;
