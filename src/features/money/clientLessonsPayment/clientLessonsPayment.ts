import type { ClientLesson } from '../../../api';
import { getUnpaidLessonsForClientMW } from '../../../api';
import { onlyNewest } from '../../../app/latest';
import { createLoad } from '../../../app/load';
import { type SetState, type UseStore, useControls, useLocalStore } from '../../../app/store';
import { toggleItemInMap } from '../../../app/utils';
import { quietly } from '../../../services';
import { type LessonSelection, withoutPaid } from '../lessonSelection';

type ClientLessonsPaymentState = {
  loadingUnpaidLessons: boolean;
  /** While set, nothing is loaded until the retry. */
  errorLoadingUnpaidLessons?: unknown;
  /** Of the course whose lesson is being paid for. */
  unpaidLessons: ClientLesson[];
  unpaidLessonsEmpty: boolean;
  selectedUnpaidLessonsMap: LessonSelection<ClientLesson>;
  /** The choice as it is being changed. */
  draftOfSelectedUnpaidLessonsMap: LessonSelection<ClientLesson>;
};

export const initialState: ClientLessonsPaymentState = {
  loadingUnpaidLessons: false,
  errorLoadingUnpaidLessons: undefined,
  unpaidLessons: [],
  unpaidLessonsEmpty: false,
  selectedUnpaidLessonsMap: new Map(),
  draftOfSelectedUnpaidLessonsMap: new Map(),
};

export const createClientLessonsPaymentControls = (
  getState: () => ClientLessonsPaymentState,
  setState: SetState<ClientLessonsPaymentState>,
) => {
  const byNewest = onlyNewest();

  const loadUnpaidLessons = createLoad({
    call: (lessonCourseId: number) => getUnpaidLessonsForClientMW({ lessonCourseId }, { abortUnfinished: true }),
    tell: (loadingUnpaidLessons, errorLoadingUnpaidLessons) =>
      setState({ loadingUnpaidLessons, errorLoadingUnpaidLessons }),
    take: (unpaidLessons) => {
      const { selectedUnpaidLessonsMap: selected, draftOfSelectedUnpaidLessonsMap: draft } = getState();
      setState({
        unpaidLessons,
        unpaidLessonsEmpty: !unpaidLessons.length,
        selectedUnpaidLessonsMap: withoutPaid(selected, unpaidLessons),
        draftOfSelectedUnpaidLessonsMap: withoutPaid(draft, unpaidLessons),
      });
    },
    renewed: true,
  });

  const reset = () => {
    loadUnpaidLessons.cancel();
    setState(initialState);
  };

  const copySelection = () => setState({ draftOfSelectedUnpaidLessonsMap: getState().selectedUnpaidLessonsMap });

  return {
    /** Begins with one lesson; the returned clean-up forgets the payment. */
    initialize: (lesson: ClientLesson) => {
      setState({ selectedUnpaidLessonsMap: new Map([[lesson.id, lesson]]) });
      // A page that Forward brings back was given the lesson as it was before it was paid.
      const { lessonCourseId } = lesson;
      if (lessonCourseId) quietly(() => loadUnpaidLessons(lessonCourseId));
      return byNewest(reset);
    },
    reset,

    getUnpaidLessons: async (lessonCourseId: number) => {
      if (!getState().errorLoadingUnpaidLessons) await loadUnpaidLessons(lessonCourseId);
    },
    retryGetUnpaidLessons: loadUnpaidLessons,

    toggleLessonInSelectedUnpaidLessonsMap: (lesson: ClientLesson) =>
      setState({ selectedUnpaidLessonsMap: toggleItemInMap(getState().selectedUnpaidLessonsMap, lesson) }),

    initializeDraftOfSelectedUnpaidLessonsMap: copySelection,
    resetDraftOfSelectedUnpaidLessonsMap: copySelection,
    toggleLessonInDraftOfSelectedUnpaidLessonsMap: (lesson: ClientLesson) =>
      setState({
        draftOfSelectedUnpaidLessonsMap: toggleItemInMap(getState().draftOfSelectedUnpaidLessonsMap, lesson),
      }),
    applyDraftOfSelectedUnpaidLessonsMap: () =>
      setState({ selectedUnpaidLessonsMap: getState().draftOfSelectedUnpaidLessonsMap }),
  };
};

/** The lessons that a client is about to pay for. */
export const useClientLessonsPayment = (useStore: UseStore = useLocalStore) => {
  const [getState, setState] = useStore(initialState);
  const controls = useControls(() => createClientLessonsPaymentControls(getState, setState));
  return { state: getState(), controls };
};

declare module '../../../app/store' {
  interface Slices {
    clientLessonsPayment: ReturnType<typeof useClientLessonsPayment>;
  }
}
