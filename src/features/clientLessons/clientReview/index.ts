export { useClientReview } from './clientReview';
export { calculateAverageClientReviewGrade } from './grades';
export {
  selectClientReview,
  selectGoalAchievement,
  selectReview,
  selectTeacherCommunicationSkills,
  selectTeacherPunctuality,
  selectTeacherSkills,
} from './selectors';
