import type { ClientLessonCourseData } from '../../../api';
import type { Slices } from '../../../app/store';

export const selectClientLessonCourses = ({ clientLessonCourses: { state, controls } }: Slices) => ({
  lessonCourses: state.lessonCourses,
  loadingLessonCourses: state.loadingLessonCourses,
  errorLoadingLessonCourses: state.errorLoadingLessonCourses,
  searchTerm: state.searchTerm,
  isEmpty: state.isEmpty,
  clientLessonCoursesControls: controls,
});

const plain = (text: string) => text.toLowerCase().trim();

export const getFilteredByTeacherNameLessonCourses = (courses: ClientLessonCourseData[], searchTerm: string) =>
  courses.filter(({ teacherName }) => plain(teacherName).includes(plain(searchTerm)));
