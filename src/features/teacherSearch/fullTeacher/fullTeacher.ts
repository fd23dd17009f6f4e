import { getTeacherFullMW, type TeacherFull } from '../../../api';
import { onlyNewest } from '../../../app/latest';
import { createLoad } from '../../../app/load';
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
  const byNewest = onlyNewest();

  const load = createLoad({
    call: ({ teacherId, orderId }: Wanted) => getTeacherFullMW({ id: teacherId, orderId }),
    tell: (loading, error) => {
      if (loading) setState({ ...initialState, initialized: true });
      else if (isMissingRecord(error)) setState({ loading, teacherUnavailable: true });
      else setState({ loading, error: !!error });
    },
    take: (teacher) => setState({ teacher: teacher ?? undefined, teacherUnavailable: !teacher }),
    renewed: true,
  });

  const reset = () => {
    load.cancel();
    setState(initialState);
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
