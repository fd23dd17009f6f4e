import { NavigationContainer } from '@react-navigation/native';
import { Screens } from '../app/navigation';
import { useSelector } from '../app/store';
import { mediaQueries } from '../app/theme';
import { ExternalActionsHandling } from './ExternalActionsHandling';
import { linkingOptions } from './linkingOptions';
import { getRoleRoots } from './roles';
import { clientRoutes, openRoutes, rootRoutes, type StackRoute, signInRoutes, teacherRoutes } from './routes';
import { createCabinetStackNavigator } from './stack/CabinetStackNavigator';
import type { CabinetStackOptions } from './stack/options';

const Stack = createCabinetStackNavigator();

const forAllRoutes: CabinetStackOptions = { innerContainerMaxWidth: mediaQueries.lg.minWidth };
const forRoots: CabinetStackOptions = { rootScreen: true };
const forSignIn: CabinetStackOptions = { rootScreen: true, title: 'Вход в ЛК' };

const documentTitle = { formatter: (options?: { title?: string }) => options?.title ?? 'DOVRELA' };

const toScreen = ({ name, component, options }: StackRoute) => (
  <Stack.Screen key={name} name={name} component={component} options={options} />
);

/** Roots and sign-in forms exist once: going to one brings it to the front. */
const toSingleScreen = ({ name, component }: StackRoute) => (
  <Stack.Screen key={name} name={name} component={component} getId={() => name} />
);

/** The navigation of the whole app: which routes there are follows from who is signed in. */
export const Cabinet = () => {
  const { token, userInfo, currentRole } = useSelector(({ session }) => ({
    token: session.state.token,
    userInfo: session.state.userInfo,
    currentRole: session.state.currentRole,
  }));
  const roots = token ? getRoleRoots(userInfo?.roles ?? [], currentRole) : [];
  const initialRouteName = roots[0];

  return (
    <NavigationContainer
      documentTitle={documentTitle}
      linking={{ ...linkingOptions, config: { ...linkingOptions.config, initialRouteName } }}
    >
      <Stack.Navigator screenOptions={forAllRoutes}>
        <Stack.Group screenOptions={forRoots}>
          {roots.flatMap((name) => {
            const component = rootRoutes[name];
            return component ? [toSingleScreen({ name, component })] : [];
          })}
        </Stack.Group>
        {roots.includes(Screens.Teacher) && teacherRoutes.map(toScreen)}
        {roots.includes(Screens.Client) && clientRoutes.map(toScreen)}
        {!token && <Stack.Group screenOptions={forSignIn}>{signInRoutes.map(toSingleScreen)}</Stack.Group>}
        {openRoutes.map(toScreen)}
      </Stack.Navigator>
      <ExternalActionsHandling />
    </NavigationContainer>
  );
};
