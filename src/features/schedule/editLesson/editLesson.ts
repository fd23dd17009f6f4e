import { useEffect } from 'react';
import {
  deleteLessonAttachmentMW,
  getLessonCourseFullMW,
  getLessonsByIdsMW,
  type Lesson,
  type LessonCourse,
} from '../../../api';
import { AppEvents, emit, TeacherScheduleEvents } from '../../../app/events';
import { createLatest, onlyNewest, watchSession } from '../../../app/latest';
import { createRenewal } from '../../../app/renewal';
import { unlessLeaving } from '../../../app/sharedRecord';
import { deepEqual, type SetState, type UseStore, useControls, useLocalStore } from '../../../app/store';
import { LessonPaymentStatus } from '../../../enums';
import { askBeforeClosing } from '../../../platform/askBeforeClosing';
import { asDeleted, quietly, showToast, tellFailedPress, tellRefusal } from '../../../services';
import { createAttachingControls } from './attaching';
import { createFieldControls } from './fields';
import {
  type EditLessonState,
  editLessonInitialState,
  type GivenLesson,
  getFormOf,
  isStored,
  renewForm,
} from './state';
import { createFileSending, createLessonSending, removeLesson, type ValidForm } from './storing';
import { findMistakes } from './validity';

/** One opening of the editor. A save may be answered after it has closed: the lesson it was for is kept here. */
type Visit = {
  isOpen: () => boolean;
  isSameUser: () => boolean;
  lesson?: Lesson;
  sendFiles: ReturnType<typeof createFileSending>;
};

/** What a save leaves behind in the editor that it was sent from. */
type Saved = {
  lesson: Lesson;
  /** Something was typed or attached while it was on its way. */
  hasChanged: boolean;
};

const hasCourseAndTime = (form: EditLessonState): form is ValidForm => !!form.lessonCourse && !!form.lessonTime;

/** What would be lost with the form. */
const ENTERED = ['lessonTime', 'hometask', 'price', 'paymentStatus', 'notUploadedAttachments'] as const;

export const createEditLessonControls = (getState: () => EditLessonState, setState: SetState<EditLessonState>) => {
  const visits = createLatest();
  const byNewest = onlyNewest();
  const beginVisit = (lesson?: GivenLesson): Visit => ({
    isOpen: visits.start(),
    isSameUser: watchSession(),
    lesson: isStored(lesson) ? lesson : undefined,
    sendFiles: createFileSending(),
  });
  let visit = beginVisit();

  /** A reply may have been written before its file was deleted. */
  const deletedFiles = new Set<number>();
  const withoutDeletedFiles = (lesson: Lesson): Lesson => ({
    ...lesson,
    attachments: lesson.attachments.filter(({ id }) => !deletedFiles.has(id)),
  });

  /** The last save of each lesson. Until it is through, the server still gives the lesson as it was before. */
  const saves = new Map<number, Promise<void>>();

  /** The form before anything was entered: as it was opened, or saved last. */
  let untouched = editLessonInitialState;
  const fill = (form: EditLessonState) => {
    untouched = form;
    setState(form);
  };

  /** The lesson as the server has it now: the schedule and the pupil's profile take it over, whatever is open here. */
  const takeStored = (own: Visit, stored: Lesson) => {
    const event = own.lesson ? TeacherScheduleEvents.EDIT_LESSON : TeacherScheduleEvents.CREATE_LESSON;
    const lesson = withoutDeletedFiles(stored);
    own.lesson = lesson;
    if (own.isOpen()) setState({ lesson, lessonCourseEditable: false, attachments: lesson.attachments });
    if (own.isSameUser()) emit(event, lesson);
    return lesson;
  };

  /** It may have been moved, paid or deleted elsewhere. */
  const readNewest = async ({ id }: Lesson) => {
    const [lesson] = await getLessonsByIdsMW({ ids: [id] });
    return lesson && withoutDeletedFiles(lesson);
  };

  /** A page that Forward brings back was given the lesson as it was when that page was first opened. */
  const readStored = async (lesson: Lesson) => {
    await saves.get(lesson.id);
    return readNewest(lesson);
  };

  const load = async (record: GivenLesson, { id }: LessonCourse) => {
    const own = visit;
    fill({ ...getFormOf(record), requestLessonCourse: true });
    try {
      const [course, lesson] = await Promise.all([
        getLessonCourseFullMW({ lessonCourseId: id }),
        isStored(record) ? readStored(record) : record,
      ]);
      if (!own.isOpen()) return;
      if (isStored(lesson)) own.lesson = lesson;
      if (lesson) fill(getFormOf({ ...lesson, course }));
      else setState({ requestLessonCourse: false, isMissing: true });
    } catch (error) {
      if (own.isOpen()) setState({ requestLessonCourse: false, requestLessonCourseError: true });
      emit(AppEvents.LOG_ERROR, error);
    }
  };

  const hasEntered = () => {
    const now = getState();
    return ENTERED.some((field) => !deepEqual(now[field], untouched[field]));
  };

  /** What has been entered since the form was as `before` stays. */
  const renew = (lesson: Lesson, before = untouched) => {
    setState(renewForm(lesson, before, getState()));
    untouched = getFormOf(lesson);
  };

  const renewal = createRenewal<Lesson | undefined>((lesson) => {
    if (lesson) {
      visit.lesson = lesson;
      renew(lesson);
    } else if (visit.lesson && !hasEntered()) setState({ isMissing: true });
  });
  const readAnew = async () => {
    const { lesson } = visit;
    return lesson && quietly(() => readNewest(lesson));
  };

  const reset = () => {
    renewal.stop();
    visit = beginVisit();
    fill(editLessonInitialState);
  };

  const sendLesson = createLessonSending();

  /** Files may be on their way long after the editor has closed. */
  let sending = 0;

  /** One press, one deed: while the lesson is being saved or deleted, nothing else is sent. */
  const send = async (flag: 'saveLessonRequest' | 'deleteLessonRequest', call: (own: Visit) => Promise<void>) => {
    const own = visit;
    sending += 1;
    setState({ [flag]: true });
    try {
      await call(own);
    } catch (error) {
      tellFailedPress(error);
    }
    sending -= 1;
    if (own.isOpen()) setState({ [flag]: false });
  };
  const isBusy = () => getState().saveLessonRequest || getState().deleteLessonRequest;

  const store = async (own: Visit, form: ValidForm): Promise<Saved | undefined> => {
    const before = untouched;
    const newest = own.lesson && (await unlessLeaving(readNewest(own.lesson), own.lesson));
    const { success, result, errorMessage } = await sendLesson(newest ? renewForm(newest, before, form) : form);
    if (!success || !result) {
      tellRefusal(errorMessage, 'Ошибка');
      return undefined;
    }
    let lesson = takeStored(own, result);
    // A file may fail: what is entered after that changes the lesson as it is now. The files are yet to be sent.
    if (own.isOpen()) renew(lesson, { ...form, notUploadedAttachments: [] });
    const files = form.notUploadedAttachments;
    if (files.length) {
      const { stored, failure } = await own.sendFiles(lesson, files, (file) => {
        if (!own.isOpen()) return;
        setState((state) => ({
          ...state,
          notUploadedAttachments: state.notUploadedAttachments.filter((one) => one !== file),
        }));
      });
      lesson = takeStored(own, stored);
      if (failure) throw failure;
    }
    if (!own.isOpen()) return undefined;
    if (newest?.paymentStatus === LessonPaymentStatus.Paid && form.price !== before.price) {
      showToast({ type: 'info', title: 'Занятие уже оплачено, его цена не изменилась', lifespan: 5000 });
    }
    renew(lesson);
    return { lesson, hasChanged: hasEntered() };
  };

  /** Gives the saved lesson where the editor that it was sent from is still open. */
  const saveLesson = async () => {
    if (isBusy()) return undefined;
    const form = getState();
    const validity = findMistakes(form);
    if (validity) setState({ validity });
    if (validity || !hasCourseAndTime(form)) return undefined;
    let saved: Saved | undefined;
    const own = visit;
    const sending = send('saveLessonRequest', async () => {
      saved = await store(own, form);
    });
    if (own.lesson) saves.set(own.lesson.id, sending);
    await sending;
    return saved;
  };

  return {
    ...createFieldControls(setState),
    ...createAttachingControls(setState, () => visit.isOpen),

    /** Begins with a lesson, or with what is known of a new one; the returned clean-up forgets it. */
    initialize: (record: GivenLesson = {}) => {
      visit = beginVisit(record);
      if (record.course) load(record, record.course);
      else fill(getFormOf(record));
      renewal.start(readAnew);
      return byNewest(reset);
    },
    reset,
    retryInitialize: () => {
      const { lesson } = getState();
      if (lesson?.course) load(lesson, lesson.course);
    },

    /** At once, without a save. */
    deleteUploadedAttachment: async (id: number) => {
      const own = visit;
      try {
        await deleteLessonAttachmentMW({ id }).catch(asDeleted);
        deletedFiles.add(id);
        if (own.lesson) takeStored(own, own.lesson);
      } catch (error) {
        tellFailedPress(error);
      }
    },

    /** Something would be lost with the page. */
    isUnsaved: () => hasEntered() || sending > 0,

    saveLesson,
    /** For links to the lesson: whoever opens one finds what the form shows, so that is saved first. */
    getStoredLesson: async () => {
      const { lesson } = visit;
      return lesson && !hasEntered() ? lesson : (await saveLesson())?.lesson;
    },

    /** `deleteFollowing` also deletes the later lessons of its weekly series. Tells whether the editor can close. */
    deleteLesson: async ({ deleteFollowing }: { deleteFollowing: boolean }) => {
      const { lesson } = getState();
      if (isBusy() || !isStored(lesson)) return false;
      let canClose = false;
      await send('deleteLessonRequest', async (own) => {
        const newest = await readNewest(lesson);
        if (newest?.paymentStatus === LessonPaymentStatus.Paid) {
          takeStored(own, newest);
          if (own.isOpen()) renew(newest);
          return tellRefusal('Занятие уже оплачено, поэтому его нельзя удалить', 'Ошибка');
        }
        const { success, errorMessage } = await removeLesson(lesson, deleteFollowing);
        if (!success) return void tellRefusal(errorMessage, 'Ошибка');
        canClose = own.isOpen();
        if (own.isSameUser()) emit(TeacherScheduleEvents.DELETE_LESSON, lesson.id);
      });
      return canClose;
    },
  };
};

/** The form of one lesson: of a new one, or of one that is in the schedule. */
export const useEditLesson = (useStore: UseStore = useLocalStore) => {
  const [getState, setState] = useStore(editLessonInitialState);
  const controls = useControls(() => createEditLessonControls(getState, setState));
  useEffect(() => askBeforeClosing(controls.isUnsaved), [controls]);
  return { state: getState(), controls };
};

declare module '../../../app/store' {
  interface Slices {
    editLesson: ReturnType<typeof useEditLesson>;
  }
}
