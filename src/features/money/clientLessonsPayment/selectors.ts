import { SITE_URL } from '../../../app/config';
import type { Slices } from '../../../app/store';
import { readSelection } from '../lessonSelection';

const getPaymentAddress = (lessonIds: readonly number[]) =>
  `${SITE_URL}/payments/lessons.aspx?ids=${encodeURIComponent(lessonIds.join(','))}`;

export const selectClientLessonsPayment = ({ clientLessonsPayment: { state, controls } }: Slices) => ({
  ...readSelection(state.selectedUnpaidLessonsMap),
  paymentAddress: getPaymentAddress([...state.selectedUnpaidLessonsMap.keys()]),
  controls,
});

export const selectClientUnpaidLessons = ({ clientLessonsPayment: { state, controls } }: Slices) => ({
  lessons: state.unpaidLessons,
  empty: state.unpaidLessonsEmpty,
  loading: state.loadingUnpaidLessons,
  error: !!state.errorLoadingUnpaidLessons,
  draft: readSelection(state.draftOfSelectedUnpaidLessonsMap),
  controls,
});
