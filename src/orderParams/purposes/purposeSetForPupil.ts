// Which of `PURPOSE_SETS` suits a pupil, and which purposes a text names.

import type { PurposeData } from '../../api/records/orderParams';
import { PURPOSE_SETS, PURPOSES } from '../constants';
import {
  isAdultPupilCategoryId,
  isChildrenPupilCategoryId,
  isSchoolPupilCategoryId,
  isStudentPupilCategoryId,
} from '../pupils/pupilCategories';
import { isSubjectIsForeignLang, isSubjectIsRareForeignLang } from '../subjects/subjects';
import { valueIsString } from '../tools/values';

/**
 * Binds a purpose and returns the test for it. The whole name must occur in the text, in the same
 * letter case and at any position, so a list such as "для работы, другое" names `OTHER`.
 */
const namesPurpose = (purpose: PurposeData) => (purposeText: string | null | undefined) =>
  valueIsString(purposeText) && purposeText.includes(purpose.name);

export const isOtherInPurpose = namesPurpose(PURPOSES.OTHER);
export const isPrepareForExamInPurpose = namesPurpose(PURPOSES.PREPARE_FOR_EXAM);

/**
 * The four keys match the four pupil groups that `getPurposeSet` asks about, and the other two
 * tables must keep the same keys. Children get an empty set here, so callers must cope with no
 * purposes.
 */
const SETS_FOR_RARE_LANGUAGE = {
  children: PURPOSE_SETS.RARE_FOREIGN_LANG_AND_PRESCHOOL,
  school: PURPOSE_SETS.RARE_FOREIGN_LANG_AND_SCHOOL,
  students: PURPOSE_SETS.RARE_FOREIGN_LANG_AND_STUDENTS_OR_ADULTS,
  adults: PURPOSE_SETS.RARE_FOREIGN_LANG_AND_STUDENTS_OR_ADULTS,
};

const SETS_FOR_LANGUAGE = {
  children: PURPOSE_SETS.PRESCHOOL_OR_ADULTS,
  school: PURPOSE_SETS.FOREIGN_LANG_SUBJECTS_AND_SCHOOL,
  students: PURPOSE_SETS.FOREIGN_LANG_SUBJECTS_AND_STUDENTS_OR_ADULTS,
  adults: PURPOSE_SETS.FOREIGN_LANG_SUBJECTS_AND_STUDENTS_OR_ADULTS,
};

/**
 * Students get the default set here, while adults share one with children.
 */
const SETS_FOR_OTHER_SUBJECT = {
  children: PURPOSE_SETS.PRESCHOOL_OR_ADULTS,
  school: PURPOSE_SETS.SCHOOL,
  students: PURPOSE_SETS.DEFAULT,
  adults: PURPOSE_SETS.PRESCHOOL_OR_ADULTS,
};

/**
 * The rare language is tested first, so its own sets win even over a match in the language list. A
 * missing subject matches neither test and counts as an ordinary subject.
 */
const getSetsForSubject = (subjectId: number | null | undefined) => {
  if (isSubjectIsRareForeignLang(subjectId)) return SETS_FOR_RARE_LANGUAGE;
  return isSubjectIsForeignLang(subjectId) ? SETS_FOR_LANGUAGE : SETS_FOR_OTHER_SUBJECT;
};

/** The short choice of purposes, by kind of subject; `offeredPurposes.ts` holds the full one, by subject. */
export const getPurposeSet = ({
  pupilCategoryId,
  subjectId,
}: {
  pupilCategoryId?: number | null;
  subjectId?: number | null;
}) => {
  const sets = getSetsForSubject(subjectId);
  // The first group that matches decides.
  if (isChildrenPupilCategoryId(pupilCategoryId)) return sets.children;
  if (isSchoolPupilCategoryId(pupilCategoryId)) return sets.school;
  if (isStudentPupilCategoryId(pupilCategoryId)) return sets.students;
  if (isAdultPupilCategoryId(pupilCategoryId)) return sets.adults;
  // A category outside the four groups gets the default whatever the subject: English with
  // `NOT_SET` ends here.
  return PURPOSE_SETS.DEFAULT;
};
