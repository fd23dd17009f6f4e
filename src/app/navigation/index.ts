import {
  type NavigationProp,
  type ParamListBase,
  type RouteProp,
  useNavigation as useLibraryNavigation,
  useRoute,
} from '@react-navigation/native';
import type { Screens } from './Screens';

export { useFocusEffect, useIsFocused } from '@react-navigation/native';
export { Screens } from './Screens';

type Navigation = Pick<NavigationProp<ParamListBase>, 'goBack' | 'canGoBack' | 'setOptions' | 'isFocused'> & {
  /** A route nested in the target is named in the parameters: `{ screen, params }`. */
  navigate: (screen: Screens, params?: object) => void;
};

/** How a screen goes elsewhere. */
export const useNavigation = (): Navigation => useLibraryNavigation<NavigationProp<ParamListBase>>();

/** The route's parameters. Those from a web address are texts. */
export const useParams = <Params extends object>(): Partial<Params> =>
  useRoute<RouteProp<Record<string, Partial<Params> | undefined>>>().params ?? {};

/** Back to the first of the routes there are now: the current role's cabinet, or the first sign-in form. */
export const useGoHome = () => {
  const navigation = useLibraryNavigation<NavigationProp<ParamListBase>>();
  return () => {
    const state = navigation.getState();
    const [name = ''] = state.routeNames;
    const home = state.routes.find((route) => route.name === name);
    navigation.reset(home ? { ...state, index: 0, routes: [home] } : { index: 0, routes: [{ name }] });
  };
};
