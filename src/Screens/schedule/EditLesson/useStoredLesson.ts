import type { Lesson } from '../../../api';
import { useSelector } from '../../../app/store';
import { selectEditLesson } from '../../../features/schedule/editLesson';

/** For links to the lesson: a new one is saved first, a stored one is given as it was loaded. */
export const useStoredLesson = () => {
  const { storedLesson, controls } = useSelector(selectEditLesson);
  return async (): Promise<Lesson | undefined> => storedLesson ?? (await controls.saveLesson())?.lesson;
};
