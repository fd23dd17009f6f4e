import type { LessonCourse, NewLessonCourse, TaughtSubject } from '../../../api';

export type NewLessonCourseValidity = { invalid: boolean; firstName: string; phoneNumber: string; subjectId: string };

export type TeacherLessonCoursesState = {
  /** Which list is held: the active courses or the finished ones. */
  isActive: boolean;
  loading: boolean;
  error: boolean;
  allLessonCourses: LessonCourse[];
  /** Those that fit the search. */
  lessonCourses: LessonCourse[];
  searchTerm: string;
  /** Loaded, and there is none. */
  isEmpty: boolean;

  /* The form of a new pupil */
  newLessonCourse: NewLessonCourse;
  newLessonCourseValidity: NewLessonCourseValidity;
  loadingCreateNewLessonCourse: boolean;
  errorLoadingCreateNewLessonCourse: boolean;
  teachingSubjects: TaughtSubject[];
  loadingTeachingSubjects: boolean;
  errorLoadingTeachingSubjects: boolean;
};

export const teacherLessonCoursesInitialState: TeacherLessonCoursesState = {
  isActive: false,
  loading: false,
  error: false,
  allLessonCourses: [],
  lessonCourses: [],
  searchTerm: '',
  isEmpty: false,
  newLessonCourse: { firstName: '', lastName: '', phoneNumber: '', subjectId: 0 },
  newLessonCourseValidity: { invalid: false, firstName: '', phoneNumber: '', subjectId: '' },
  loadingCreateNewLessonCourse: false,
  errorLoadingCreateNewLessonCourse: false,
  teachingSubjects: [],
  loadingTeachingSubjects: false,
  errorLoadingTeachingSubjects: false,
};
