import type { Slices } from '../../../app/store';

export const selectClientReview = ({ clientReview: { state, controls } }: Slices) => ({
  editableReview: state.editableReview,
  loadingCreateReview: state.loadingCreateReview,
  lessonCourse: state.lessonCourse,
  errorLoadingLessonCourse: state.errorLoadingLessonCourse,
  lessonCourseReview: state.lessonCourseReview,
  reviewSent: state.reviewSent,
  doNotValidateGoalAchievement: state.doNotValidateGoalAchievement,
  clientReviewControls: controls,
});

export const selectTeacherCommunicationSkills = ({ clientReview: { state, controls } }: Slices) => ({
  teacherCommunicationSkills: state.editableReview.teacherCommunicationSkills,
  teacherCommunicationSkillsInvalidMessage: state.editableReviewValidity.teacherCommunicationSkills,
  setTeacherCommunicationSkills: controls.setTeacherCommunicationSkills,
});

export const selectTeacherPunctuality = ({ clientReview: { state, controls } }: Slices) => ({
  teacherPunctuality: state.editableReview.teacherPunctuality,
  teacherPunctualityInvalidMessage: state.editableReviewValidity.teacherPunctuality,
  setTeacherPunctuality: controls.setTeacherPunctuality,
});

export const selectTeacherSkills = ({ clientReview: { state, controls } }: Slices) => ({
  teachingSkills: state.editableReview.teachingSkills,
  teachingSkillsInvalidMessage: state.editableReviewValidity.teachingSkills,
  setTeacherSkills: controls.setTeachingSkills,
});

export const selectGoalAchievement = ({ clientReview: { state, controls } }: Slices) => ({
  goalAchievement: state.editableReview.goalAchievement,
  goalAchievementInvalidMessage: state.editableReviewValidity.goalAchievement,
  doNotValidateGoalAchievement: state.doNotValidateGoalAchievement,
  setGoalAchievement: controls.setGoalAchievement,
  toggleDoNotValidateGoalAchievement: controls.toggleDoNotValidateGoalAchievement,
});

export const selectReview = ({ clientReview: { state, controls } }: Slices) => ({
  review: state.editableReview.review,
  reviewInvalidMessage: state.editableReviewValidity.review,
  controls,
});
