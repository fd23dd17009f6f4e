import type { Slices } from '../../../app/store';

export const selectPupilList = ({ teacherLessonCourses: { state, controls } }: Slices) => ({
  lessonCourses: state.lessonCourses,
  loading: state.loading,
  error: state.error,
  isEmpty: state.isEmpty,
  hasFoundNothing: state.allLessonCourses.length > 0 && state.lessonCourses.length === 0,
  searchTerm: state.searchTerm,
  controls,
});

export const selectNewLessonCourse = ({ teacherLessonCourses: { state, controls } }: Slices) => ({
  newLessonCourse: state.newLessonCourse,
  newLessonCourseValidity: state.newLessonCourseValidity,
  loadingCreateNewLessonCourse: state.loadingCreateNewLessonCourse,
  teachingSubjects: state.teachingSubjects,
  loadingTeachingSubjects: state.loadingTeachingSubjects,
  errorLoadingTeachingSubjects: state.errorLoadingTeachingSubjects,
  controls,
});
