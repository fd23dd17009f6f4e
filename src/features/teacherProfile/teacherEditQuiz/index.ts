// The questionnaire that asks a new teacher for his profile. No screen asks it; the photo's editor takes the least
// sizes straight from `constants.ts`, so that the rest isn't loaded with it.

export { TeacherStatusName } from '../../../widgets/TeacherStatus';
export { AvatarRequirements, DATE_FORMAT_TEMPLATE, TeacherEditQuizSteps } from './constants';
export * from './selectors';
export { selectSummary } from './summary';
export { useTeacherEditQuiz } from './useTeacherEditQuiz';
