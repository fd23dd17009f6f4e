export { getPupilName } from './courses';
export { selectNewLessonCourse, selectPupilList } from './selectors';
export { useTeacherLessonCourses } from './teacherLessonCourses';
