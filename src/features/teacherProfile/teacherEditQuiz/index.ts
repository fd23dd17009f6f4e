export { AvatarRequirements, DATE_FORMAT_TEMPLATE, TeacherEditQuizSteps } from './constants';
