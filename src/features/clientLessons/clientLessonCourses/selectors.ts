import type { ClientLessonCourseData } from '../../../api';
import { nameMatches } from '../../../app/names';
import type { Slices } from '../../../app/store';

export const selectClientLessonCourses = ({ clientLessonCourses: { state, controls } }: Slices) => ({
  lessonCourses: state.lessonCourses,
  loadingLessonCourses: state.loadingLessonCourses,
  errorLoadingLessonCourses: state.errorLoadingLessonCourses,
  searchTerm: state.searchTerm,
  isEmpty: state.isEmpty,
  clientLessonCoursesControls: controls,
});

export const getFilteredByTeacherNameLessonCourses = (courses: ClientLessonCourseData[], searchTerm: string) =>
  courses.filter(({ teacherName }) => nameMatches(teacherName, searchTerm));
