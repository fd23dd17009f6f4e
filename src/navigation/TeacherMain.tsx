import { UserRole } from '../enums';
import { teacherTabs } from './routes';
import { createCabinetTabNavigator } from './tabs';
import { useRoleOnFocus } from './useRoleOnFocus';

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
