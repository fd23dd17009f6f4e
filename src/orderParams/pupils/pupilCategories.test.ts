/*
 * Runs every group test over the same ids and expects exactly the listed ones.
 */
import { expect, it } from 'vitest';
import {
  isAdultPupilCategoryId,
  isChildrenPupilCategoryId,
  isHighSchoolPupilCategoryId,
  isOverEighthGradeSchoolPupilCategoryId,
  isPrimarySchoolPupilCategoryId,
  isSchoolPupilCategoryId,
  isStudentPupilCategoryId,
} from './pupilCategories';

/**
 * Null, undefined and the ids 0 to 19. The ids 0, 13, 18 and 19 belong to no group below, so the
 * tests must also turn away numbers between and beyond the groups.
 */
const ids = [null, undefined, ...Array.from({ length: 20 }, (_, id) => id)];

it.each([
  { isInGroup: isChildrenPupilCategoryId, group: [1, 16, 17] },
  { isInGroup: isSchoolPupilCategoryId, group: [2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12] },
  { isInGroup: isPrimarySchoolPupilCategoryId, group: [2, 3, 4, 5] },
  { isInGroup: isHighSchoolPupilCategoryId, group: [6, 7, 8, 9, 10, 11, 12] },
  { isInGroup: isOverEighthGradeSchoolPupilCategoryId, group: [10, 11, 12] },
  { isInGroup: isStudentPupilCategoryId, group: [14] },
  { isInGroup: isAdultPupilCategoryId, group: [15] },
])('the categories $group are one group', ({ isInGroup, group }) => {
  expect(ids.filter(isInGroup)).toEqual(group);
});
