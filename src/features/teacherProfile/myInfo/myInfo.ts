import { getMyInfoMW, type MyInfo, type TeacherRatingData, teacherRatingMW } from '../../../api';
import { TeacherProfileEvents, useEvent } from '../../../app/events';
import { onlyNewest } from '../../../app/latest';
import { createLoad } from '../../../app/load';
import { type SetState, type UseStore, useControls, useLocalStore } from '../../../app/store';
import { keepTone } from '../../../services';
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
  const byNewest = onlyNewest();

  const load = createLoad({
    call: async () => {
      const send = keepTone();
      const myInfo = await getMyInfoMW();
      return { myInfo, teacherRating: await send(teacherRatingMW) };
    },
    // A profile that is shown stays until the new one has come.
    tell: (loading, error) => setState({ loading: loading && !getState().myInfo, loadingError: !!error }),
    take: setState,
    renewed: true,
  });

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
    load.cancel();
    answering.resetReviewResponse();
    setState(initialState);
  };

  return {
    ...answering,
    /** Loads the profile and its rating; the returned function forgets them. */
    initialize: () => {
      load();
      return byNewest(reset);
    },
    retryLoading: load,
    /** The editor above has changed the profile. */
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
