import { getUnpaidLessonsForTeacherMW, type Lesson, sendPaymentLinkMW } from '../../../api';
import { createLatest, onlyNewest } from '../../../app/latest';
import { createLoad } from '../../../app/load';
import { type SetState, type UseStore, useControls, useLocalStore } from '../../../app/store';
import { calcSumOfDateAndTime, toggleItemInMap } from '../../../app/utils';
import { tellFailedPress } from '../../../services';
import type { LessonSelection } from '../lessonSelection';

type LessonsPaymentState = {
  lessonCourseId: number;
  /** Where the text message goes. */
  phoneNumber: string;
  /** The form for the text message is open. */
  sendViaSms: boolean;
  createPaymentLinkRequest: boolean;
  createPaymentLinkSuccess: boolean;

  /** The unpaid ones of the pupil, the earliest first. */
  lessons: Lesson[];
  loadLessonsRequest: boolean;
  loadLessonsError: boolean;
  empty: boolean;

  /** What the link is for. */
  selectedLessons: LessonSelection<Lesson>;
  /** The same while it is being changed among all lessons. */
  draftSelectedLessons: LessonSelection<Lesson>;
};

export const initialState: LessonsPaymentState = {
  lessonCourseId: 0,
  phoneNumber: '',
  sendViaSms: false,
  createPaymentLinkRequest: false,
  createPaymentLinkSuccess: false,
  lessons: [],
  loadLessonsRequest: false,
  loadLessonsError: false,
  empty: false,
  selectedLessons: new Map(),
  draftSelectedLessons: new Map(),
};

const startOf = ({ date, timeFrom }: Lesson) => calcSumOfDateAndTime(date, timeFrom);

export const createLessonsPaymentControls = (
  getState: () => LessonsPaymentState,
  setState: SetState<LessonsPaymentState>,
) => {
  const sending = createLatest();
  const byNewest = onlyNewest();

  const getLessons = createLoad({
    call: () => getUnpaidLessonsForTeacherMW({ lessonCourseId: getState().lessonCourseId }),
    tell: (loadLessonsRequest, error) => setState({ loadLessonsRequest, loadLessonsError: !!error }),
    take: (found) => {
      const lessons = [...found].sort((one, other) => startOf(one) - startOf(other));
      setState({ lessons, empty: lessons.length === 0 });
    },
  });

  const reset = () => {
    getLessons.cancel();
    sending.cancel();
    setState(initialState);
  };

  const copySelection = () => setState({ draftSelectedLessons: getState().selectedLessons });

  return {
    /** The result forgets everything. */
    initialize: (phoneNumber: string, lessons: Lesson[], lessonCourseId: number) => {
      reset();
      setState({ phoneNumber, lessonCourseId, selectedLessons: new Map(lessons.map((lesson) => [lesson.id, lesson])) });
      return byNewest(reset);
    },

    toggleSendViaSms: () => setState({ sendViaSms: !getState().sendViaSms }),
    setPhoneNumber: (phoneNumber: string) => setState({ phoneNumber }),
    toggleLesson: (lesson: Lesson) =>
      setState({ selectedLessons: toggleItemInMap(getState().selectedLessons, lesson) }),

    getLessons,

    initializeUnpaidLessonsList: copySelection,
    toggleDraftLesson: (lesson: Lesson) =>
      setState({ draftSelectedLessons: toggleItemInMap(getState().draftSelectedLessons, lesson) }),
    applySelectedLessons: () => setState({ selectedLessons: getState().draftSelectedLessons }),
    discardSelectedLessons: copySelection,

    sendPaymentLinkViaSms: async () => {
      const { selectedLessons, phoneNumber, createPaymentLinkRequest } = getState();
      if (createPaymentLinkRequest) return;
      const isCurrent = sending.start();
      setState({ createPaymentLinkRequest: true });
      try {
        await sendPaymentLinkMW({ lessonIds: [...selectedLessons.keys()], phoneNumber });
        if (isCurrent()) setState({ createPaymentLinkRequest: false, createPaymentLinkSuccess: true });
      } catch (error) {
        if (isCurrent()) setState({ createPaymentLinkRequest: false });
        tellFailedPress(error);
      }
    },
  };
};

/** A link by which a pupil pays for chosen lessons, and how it reaches him. */
export const useLessonsPayment = (useStore: UseStore = useLocalStore) => {
  const [getState, setState] = useStore(initialState);
  const controls = useControls(() => createLessonsPaymentControls(getState, setState));
  return { state: getState(), controls };
};

declare module '../../../app/store' {
  interface Slices {
    lessonsPayment: ReturnType<typeof useLessonsPayment>;
  }
}
