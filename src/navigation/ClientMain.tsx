import type { InnerScreen, Screens } from '../app/navigation';
import { UserRole } from '../enums';
import { clientTabs } from './routes';
import { createCabinetTabNavigator } from './tabs';
import { useRoleOnFocus } from './useRoleOnFocus';

declare module '../app/navigation' {
  interface RouteParams {
    Client: InnerScreen<
      Screens.ClientOrders | Screens.ClientLessonCourses | Screens.ClientLessons | Screens.ClientSettings
    >;
  }
}

const Tabs = createCabinetTabNavigator();

const ClientMain = () => {
  useRoleOnFocus(UserRole.CLIENT);
  return (
    <Tabs.Navigator>
      {clientTabs.map((route) => (
        <Tabs.Screen key={route.name} {...route} />
      ))}
    </Tabs.Navigator>
  );
};

export default ClientMain;
