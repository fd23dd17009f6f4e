import { type ClientLessonCourseData, getLessonCoursesForClientMW } from '../../../api';
import { AppEvents, emit } from '../../../app/events';
import { createLatest } from '../../../app/latest';
import { createLoad } from '../../../app/load';
import { type SetState, type UseStore, useControls, useLocalStore } from '../../../app/store';

type ClientLessonCoursesState = {
  loadingLessonCourse: boolean;
  errorLoadingLessonCourse?: unknown;
  loadingLessonCourses: boolean;
  errorLoadingLessonCourses?: unknown;
  lessonCourses: ClientLessonCourseData[];
  /** A part of a teacher's name. */
  searchTerm: string;
  isEmpty: boolean;
};

export const USE_CLIENT_LESSON_COURSES_INITIAL_STATE: ClientLessonCoursesState = {
  loadingLessonCourse: false,
  errorLoadingLessonCourse: undefined,
  loadingLessonCourses: false,
  errorLoadingLessonCourses: undefined,
  lessonCourses: [],
  searchTerm: '',
  isEmpty: false,
};

type Courses = readonly ClientLessonCourseData[];

const replace = (courses: Courses, changed?: ClientLessonCourseData) =>
  courses.map((course) => (changed?.id === course.id ? changed : course));

export const createClientLessonCoursesControls = (
  getState: () => ClientLessonCoursesState,
  setState: SetState<ClientLessonCoursesState>,
) => {
  /** Of the whole list; nothing while it isn't there. */
  const getCourseIds = () => {
    const { lessonCourses, isEmpty } = getState();
    return lessonCourses.length || isEmpty ? lessonCourses.map(({ id }) => id) : undefined;
  };

  const loadAll = createLoad({
    call: () => getLessonCoursesForClientMW([], { abortUnfinished: true }),
    tell: (loading, errorLoadingLessonCourses) => {
      // A list that is there stays in sight while it is read anew.
      const isAwaited = !getCourseIds() || !!getState().errorLoadingLessonCourses;
      setState({ loadingLessonCourses: loading && isAwaited, errorLoadingLessonCourses });
    },
    take: (lessonCourses) => setState({ lessonCourses, isEmpty: lessonCourses.length === 0 }),
    renewed: true,
  });

  const visits = createLatest();
  let isOpen = visits.start();

  const loadOne = async (id: number, join: (before: Courses, loaded: Courses) => ClientLessonCourseData[]) => {
    const isStillOpen = isOpen;
    setState({ loadingLessonCourse: true, errorLoadingLessonCourse: undefined });
    try {
      const loaded = await getLessonCoursesForClientMW([id]);
      if (isStillOpen())
        setState({ loadingLessonCourse: false, lessonCourses: join(getState().lessonCourses, loaded) });
    } catch (error) {
      if (isStillOpen()) setState({ loadingLessonCourse: false, errorLoadingLessonCourse: error });
      emit(AppEvents.LOG_ERROR, error);
    }
  };

  const loadLessonCourse = async (id: number) => {
    if (!getState().errorLoadingLessonCourse) await loadOne(id, (before, loaded) => [...loaded, ...before]);
  };

  return {
    /** After a failure only the retry loads. */
    loadLessonCourses: async () => {
      if (!getState().errorLoadingLessonCourses) await loadAll();
    },
    retryLoadLessonCourses: loadAll,
    setSearchTerm: (searchTerm: string) => setState({ searchTerm }),

    getCourseIds,

    /** Puts a course that the list doesn't have before the others. */
    loadLessonCourse,
    retryLoadLessonCourse: (id: number) => {
      setState({ errorLoadingLessonCourse: undefined });
      return loadLessonCourse(id);
    },
    /** Reads a course of the list anew. */
    updateLessonCourse: (id: number) => loadOne(id, (before, [changed]) => replace(before, changed)),

    reset: () => {
      loadAll.cancel();
      isOpen = visits.start();
      setState(USE_CLIENT_LESSON_COURSES_INITIAL_STATE);
    },
  };
};

/** The client's courses, one with each teacher he studies with. */
export const useClientLessonCourses = (useStore: UseStore = useLocalStore) => {
  const [getState, setState] = useStore(USE_CLIENT_LESSON_COURSES_INITIAL_STATE);
  const controls = useControls(() => createClientLessonCoursesControls(getState, setState));
  return { state: getState(), controls };
};

declare module '../../../app/store' {
  interface Slices {
    clientLessonCourses: ReturnType<typeof useClientLessonCourses>;
  }
}
