import { getMyInfoMW, type MyInfo, type TeacherRatingData, teacherRatingMW } from '../../../api';
import { AppEvents, emit, TeacherProfileEvents, useEvent } from '../../../app/events';
import { createLatest, onlyNewest } from '../../../app/latest';
import { type SetState, type UseStore, useControls, useLocalStore } from '../../../app/store';
import { createReviewResponse, reviewResponseInitialState } from './reviewResponse';

type MyInfoState = {
  myInfo?: MyInfo;
  teacherRating?: TeacherRatingData;
  loading: boolean;
  loadingError: boolean;
  /** The form in which a review is answered. */
  reviewResponse: typeof reviewResponseInitialState;
};

export const initialState: MyInfoState = {
  myInfo: undefined,
  teacherRating: undefined,
  loading: false,
  loadingError: false,
  reviewResponse: reviewResponseInitialState,
};

export const createMyInfoControls = (getState: () => MyInfoState, setState: SetState<MyInfoState>) => {
  const work = createLatest();
  const byNewest = onlyNewest();

  const load = async () => {
    const isCurrent = work.start();
    try {
      const myInfo = await getMyInfoMW();
      const teacherRating = await teacherRatingMW();
      if (isCurrent()) setState({ myInfo, teacherRating, loading: false });
    } catch (error) {
      if (isCurrent()) setState({ loading: false, loadingError: true });
      emit(AppEvents.LOG_ERROR, error);
    }
  };

  const begin = () => {
    setState({ loading: true, loadingError: false });
    return load();
  };

  const answering = createReviewResponse({
    get: () => getState().reviewResponse,
    change: (changes) => setState({ reviewResponse: { ...getState().reviewResponse, ...changes } }),
    onStored: ({ reviewId, text }) => {
      const { myInfo } = getState();
      if (!myInfo) return;
      const clientReviews = myInfo.clientReviews.map((review) =>
        review.id === reviewId ? { ...review, response: text } : review,
      );
      setState({ myInfo: { ...myInfo, clientReviews } });
    },
  });

  const reset = () => {
    work.cancel();
    answering.resetReviewResponse();
    setState(initialState);
  };

  return {
    ...answering,
    /** Loads the profile and its rating; the result forgets them. */
    initialize: () => {
      begin();
      return byNewest(reset);
    },
    retryLoading: begin,
    /** The editor above has changed the profile, which stays in sight until the new one is there. */
    refresh: () => {
      const { myInfo, loading } = getState();
      if (myInfo || loading) load();
    },
  };
};

/** The teacher's own profile as clients see it, what the service thinks of him, and his answers to reviews. */
export const useMyInfo = (useStore: UseStore = useLocalStore) => {
  const [getState, setState] = useStore(initialState);
  const controls = useControls(() => createMyInfoControls(getState, setState));
  useEvent(TeacherProfileEvents.CHANGE_PROFILE, controls.refresh);
  return { state: getState(), controls };
};

declare module '../../../app/store' {
  interface Slices {
    myInfo: ReturnType<typeof useMyInfo>;
  }
}
