export { useClientLessonCourses } from './clientLessonCourses';
export { getFilteredByTeacherNameLessonCourses, selectClientLessonCourses } from './selectors';
