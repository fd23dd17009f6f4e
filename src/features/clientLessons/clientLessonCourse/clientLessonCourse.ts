import { type ClientLessonCourseData, getClientLessonCourseMW } from '../../../api';
import { type SetState, type UseStore, useControls, useLocalStore } from '../../../app/store';
import { createLatchedLoad } from '../latchedLoad';

type ClientLessonCourseState = {
  /** Something has been loaded, or tried to be. */
  initialized: boolean;
  loading: boolean;
  error?: unknown;
  lessonCourse?: ClientLessonCourseData;
};

const initialState: ClientLessonCourseState = {
  initialized: false,
  loading: false,
  error: undefined,
  lessonCourse: undefined,
};

const createControls = (getState: () => ClientLessonCourseState, setState: SetState<ClientLessonCourseState>) => {
  const { load, retry, cancel } = createLatchedLoad({
    hasFailed: () => !!getState().error,
    tell: (loading, error) => setState({ initialized: true, loading, error }),
    call: (order: { orderId: number }) => getClientLessonCourseMW(order, { abortUnfinished: true }),
    take: (lessonCourse) => setState({ lessonCourse }),
  });
  return {
    loadLessonCourse: load,
    retryLoadLessonCourse: retry,
    reset: () => {
      cancel();
      setState(initialState);
    },
  };
};

/** The course that came from one of the client's orders. */
export const useClientLessonCourse = (useStore: UseStore = useLocalStore) => {
  const [getState, setState] = useStore(initialState);
  const controls = useControls(() => createControls(getState, setState));
  return { state: getState(), controls };
};

declare module '../../../app/store' {
  interface Slices {
    clientLessonCourse: ReturnType<typeof useClientLessonCourse>;
  }
}
