import { useEffect } from 'react';
import { createClientReviewMW, getClientLessonCourseMW } from '../../../api';
import { createLoad } from '../../../app/load';
import { type SetState, type UseStore, useControls, useLocalStore } from '../../../app/store';
import { askBeforeClosing } from '../../../platform/askBeforeClosing';
import { tellRefusal } from '../../../services';
import { createFormWork } from '../../formWork';
import { getClientEditableReviewValidity } from './grades';
import { type ClientEditableReview, type ClientReviewState, USE_CLIENT_REVIEW_INITIAL_STATE } from './state';

type GradeField = Exclude<keyof ClientEditableReview, 'review'>;

export const createClientReviewControls = (
  getState: () => ClientReviewState,
  setState: SetState<ClientReviewState>,
) => {
  /** The form then stays in sight, whatever the server tells of an older review. */
  const isBegun = () => getState().editableReview !== USE_CLIENT_REVIEW_INITIAL_STATE.editableReview;

  const loadCourse = createLoad({
    call: (orderId: number) => getClientLessonCourseMW({ orderId }, { abortUnfinished: true }),
    tell: (loadingLessonCourse, errorLoadingLessonCourse) =>
      setState({ loadingLessonCourse, errorLoadingLessonCourse }),
    take: (lessonCourse) => {
      setState({ lessonCourse });
      if (!isBegun()) setState({ lessonCourseReview: lessonCourse.review ?? undefined });
    },
    renewed: true,
  });

  const { send, reset } = createFormWork<'loadingCreateReview'>({
    setBusy: (flag, isBusy) => setState({ [flag]: isBusy }),
    clear: () => setState(USE_CLIENT_REVIEW_INITIAL_STATE),
  });

  /** What is written anew has nothing to mend until the next check. */
  const write = (changes: Partial<ClientEditableReview>, rest: Partial<ClientReviewState> = {}) => {
    const { editableReview, editableReviewValidity } = getState();
    const mended = Object.fromEntries(Object.keys(changes).map((field) => [field, '']));
    setState({
      ...rest,
      editableReview: { ...editableReview, ...changes },
      editableReviewValidity: { ...editableReviewValidity, ...mended },
    });
  };

  /** The grade that is there already is taken back. */
  const grade = (field: GradeField) => (value: number) =>
    write({ [field]: getState().editableReview[field] === value ? 0 : value });

  return {
    toggleDoNotValidateGoalAchievement: () =>
      write({ goalAchievement: 0 }, { doNotValidateGoalAchievement: !getState().doNotValidateGoalAchievement }),
    setTeacherCommunicationSkills: grade('teacherCommunicationSkills'),
    setTeachingSkills: grade('teachingSkills'),
    setTeacherPunctuality: grade('teacherPunctuality'),
    setGoalAchievement: (value: number) => {
      setState({ doNotValidateGoalAchievement: false });
      grade('goalAchievement')(value);
    },
    setReview: (review: string) => write({ review }),

    checkValidity: (onValid?: () => void) => {
      const editableReviewValidity = getClientEditableReviewValidity(getState());
      setState({ editableReviewValidity });
      if (!editableReviewValidity.invalid) onValid?.();
    },

    createReview: async (teacherId: number, orderId: number) => {
      const reviewSent = await send('loadingCreateReview', async () => {
        const { editableReview } = getState();
        const { success, errorMessage } = await createClientReviewMW({ teacherId, orderId, ...editableReview });
        if (!success) tellRefusal(errorMessage);
        return success;
      });
      if (reviewSent) setState({ reviewSent });
    },

    /** A text would be lost with the page. */
    isUnsaved: () => !getState().reviewSent && getState().editableReview.review !== '',

    /** After a failure only the retry loads. */
    loadLessonCourse: async (orderId: number) => {
      if (!getState().errorLoadingLessonCourse) await loadCourse(orderId);
    },
    retryLoadLessonCourse: loadCourse,
    /** To write anew. */
    resetLessonCourseReview: () => write({}, { lessonCourseReview: undefined }),

    reset: () => {
      loadCourse.cancel();
      reset();
    },
  };
};

/** What a client thinks of a teacher: what he has written before, and what he is writing. */
export const useClientReview = (useStore: UseStore = useLocalStore) => {
  const [getState, setState] = useStore(USE_CLIENT_REVIEW_INITIAL_STATE);
  const controls = useControls(() => createClientReviewControls(getState, setState));
  useEffect(() => askBeforeClosing(controls.isUnsaved), [controls]);
  return { state: getState(), controls };
};

declare module '../../../app/store' {
  interface Slices {
    clientReview: ReturnType<typeof useClientReview>;
  }
}
