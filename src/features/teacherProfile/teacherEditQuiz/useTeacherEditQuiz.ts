// The questionnaire that asks a new teacher for his profile, step by step.

import { useControls, useLocalStore } from '../../../app/store';
import { createTeacherEditQuizControls, type TeacherEditQuiz } from './controls';
import { teacherEditQuizInitialState } from './state';

/** Lives as long as the screen that asks, which also knows the current step: `Subject` at first. */
export const useTeacherEditQuiz = (): TeacherEditQuiz => {
  const [getState, setState] = useLocalStore(teacherEditQuizInitialState);
  const controls = useControls(() => createTeacherEditQuizControls(getState, setState));
  return { state: getState(), controls };
};
