import { createNavigatorFactory, type ParamListBase, type RouteProp } from '@react-navigation/native';
import type { ComponentType, ReactElement, ReactNode } from 'react';
import type { Screens } from '../app/navigation';

export type NavigatorProps<Options> = {
  children: ReactNode;
  initialRouteName?: Screens;
  screenOptions?: Options;
  /** With `lastUnhandled`, what couldn't be opened opens as soon as there is a route for it. */
  UNSTABLE_routeNamesChangeBehavior?: 'firstMatch' | 'lastUnhandled';
};

type RouteProps<Options> = {
  name: Screens;
  component: ComponentType;
  options?: Options | ((route: { route: RouteProp<ParamListBase> }) => Options);
};

type Navigator<Options> = {
  Navigator: ComponentType<NavigatorProps<Options>>;
  Group: ComponentType<{
    children: ReactNode;
    screenOptions?: Options;
    /** What is drawn around each screen of the group. */
    screenLayout?: (screen: { children: ReactElement }) => ReactElement;
  }>;
  Screen: ComponentType<RouteProps<Options>>;
};

/** A navigator with its route declarations, typed by the options that its routes may set. */
export const createNavigator = <Options extends object>(
  component: ComponentType<NavigatorProps<Options>>,
): Navigator<Options> => createNavigatorFactory(component)();
