import { type ClientEditableReviewValidity, type ClientReviewState, noMessages } from './state';

type Written = Pick<ClientReviewState, 'editableReview' | 'doNotValidateGoalAchievement'>;

/** 0 until all that has to be graded is. */
export const calculateAverageClientReviewGrade = ({ editableReview, doNotValidateGoalAchievement }: Written) => {
  const { teacherCommunicationSkills, teacherPunctuality, teachingSkills, goalAchievement } = editableReview;
  const grades = [teacherCommunicationSkills, teacherPunctuality, teachingSkills];
  if (!doNotValidateGoalAchievement) grades.push(goalAchievement);
  return grades.includes(0) ? 0 : grades.reduce((sum, grade) => sum + grade, 0) / grades.length;
};

const SHORTEST_REVIEW = 11;

const getReviewMessage = (review: string) => {
  if (!review) return 'Необходимо написать отзыв';
  return review.length < SHORTEST_REVIEW ? 'Отзыв слишком короткий' : '';
};

export const getClientEditableReviewValidity = ({
  editableReview,
  doNotValidateGoalAchievement,
}: Written): ClientEditableReviewValidity => {
  const { teacherCommunicationSkills, teacherPunctuality, teachingSkills, goalAchievement, review } = editableReview;
  const messages = {
    teacherCommunicationSkills: teacherCommunicationSkills ? '' : 'Необходимо оценить уровень знаний репетитора',
    teacherPunctuality: teacherPunctuality ? '' : 'Необходимо оценить пунктуальность и обязательность репетитора',
    teachingSkills: teachingSkills ? '' : 'Необходимо оценить методику занятий репетитора',
    goalAchievement:
      goalAchievement || doNotValidateGoalAchievement ? '' : 'Необходимо оценить достижение цели занятий',
    review: getReviewMessage(review),
  };
  return { ...noMessages, ...messages, invalid: Object.values(messages).some(Boolean) };
};
