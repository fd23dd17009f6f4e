import type { Slices } from '../../../app/store';

export const selectTeacherRequestsList = ({ teacherRequests: { state, controls } }: Slices) => ({
  teacherRequests: state.teacherRequests,
  empty: state.empty,
  loading: state.loading,
  loadingError: state.loadingError,
  controls,
});

export const selectTeacherRequest = ({ teacherRequests: { state, controls } }: Slices) => ({
  request: state.request,
  requestLoading: state.requestLoading,
  requestLoadingError: state.requestLoadingError,
  controls,
});

export const selectRequestsFilter = ({ teacherRequests: { state, controls } }: Slices) => ({
  status: state.draftFilter.status,
  controls,
});
