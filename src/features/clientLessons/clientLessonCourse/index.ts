export { useClientLessonCourse } from './clientLessonCourse';
