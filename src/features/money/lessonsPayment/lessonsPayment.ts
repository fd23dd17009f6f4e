import { getUnpaidLessonsForTeacherMW, type Lesson, sendPaymentLinkMW } from '../../../api';
import { createLoad } from '../../../app/load';
import { type SetState, type UseStore, useControls, useLocalStore } from '../../../app/store';
import { calcSumOfDateAndTime, toggleItemInMap } from '../../../app/utils';
import { quietly } from '../../../services';
import { createFormWork } from '../../formWork';
import { type LessonSelection, withoutPaid } from '../lessonSelection';

type LessonsPaymentState = {
  lessonCourseId: number;
  /** Where the text message goes. */
  phoneNumber: string;
  phoneInvalidMessage: string;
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
  phoneInvalidMessage: '',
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
  const getLessons = createLoad({
    call: () => getUnpaidLessonsForTeacherMW({ lessonCourseId: getState().lessonCourseId }),
    tell: (loadLessonsRequest, error) => setState({ loadLessonsRequest, loadLessonsError: !!error }),
    take: (found) => {
      const lessons = [...found].sort((one, other) => startOf(one) - startOf(other));
      const { selectedLessons, draftSelectedLessons } = getState();
      setState({
        lessons,
        empty: lessons.length === 0,
        selectedLessons: withoutPaid(selectedLessons, lessons),
        draftSelectedLessons: withoutPaid(draftSelectedLessons, lessons),
      });
    },
    renewed: true,
  });

  const { open, send } = createFormWork<'createPaymentLinkRequest'>({
    setBusy: (flag, isBusy) => setState({ [flag]: isBusy }),
    clear: () => {
      getLessons.cancel();
      setState(initialState);
    },
  });

  const copySelection = () => setState({ draftSelectedLessons: getState().selectedLessons });

  return {
    /** Begins with these lessons; the returned clean-up forgets them. */
    initialize: (phoneNumber: string, lessons: Lesson[], lessonCourseId: number) => {
      const close = open();
      setState({ phoneNumber, lessonCourseId, selectedLessons: new Map(lessons.map((lesson) => [lesson.id, lesson])) });
      quietly(getLessons);
      return close;
    },

    toggleSendViaSms: () => setState({ sendViaSms: !getState().sendViaSms }),
    setPhoneNumber: (phoneNumber: string) => setState({ phoneNumber, phoneInvalidMessage: '' }),
    toggleLesson: (lesson: Lesson) =>
      setState({ selectedLessons: toggleItemInMap(getState().selectedLessons, lesson) }),

    getLessons,

    initializeUnpaidLessonsList: copySelection,
    toggleDraftLesson: (lesson: Lesson) =>
      setState({ draftSelectedLessons: toggleItemInMap(getState().draftSelectedLessons, lesson) }),
    applySelectedLessons: () => setState({ selectedLessons: getState().draftSelectedLessons }),
    discardSelectedLessons: copySelection,

    sendPaymentLinkViaSms: async () => {
      const { selectedLessons, phoneNumber } = getState();
      if (!phoneNumber) {
        setState({ phoneInvalidMessage: 'Укажите телефон' });
        return;
      }
      const isSent = await send('createPaymentLinkRequest', async () => {
        await sendPaymentLinkMW({ lessonIds: [...selectedLessons.keys()], phoneNumber });
        return true;
      });
      if (isSent) setState({ createPaymentLinkSuccess: true });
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
