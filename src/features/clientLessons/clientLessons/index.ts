export { useClientLessons } from './clientLessons';
