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
export { useTeacherEdit } from './teacherEdit';
