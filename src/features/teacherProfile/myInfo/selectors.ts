import type { Slices } from '../../../app/store';

export const selectMyInfo = ({ myInfo: { state, controls } }: Slices) => ({
  myInfo: state.myInfo,
  teacherRating: state.teacherRating,
  loading: state.loading,
  loadingError: state.loadingError,
  controls,
});

export const selectReviewResponse = ({ myInfo: { state, controls } }: Slices) => ({
  ...state.reviewResponse,
  controls,
});
