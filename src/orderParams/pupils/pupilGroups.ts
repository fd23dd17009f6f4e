/*
 * Maps a pupil category id to the group that decides what is offered, by asking the category tests
 * one after another.
 */
import {
  isAdultPupilCategoryId,
  isChildrenPupilCategoryId,
  isHighSchoolPupilCategoryId,
  isPrimarySchoolPupilCategoryId,
  isStudentPupilCategoryId,
} from './pupilCategories';

/** The groups by which purposes, additions and divisions are offered. */
export type PupilGroup = 'children' | 'primarySchool' | 'highSchool' | 'studentsAndAdults';

/**
 * The tests do not overlap, so their order does not affect the result.
 */
export const getPupilGroup = (pupilCategoryId: number | null | undefined): PupilGroup | null => {
  if (isChildrenPupilCategoryId(pupilCategoryId)) return 'children';
  if (isPrimarySchoolPupilCategoryId(pupilCategoryId)) return 'primarySchool';
  if (isHighSchoolPupilCategoryId(pupilCategoryId)) return 'highSchool';
  if (isStudentPupilCategoryId(pupilCategoryId) || isAdultPupilCategoryId(pupilCategoryId)) return 'studentsAndAdults';
  // Reached for a missing id and for one outside the groups. The purposes code reads this null as
  // "ungrouped".
  return null;
};
