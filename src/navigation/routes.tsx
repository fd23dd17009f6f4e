import { type ComponentType, lazy } from 'react';
import { Platform } from 'react-native';
import { Screens } from '../app/navigation';
import type { CabinetStackOptions } from './stack/options';

export type StackRoute = { name: Screens; component: ComponentType; options?: CabinetStackOptions };

/**
 * Every route of the cabinet's stack. A screen's script is loaded when it is first opened.
 * The tabs of the two cabinets stand in `TeacherMain` and `ClientMain`.
 */

export const rootRoutes: Partial<Record<Screens, ComponentType>> = {
  [Screens.Teacher]: lazy(() => import('./TeacherMain')),
  [Screens.Client]: lazy(() => import('./ClientMain')),
};

export const teacherRoutes: StackRoute[] = [
  { name: Screens.MyOrder, component: lazy(() => import('../Screens/MyOrder')) },
];

export const clientRoutes: StackRoute[] = [];

const startRoute: StackRoute = {
  name: Screens.MobileAppMainScreen,
  component: lazy(() => import('../Screens/MobileAppMainScreen')),
};

export const signInRoutes: StackRoute[] = [
  ...(Platform.OS === 'web' ? [] : [startRoute]),
  { name: Screens.LoginWithShortCode, component: lazy(() => import('../Screens/LoginWithShortCode')) },
  { name: Screens.LoginWithPassword, component: lazy(() => import('../Screens/LoginWithPassword')) },
];

/** Open to everybody, signed in or not. */
export const openRoutes: StackRoute[] = [
  {
    name: Screens.NotFound,
    component: lazy(() => import('../Screens/NotFound')),
    options: { fullWidth: true, headerShown: false },
  },
];
