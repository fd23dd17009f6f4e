import type { Slices } from '../../../app/store';

export const selectComplaint = ({ complaint: { state, controls } }: Slices) => ({
  request: state.request,
  successfullyRequested: state.successfullyRequested,
  comments: state.comments,
  invalidMessage: state.invalidMessage,
  controls,
});
