import type { InnerScreen, Screens } from '../app/navigation';
import { UserRole } from '../enums';
import { teacherTabs } from './routes';
import { createCabinetTabNavigator } from './tabs';
import { useRoleOnFocus } from './useRoleOnFocus';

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

const Tabs = createCabinetTabNavigator();

const TeacherMain = () => {
  useRoleOnFocus(UserRole.TEACHER);
  return (
    <Tabs.Navigator>
      {teacherTabs.map((route) => (
        <Tabs.Screen key={route.name} {...route} />
      ))}
    </Tabs.Navigator>
  );
};

export default TeacherMain;
