import { createClientReviewMW, getClientLessonCourseMW } from '../../../api';
import { createLatest } from '../../../app/latest';
import { type SetState, type UseStore, useControls, useLocalStore } from '../../../app/store';
import { tellFailedPress, tellRefusal } from '../../../services';
import { createLatchedLoad } from '../latchedLoad';
import { getClientEditableReviewValidity } from './grades';
import { type ClientEditableReview, type ClientReviewState, USE_CLIENT_REVIEW_INITIAL_STATE } from './state';

type GradeField = Exclude<keyof ClientEditableReview, 'review'>;

export const createClientReviewControls = (
  getState: () => ClientReviewState,
  setState: SetState<ClientReviewState>,
) => {
  const course = createLatchedLoad({
    hasFailed: () => !!getState().errorLoadingLessonCourse,
    tell: (loadingLessonCourse, errorLoadingLessonCourse) =>
      setState({ loadingLessonCourse, errorLoadingLessonCourse }),
    call: (orderId: number) => getClientLessonCourseMW({ orderId }, { abortUnfinished: true }),
    take: (lessonCourse) => setState({ lessonCourse, lessonCourseReview: lessonCourse.review ?? undefined }),
  });

  const visits = createLatest();
  let isOpen = visits.start();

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
      if (getState().loadingCreateReview) return;
      const isStillOpen = isOpen;
      const end = (result: Partial<ClientReviewState>) => {
        if (isStillOpen()) setState({ loadingCreateReview: false, ...result });
      };
      setState({ loadingCreateReview: true, errorLoadingCreateReview: undefined });
      try {
        const { editableReview } = getState();
        const { success, errorMessage } = await createClientReviewMW({ teacherId, orderId, ...editableReview });
        if (success) return end({ reviewSent: true });
        end({ errorLoadingCreateReview: new Error(errorMessage) });
        tellRefusal(errorMessage);
      } catch (error) {
        end({ errorLoadingCreateReview: error });
        tellFailedPress(error);
      }
    },

    loadLessonCourse: course.load,
    retryLoadLessonCourse: course.retry,
    /** To write anew. */
    resetLessonCourseReview: () => setState({ lessonCourseReview: undefined }),

    reset: () => {
      course.cancel();
      isOpen = visits.start();
      setState(USE_CLIENT_REVIEW_INITIAL_STATE);
    },
  };
};

/** What a client thinks of a teacher: what he has written before, and what he is writing. */
export const useClientReview = (useStore: UseStore = useLocalStore) => {
  const [getState, setState] = useStore(USE_CLIENT_REVIEW_INITIAL_STATE);
  const controls = useControls(() => createClientReviewControls(getState, setState));
  return { state: getState(), controls };
};

declare module '../../../app/store' {
  interface Slices {
    clientReview: ReturnType<typeof useClientReview>;
  }
}
