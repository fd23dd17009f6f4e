import type { InnerScreen, Screens } from '../app/navigation';
import { UserRole } from '../enums';
import { createRoleMain } from './createRoleMain';
import { teacherTabs } from './routes';

declare module '../app/navigation' {
  interface RouteParams {
    Teacher: InnerScreen<
      | Screens.Orders
      | Screens.Pupils
      | Screens.Schedule
      | Screens.MyInfo
      | Screens.Funds
      | Screens.VideoPresentation
      | Screens.SettingsForTeacher
      | Screens.Verification
      | Screens.KnowledgeBase
    >;
  }
}

export default createRoleMain(UserRole.TEACHER, teacherTabs);
