import { expect, it } from 'vitest';
import { calculateAverageClientReviewGrade, getClientEditableReviewValidity } from './grades';
import type { ClientEditableReview } from './state';

/** The grades in the order of the form. */
const written = (grades: number[], review = '', doNotValidateGoalAchievement = false) => {
  const [teacherCommunicationSkills = 0, teacherPunctuality = 0, teachingSkills = 0, goalAchievement = 0] = grades;
  const editableReview: ClientEditableReview = {
    teacherCommunicationSkills,
    teacherPunctuality,
    teachingSkills,
    goalAchievement,
    review,
  };
  return { editableReview, doNotValidateGoalAchievement };
};

it.each([
  [[5, 4, 4, 3], false, 4],
  [[5, 4, 4, 0], true, 13 / 3],
  [[5, 4, 4, 0], false, 0],
  [[5, 0, 4, 3], true, 0],
])('the average of %j, the goal left out: %s', (grades, leftOut, average) => {
  expect(calculateAverageClientReviewGrade(written(grades, '', leftOut))).toBe(average);
});

it.each([
  ['', 'Необходимо написать отзыв'],
  ['Все хорошо', 'Отзыв слишком короткий'],
  ['Всё хорошо!', ''],
  [' '.repeat(11), ''],
])('the validity of the text "%s"', (text, review) => {
  const validity = getClientEditableReviewValidity(written([5, 5, 5], text, true));
  expect(validity).toMatchObject({ review, invalid: !!review, goalAchievement: '' });
});
