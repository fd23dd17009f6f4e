import { type ClientLessonCourseData, getClientLessonCourseMW } from '../../../api';
import { createLoad } from '../../../app/load';
import { type SetState, type UseStore, useControls, useLocalStore } from '../../../app/store';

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
  const load = createLoad({
    call: (order: { orderId: number }) => getClientLessonCourseMW(order, { abortUnfinished: true }),
    tell: (loading, error) => setState({ initialized: true, loading, error }),
    take: (lessonCourse) => setState({ lessonCourse }),
    renewed: true,
  });
  return {
    /** After a failure only the retry loads. */
    loadLessonCourse: async (order: { orderId: number }) => {
      if (!getState().error) await load(order);
    },
    retryLoadLessonCourse: load,
    reset: () => {
      load.cancel();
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
