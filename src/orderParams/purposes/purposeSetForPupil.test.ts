/*
 * Checks the choice of a purpose set by subject and pupil category, then the search for purpose
 * names in free text. The first table covers rare, ordinary and non-language subjects, and a
 * category that is not set.
 */
import { expect, it } from 'vitest';
import { PupilCategoryId } from '../../enums';
import { PURPOSE_SETS, SUBJECTS_IDS } from '../constants';
import { getPurposeSet, isOtherInPurpose, isPrepareForExamInPurpose } from './purposeSetForPupil';

const { RARE_FOREIGN_LANG, ENGLISH, PHYSICS } = SUBJECTS_IDS;
const { NOT_SET, CHILDREN_6_7, SCHOOL_STUDENT_1, STUDENTS, ADULTS } = PupilCategoryId;

it.each([
  { subjectId: RARE_FOREIGN_LANG, pupilCategoryId: CHILDREN_6_7, set: PURPOSE_SETS.RARE_FOREIGN_LANG_AND_PRESCHOOL },
  { subjectId: RARE_FOREIGN_LANG, pupilCategoryId: SCHOOL_STUDENT_1, set: PURPOSE_SETS.RARE_FOREIGN_LANG_AND_SCHOOL },
  { subjectId: ENGLISH, pupilCategoryId: CHILDREN_6_7, set: PURPOSE_SETS.PRESCHOOL_OR_ADULTS },
  { subjectId: ENGLISH, pupilCategoryId: ADULTS, set: PURPOSE_SETS.FOREIGN_LANG_SUBJECTS_AND_STUDENTS_OR_ADULTS },
  { subjectId: ENGLISH, pupilCategoryId: NOT_SET, set: PURPOSE_SETS.DEFAULT },
  { subjectId: PHYSICS, pupilCategoryId: SCHOOL_STUDENT_1, set: PURPOSE_SETS.SCHOOL },
  { subjectId: PHYSICS, pupilCategoryId: STUDENTS, set: PURPOSE_SETS.DEFAULT },
  { subjectId: PHYSICS, pupilCategoryId: ADULTS, set: PURPOSE_SETS.PRESCHOOL_OR_ADULTS },
])('subject $subjectId for pupils of category $pupilCategoryId', ({ subjectId, pupilCategoryId, set }) => {
  // Identity is compared, not content: the result must be the very array held in `PURPOSE_SETS`,
  // so an equal copy would fail.
  expect(getPurposeSet({ subjectId, pupilCategoryId })).toBe(set);
});

it('finds purposes by their names in the text of an order', () => {
  // The search is case-sensitive, so a capital letter already prevents a match, and null is
  // answered with false.
  expect(['для работы, другое', 'Другое', '', null].map(isOtherInPurpose)).toEqual([true, false, false, false]);
  // The second text shares only its beginning with the exam purpose; the whole name has to occur.
  expect(['подготовить к экзамену', 'подготовить к ЕГЭ или ОГЭ'].map(isPrepareForExamInPurpose)).toEqual([true, false]);
});
