export { useClientLessonsPayment } from './clientLessonsPayment';
export { selectClientLessonsPayment, selectClientUnpaidLessons } from './selectors';
