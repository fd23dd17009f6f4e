// A teacher's card, made from any of the records that the server sends.

export {
  getTeacherCardDataFromOrderRelatedTeacherFull,
  getTeacherCardDataFromTeacher,
  getTeacherCardDataFromTeacherShort,
  type TeacherCardData,
} from './card';
export { getTeacherCardDataTeachingPlaces, getTeacherCardDataTeachingSubject } from './parts';
export * from './texts';
