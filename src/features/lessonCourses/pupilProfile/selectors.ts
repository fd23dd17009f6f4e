import type { Slices } from '../../../app/store';
import { getPupilName } from '../teacherLessonCourses';

export const selectPupilProfile = ({ pupilProfile: { state, controls } }: Slices) => ({
  isLoaded: !!state.lessonCourse,
  pupilName: state.lessonCourse && getPupilName(state.lessonCourse),
  isMissing: state.isMissing,
  isOrderCourse: !!state.lessonCourse?.orderId,
  lessonCourseRequest: state.lessonCourseRequest,
  controls,
});

export const selectIncome = ({ pupilProfile: { state } }: Slices) => ({
  incomeThisMonth: state.lessonCourse?.stats.incomeThisMonth,
  totalIncome: state.lessonCourse?.stats.totalIncome,
});

export const selectLessons = ({ pupilProfile: { state, controls } }: Slices) => ({
  lessonCourse: state.lessonCourse,
  resuming: state.resuming,
  controls,
});

export const selectLessonsSwiper = ({ pupilProfile: { state, controls } }: Slices) => ({
  lessonCourseId: state.lessonCourse?.id,
  tinyLessons: state.tinyLessons,
  displayedLessons: state.displayedLessons,
  initialLessonIndex: state.initialLessonIndex,
  loadingError: state.loadingError,
  controls,
});

export const selectInformation = ({ pupilProfile: { state, controls, reviewRequestControls } }: Slices) => ({
  orderId: state.lessonCourse?.orderId,
  draftPupilName: state.draftPupilName,
  draftNotes: state.draftNotes,
  reviewIsRequested: state.reviewRequest.request,
  controls,
  reviewRequestControls,
});

export const selectContacts = ({ pupilProfile: { state } }: Slices) => state.lessonCourse?.contacts;

export const selectSuspendLessonCourse = ({ pupilProfile }: Slices) => ({
  ...pupilProfile.state.suspendLessonCourse,
  controls: pupilProfile.suspendLessonCourseControls,
});

export const selectDeactivateLessonCourse = ({ pupilProfile }: Slices) => ({
  ...pupilProfile.state.deactivateLessonCourse,
  hasCourse: !!pupilProfile.state.lessonCourse,
  controls: pupilProfile.deactivateLessonCourseControls,
});

export const selectEditUserContact = ({ pupilProfile }: Slices) => ({
  ...pupilProfile.state.editLessonCourseUserContact,
  controls: pupilProfile.lessonCourseUserContactControls,
});
