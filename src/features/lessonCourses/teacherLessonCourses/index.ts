export { selectNewLessonCourse, selectPupilList } from './selectors';
export { useTeacherLessonCourses } from './teacherLessonCourses';
