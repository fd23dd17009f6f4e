export { PaymentPage } from './PaymentPage';
export { SelectedUnpaidLessons } from './SelectedUnpaidLessons';
export { UnpaidLessonsChoice } from './UnpaidLessonsChoice';
