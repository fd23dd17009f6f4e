export { usePupilProfile } from './pupilProfile';
export {
  selectContacts,
  selectDeactivateLessonCourse,
  selectEditUserContact,
  selectIncome,
  selectInformation,
  selectLessons,
  selectLessonsSwiper,
  selectPupilProfile,
  selectSuspendLessonCourse,
} from './selectors';
