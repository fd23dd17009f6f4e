import { getLessonCoursesForTeacherMW, type LessonCourse } from '../../../api';
import { TeacherLessonCoursesEvents, useEvent } from '../../../app/events';
import { onlyNewest } from '../../../app/latest';
import { createLoad } from '../../../app/load';
import { type SetState, type UseStore, useControls, useLocalStore } from '../../../app/store';
import { getFilteredTeacherLessonCourses, sortTeacherLessonCourses } from './courses';
import { createNewLessonCourseControls } from './newLessonCourse';
import { type TeacherLessonCoursesState, teacherLessonCoursesInitialState } from './state';

export const createTeacherLessonCoursesControls = (
  getState: () => TeacherLessonCoursesState,
  setState: SetState<TeacherLessonCoursesState>,
) => {
  const byNewest = onlyNewest();
  let isLoaded = false;

  const show = (allLessonCourses: LessonCourse[]) =>
    setState({
      allLessonCourses,
      lessonCourses: getFilteredTeacherLessonCourses(allLessonCourses, getState().searchTerm),
      isEmpty: allLessonCourses.length === 0,
    });

  /** Other places load the same list for themselves, so that none cancels the request of another. */
  const loadCourses = createLoad({
    call: getLessonCoursesForTeacherMW,
    tell: (loading, error) => setState({ loading, error: !!error }),
    take: (courses) => {
      isLoaded = true;
      show(sortTeacherLessonCourses(courses));
    },
    renewed: true,
  });
  const load = (isActive: boolean) => {
    setState({ isActive });
    return loadCourses({ isActive });
  };

  /** What is on its way was asked for before the change, and would undo it. */
  const loadAgainIfLoading = () => {
    if (getState().loading) load(getState().isActive);
  };

  const reset = () => {
    loadCourses.cancel();
    isLoaded = false;
    setState(teacherLessonCoursesInitialState);
  };

  /** A list that was opened since the press may have it already. */
  const showCreated = (course: LessonCourse) => {
    const { isActive, allLessonCourses } = getState();
    if (course.isActive === isActive) show([course, ...allLessonCourses.filter(({ id }) => id !== course.id)]);
    loadAgainIfLoading();
  };

  return {
    ...createNewLessonCourseControls(getState, setState, showCreated),

    /** Loads the active courses or the finished ones; the returned clean-up forgets them. */
    initializeList: ({ isActive }: { isActive: boolean }) => {
      load(isActive);
      return byNewest(reset);
    },
    reloadLessonCourses: () => load(getState().isActive),
    reset,

    setSearchTerm: (searchTerm: string) =>
      setState({
        searchTerm,
        lessonCourses: getFilteredTeacherLessonCourses(getState().allLessonCourses, searchTerm),
      }),

    /** A newer record of a course, in its place. */
    updateLessonCourse: (course: LessonCourse) => {
      const { allLessonCourses } = getState();
      if (allLessonCourses.some(({ id }) => id === course.id))
        show(allLessonCourses.map((one) => (one.id === course.id ? course : one)));
      loadAgainIfLoading();
    },

    /** A course that was finished or taken up again goes from one list to the other. */
    toggleIsActive: (course: LessonCourse) => {
      const { isActive, allLessonCourses } = getState();
      const others = allLessonCourses.filter(({ id }) => id !== course.id);
      if (isLoaded) show(course.isActive === isActive ? sortTeacherLessonCourses([...others, course]) : others);
      loadAgainIfLoading();
    },
  };
};

/** The pupils of the teacher, each a course of lessons, and the form of a new one. */
export const useTeacherLessonCourses = (useStore: UseStore = useLocalStore) => {
  const [getState, setState] = useStore(teacherLessonCoursesInitialState);
  const controls = useControls(() => createTeacherLessonCoursesControls(getState, setState));

  useEvent(TeacherLessonCoursesEvents.CHANGE_LESSON_COURSE, controls.updateLessonCourse);
  useEvent(TeacherLessonCoursesEvents.SUSPEND_LESSON_COURSE, controls.updateLessonCourse);
  useEvent(TeacherLessonCoursesEvents.UNSUSPEND_LESSON_COURSE, controls.updateLessonCourse);
  useEvent(TeacherLessonCoursesEvents.SAVE_LESSON_COURSE_USER_CONTACT, controls.updateLessonCourse);
  useEvent(TeacherLessonCoursesEvents.DELETE_LESSON_COURSE_USER_CONTACT, controls.updateLessonCourse);
  useEvent(TeacherLessonCoursesEvents.DEACTIVATE_LESSON_COURSE, controls.toggleIsActive);
  useEvent(TeacherLessonCoursesEvents.ACTIVATE_LESSON_COURSE, controls.toggleIsActive);

  return { state: getState(), controls };
};

declare module '../../../app/store' {
  interface Slices {
    teacherLessonCourses: ReturnType<typeof useTeacherLessonCourses>;
  }
}

declare module '../../../app/events/events' {
  interface Carried {
    [TeacherLessonCoursesEvents.CHANGE_LESSON_COURSE]: LessonCourse;
    [TeacherLessonCoursesEvents.DEACTIVATE_LESSON_COURSE]: LessonCourse;
    [TeacherLessonCoursesEvents.ACTIVATE_LESSON_COURSE]: LessonCourse;
    [TeacherLessonCoursesEvents.SUSPEND_LESSON_COURSE]: LessonCourse;
    [TeacherLessonCoursesEvents.UNSUSPEND_LESSON_COURSE]: LessonCourse;
    [TeacherLessonCoursesEvents.CREATE_LESSON_COURSE]: LessonCourse;
    [TeacherLessonCoursesEvents.DELETE_LESSON_COURSE_USER_CONTACT]: LessonCourse;
    [TeacherLessonCoursesEvents.SAVE_LESSON_COURSE_USER_CONTACT]: LessonCourse;
  }
}
