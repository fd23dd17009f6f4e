export { useEditLesson } from './editLesson';
export { selectEditLesson } from './selectors';
export { type GivenLesson, type LessonTime, toShownEnd } from './state';
