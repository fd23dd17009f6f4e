import { useSelector } from '../app/store';
import type { UserRole } from '../enums';
import type { CabinetTabRoute } from './routes';
import { createCabinetTabNavigator } from './tabs';
import { useRoleOnFocus } from './useRoleOnFocus';

/** The cabinet of one role. */
export const createRoleMain = (role: UserRole, tabs: readonly CabinetTabRoute[]) => {
  const Tabs = createCabinetTabNavigator();
  return () => {
    useRoleOnFocus(role);
    const userPerks = useSelector(({ session }) => session.userPerks);
    return (
      <Tabs.Navigator>
        {tabs
          .map((tab) => (typeof tab === 'function' ? tab(userPerks) : tab))
          .map((route) => (
            <Tabs.Screen key={route.name} {...route} />
          ))}
      </Tabs.Navigator>
    );
  };
};
