export { ActionButton } from './ActionButton';
export { TeacherCatalogue } from './TeacherCatalogue';
