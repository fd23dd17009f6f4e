import { getTeacherFullMW, type TeacherFull } from '../../../api';
import { AppEvents, emit } from '../../../app/events';
import { createLatest, onlyNewest } from '../../../app/latest';
import { type SetState, type UseStore, useControls, useLocalStore } from '../../../app/store';
import { isMissingRecord } from '../../../services';

type FullTeacherState = {
  /** A screen has started the slice and has not closed yet. */
  initialized: boolean;
  loading: boolean;
  error: boolean;
  teacher?: TeacherFull;
  /** The server answered, but knows no such teacher. */
  teacherUnavailable: boolean;
};

export const initialState: FullTeacherState = {
  initialized: false,
  loading: true,
  error: false,
  teacher: undefined,
  teacherUnavailable: false,
};

type Wanted = {
  teacherId: number;
  /** With it the record also tells the teacher's relation to that order. */
  orderId?: number;
};

export const createFullTeacherControls = (setState: SetState<FullTeacherState>) => {
  const work = createLatest();
  const byNewest = onlyNewest();

  const reset = () => {
    work.cancel();
    setState(initialState);
  };

  const load = async ({ teacherId, orderId }: Wanted) => {
    const isCurrent = work.start();
    setState({ ...initialState, initialized: true });
    try {
      const teacher = await getTeacherFullMW({ id: teacherId, orderId });
      if (isCurrent()) setState({ loading: false, teacher: teacher ?? undefined, teacherUnavailable: !teacher });
    } catch (error) {
      emit(AppEvents.LOG_ERROR, error);
      const teacherUnavailable = isMissingRecord(error);
      if (isCurrent()) setState({ loading: false, error: !teacherUnavailable, teacherUnavailable });
    }
  };

  return {
    reset,
    /** Loads a teacher's profile; the returned clean-up forgets it. */
    initialize: (wanted: Wanted) => {
      load(wanted);
      return byNewest(reset);
    },
    reload: load,
  };
};

/** The profile that a plain link opens. */
export const useFullTeacher = (useStore: UseStore = useLocalStore) => {
  const [getState, setState] = useStore(initialState);
  const controls = useControls(() => createFullTeacherControls(setState));
  return { state: getState(), controls };
};

declare module '../../../app/store' {
  interface Slices {
    fullTeacher: ReturnType<typeof useFullTeacher>;
  }
}
