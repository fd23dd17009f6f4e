import { NavigationContext, NavigationRouteContext } from '@react-navigation/native';
import type { ComponentProps, ComponentType } from 'react';
import { View } from 'react-native';
import { vi } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { sessionService } from '../src/app/sessionService';
import { AppStore, addSlices } from '../src/app/store';
import { useSession } from '../src/features/session';
import { Alerts } from '../src/hosts/Alerts';
import { Toasts } from '../src/services';
import { slices } from '../src/slices';
import { MediaQueryContextProvider, PageContainer } from '../src/ui';
import { connect } from './connect';
import { findPerson, rememberAs } from './connectAs';
import { createSandbox } from './sandbox';

const HEIGHT = 800;

type Opening = {
  /** The phone number of who is signed in; nobody without one. */
  as?: string;
  width?: number;
  /** What the screen is opened with. */
  params?: object;
  /** With its world as the test needs it. */
  sandbox?: ReturnType<typeof createSandbox>;
};

/** Of the library's many operations screens use a few. */
type Navigation = NonNullable<ComponentProps<typeof NavigationContext.Provider>['value']>;

/**
 * Opens a screen as the app does: with its slices, alerts and toasts, signed in at the sandbox. Only the way to other
 * screens ends here: the test sees where it would have led.
 *
 *   const { navigate, sandbox } = await openScreen(MyOrder, { as: BORIS, width: 390, params: { id: 7 } });
 */
export const openScreen = async (
  Screen: ComponentType,
  { as, width = 1000, params = {}, sandbox = createSandbox() }: Opening = {},
) => {
  const navigation = {
    navigate: vi.fn(),
    replace: vi.fn(),
    popTo: vi.fn(),
    goBack: vi.fn(),
    setOptions: vi.fn(),
    canGoBack: () => true,
    isFocused: () => true,
    addListener: () => () => {},
  };
  // The store outlives a test, and with it whoever was signed in.
  await sessionService.logout();
  connect(sandbox);
  if (as) await rememberAs(sandbox, findPerson(sandbox, as));
  addSlices(slices);
  await page.viewport(width, HEIGHT);
  await render(
    <AppStore slices={{ session: useSession }} isReady={({ session }) => session.state.ready}>
      <MediaQueryContextProvider responsive={false}>
        <NavigationContext.Provider value={navigation as unknown as Navigation}>
          <NavigationRouteContext.Provider value={{ key: 'screen', name: 'Screen', params }}>
            <View style={{ height: HEIGHT }}>
              <PageContainer>
                <Screen />
                <Toasts />
                <Alerts />
              </PageContainer>
            </View>
          </NavigationRouteContext.Provider>
        </NavigationContext.Provider>
      </MediaQueryContextProvider>
    </AppStore>,
  );
  return { ...navigation, sandbox };
};
