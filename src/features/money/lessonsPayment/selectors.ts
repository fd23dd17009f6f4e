import type { Slices } from '../../../app/store';
import { readSelection } from '../lessonSelection';

export const selectLessonsPayment = ({ lessonsPayment: { state, controls } }: Slices) => ({
  ...readSelection(state.selectedLessons),
  phoneNumber: state.phoneNumber,
  phoneInvalidMessage: state.phoneInvalidMessage,
  sendViaSms: state.sendViaSms,
  createPaymentLinkRequest: state.createPaymentLinkRequest,
  createPaymentLinkSuccess: state.createPaymentLinkSuccess,
  controls,
});

export const selectUnpaidLessons = ({ lessonsPayment: { state, controls } }: Slices) => ({
  lessons: state.lessons,
  loadLessonsRequest: state.loadLessonsRequest,
  loadLessonsError: state.loadLessonsError,
  empty: state.empty,
  draft: readSelection(state.draftSelectedLessons),
  controls,
});
