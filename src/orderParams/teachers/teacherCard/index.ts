export {
  getTeacherCardDataFromOrderRelatedTeacherFull,
  getTeacherCardDataFromTeacher,
  getTeacherCardDataFromTeacherShort,
  type TeacherCardData,
} from './card';
export { getTeacherCardDataTeachingPlaces, getTeacherCardDataTeachingSubject } from './parts';
export * from './texts';
