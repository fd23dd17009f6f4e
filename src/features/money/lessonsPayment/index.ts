export { useLessonsPayment } from './lessonsPayment';
export { selectLessonsPayment, selectUnpaidLessons } from './selectors';
