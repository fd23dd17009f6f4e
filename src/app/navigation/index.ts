import {
  type NavigationProp,
  type ParamListBase,
  type RouteProp,
  type StackActionHelpers,
  useNavigation as useLibraryNavigation,
  useRoute,
} from '@react-navigation/native';
import type { Screens } from './Screens';

export { useFocusEffect, useIsFocused } from '@react-navigation/native';
export { useRunAfterInteractions } from './arrival';
export { Screens } from './Screens';

/**
 * What the screens are opened with. Each declares its own, beside itself:
 *
 *     declare module '../../../app/navigation' {
 *       interface RouteParams {
 *         MyOrder: { id: number };
 *       }
 *     }
 *
 * One that declares nothing can read nothing, so what it is given isn't looked at: others can lead to it before it is
 * built.
 */
// biome-ignore lint/suspicious/noEmptyInterface: the screens fill it
export interface RouteParams {}

type ParamsOf<Name extends Screens> = Name extends keyof RouteParams ? RouteParams[Name] : object;

/** What a screen with others inside it, such as tabs, is opened with: the one to show, and that one's own parameters. */
export type InnerScreen<Names extends Screens> =
  | { screen?: undefined }
  | {
      [Name in Names]: { screen: Name } & (object extends ParamsOf<Name>
        ? { params?: ParamsOf<Name> }
        : { params: ParamsOf<Name> });
    }[Names];

type GoTo = <Name extends Screens>(
  screen: Name,
  ...params: object extends ParamsOf<Name> ? [params?: ParamsOf<Name>] : [params: ParamsOf<Name>]
) => void;

type LibraryNavigation = NavigationProp<ParamListBase> & Pick<StackActionHelpers<ParamListBase>, 'replace' | 'popTo'>;

type Navigation = Pick<LibraryNavigation, 'goBack' | 'canGoBack' | 'setOptions' | 'isFocused'> & {
  /** A cabinet that lies beneath is returned to. Any other screen comes to the front, as each exists once. */
  navigate: GoTo;
  /** The same, but the page that it is called from goes. */
  replace: GoTo;
  /** Back to a screen that lies beneath: whatever covers it goes. */
  popTo: GoTo;
};

/** How a screen goes elsewhere. */
export const useNavigation = (): Navigation => useLibraryNavigation<LibraryNavigation>();

/** An address holds only texts: what was a number comes back as one. */
type Received<Params> = { [Key in keyof Params]: number extends Params[Key] ? Params[Key] | string : Params[Key] };

/** What this screen was opened with: `useParams<Screens.MyOrder>()`. Whoever led here had to give what it needs. */
export const useParams = <Name extends Screens>() =>
  (useRoute<RouteProp<Record<string, Received<ParamsOf<Name>>>>>().params ?? {}) as Received<ParamsOf<Name>>;

/** Names one opening of a screen. When the browser's Back or Forward brings the screen back, it is the same one. */
export const useOpening = () => useRoute().key;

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
