import type { InnerScreen, Screens } from '../app/navigation';
import { UserRole } from '../enums';
import { createRoleMain } from './createRoleMain';
import { clientTabs } from './routes';

declare module '../app/navigation' {
  interface RouteParams {
    Client: InnerScreen<
      Screens.ClientOrders | Screens.ClientLessonCourses | Screens.ClientLessons | Screens.ClientSettings
    >;
  }
}

export default createRoleMain(UserRole.CLIENT, clientTabs);
