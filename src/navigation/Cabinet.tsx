import { NavigationContainer } from '@react-navigation/native';
import { type ReactElement, useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { Screens } from '../app/navigation';
import { useSelector } from '../app/store';
import { mediaQueries } from '../app/theme';
import { Spinner } from '../ui';
import { ExternalActionsHandling } from './ExternalActionsHandling';
import { rootScreens, useFirstScreen } from './firstScreen';
import { linkingOptions } from './linkingOptions';
import { MissingUser } from './MissingUser';
import { getRoleRoots } from './roles';
import { clientRoutes, notFoundRoute, openRoutes, type Route, signInRoutes, teacherRoutes } from './routes';
import { createCabinetStackNavigator } from './stack/CabinetStackNavigator';
import type { CabinetStackOptions } from './stack/options';

const Stack = createCabinetStackNavigator();

const forAllRoutes: CabinetStackOptions = { innerContainerMaxWidth: mediaQueries.lg.minWidth };
const forRoots: CabinetStackOptions = { rootScreen: true };
const forSignIn: CabinetStackOptions = { rootScreen: true, canBeLeft: true, title: 'Вход в ЛК' };

type Titles = { title?: string; windowTitle?: string };

const documentTitle = { formatter: (options?: Titles) => options?.windowTitle || (options?.title ?? 'DOVRELA') };

const toScreen = (route: Route<CabinetStackOptions>) => <Stack.Screen key={route.name} {...route} />;

/** Whoever is about to sign in will see a cabinet next; a guest elsewhere won't. */
const BeforeCabinet = ({ children }: { children: ReactElement }) => {
  useEffect(() => {
    const timer = setTimeout(() => Object.values(rootScreens).map((root) => root.load()), 1000);
    return () => clearTimeout(timer);
  }, []);
  return children;
};

/** Since the page was opened. */
let wasSomebodySignedIn = false;

/** The navigation of the whole app: which routes there are follows from who is signed in. */
export const Cabinet = () => {
  const { token, userInfo, currentRole } = useSelector(({ session }) => ({
    token: session.state.token,
    userInfo: session.state.userInfo,
    currentRole: session.state.currentRole,
  }));
  const roots = token ? getRoleRoots(userInfo?.roles ?? [], currentRole) : [];
  const initialRouteName = roots[0];
  const hasNoCabinet = token && !initialRouteName;
  useEffect(() => {
    wasSomebodySignedIn ||= !!token;
  }, [token]);

  if (!useFirstScreen()) return <Spinner style={styles.loading} />;
  // Without the navigation, so that the address is still there when his record comes.
  if (token && !userInfo) return <MissingUser />;

  return (
    <NavigationContainer
      documentTitle={documentTitle}
      linking={{ ...linkingOptions, config: { ...linkingOptions.config, initialRouteName } }}
    >
      <Stack.Navigator
        screenOptions={forAllRoutes}
        // A guest's link opens once he has signed in. What a sign-out leaves in the address isn't for the next user.
        UNSTABLE_routeNamesChangeBehavior={wasSomebodySignedIn ? 'firstMatch' : 'lastUnhandled'}
      >
        <Stack.Group screenOptions={forRoots}>
          {roots.map((name) => toScreen({ name, component: rootScreens[name] }))}
        </Stack.Group>
        {roots.includes(Screens.Teacher) && teacherRoutes.map(toScreen)}
        {roots.includes(Screens.Client) && clientRoutes.map(toScreen)}
        {!token && (
          <Stack.Group
            screenOptions={forSignIn}
            screenLayout={({ children }) => <BeforeCabinet>{children}</BeforeCabinet>}
          >
            {signInRoutes.map(toScreen)}
          </Stack.Group>
        )}
        {/* First of all, since the app opens on the first route: it tells somebody without a cabinet that he has none. */}
        {hasNoCabinet && toScreen(notFoundRoute)}
        {openRoutes.map(toScreen)}
        {!hasNoCabinet && toScreen(notFoundRoute)}
      </Stack.Navigator>
      <ExternalActionsHandling />
    </NavigationContainer>
  );
};

const styles = StyleSheet.create({ loading: { flex: 1 } });
