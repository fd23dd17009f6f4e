export type { ListName } from './entries';
export { isItemInList } from './rules';
export {
  selectAddresses,
  selectArea,
  selectBaseInfo,
  selectCertificateEditor,
  selectCertificates,
  selectControls,
  selectEducationEditor,
  selectEducations,
  selectLessonConditions,
  selectLessonDuration,
  selectLessonFormat,
  selectStatusEditor,
  selectSubjectEditor,
  selectSubjects,
  selectTeacherAvatar,
  selectTeacherEdit,
  selectTeacherInformation,
  selectTeacherStatus,
  selectTeachingPlaceEditor,
  selectValidityMessage,
} from './selectors';
export { readGraduationDate } from './status';
export { useTeacherEdit } from './teacherEdit';
