export { useClientReview } from './clientReview';
export { calculateAverageClientReviewGrade, getClientEditableReviewValidity } from './grades';
export {
  selectClientReview,
  selectGoalAchievement,
  selectReview,
  selectTeacherCommunicationSkills,
  selectTeacherPunctuality,
  selectTeacherSkills,
} from './selectors';
