export { TeacherInfoUI } from './TeacherInfoUI';
