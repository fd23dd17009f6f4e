export { useFullTeacher } from './fullTeacher';
export { selectFullTeacher } from './selectors';
