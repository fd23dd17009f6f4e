/*
 * Builds the root of the app. Safe-area metrics and the gesture root come first, and the rest is
 * mounted once the fonts are ready. Inside, the store receives the session slice and a test of its
 * readiness, and the cabinet shares the page with toasts, alerts and the notice of a lost
 * connection.
 */
import { Dimensions, StatusBar } from 'react-native';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { AppStore } from './app/store';
import { useSession } from './features/session';
import { Alerts } from './hosts/Alerts';
import { Analytics } from './hosts/Analytics';
import { ErrorBoundary } from './hosts/ErrorBoundary';
import { NoInternet } from './hosts/NoInternet';
import { Cabinet } from './navigation/Cabinet';
import { useFonts } from './platform/fonts';
import { Captcha, Toasts } from './services';
import { GestureRoot, MediaQueryContextProvider, PageContainer } from './ui';
import { useAppState } from './useAppState';

/**
 * useAppState runs above all the providers below, so it cannot read any context they give.
 */
const UniversalApp = () => {
  useAppState();
  return (
    <ErrorBoundary>
      <Analytics>
        <AppStore slices={{ session: useSession }} isReady={({ session }) => session.state.ready}>
          <Captcha />
          <MediaQueryContextProvider responsive={false}>
            <PageContainer>
              <Cabinet />
              <Toasts />
              <Alerts />
              <NoInternet />
            </PageContainer>
          </MediaQueryContextProvider>
        </AppStore>
      </Analytics>
    </ErrorBoundary>
  );
};

/** A page learns of its insets only after it has been drawn, and would be drawn without the app until then. */
const windowMetrics = initialWindowMetrics ?? {
  insets: { top: 0, right: 0, bottom: 0, left: 0 },
  frame: { x: 0, y: 0, ...Dimensions.get('window') },
};

/**
 * useFonts is a hook and has to be called on every render, so it stays on the left of &&.
 */
export const App = () => (
  <SafeAreaProvider initialMetrics={windowMetrics}>
    <StatusBar barStyle="dark-content" />
    <GestureRoot>{useFonts() && <UniversalApp />}</GestureRoot>
  </SafeAreaProvider>
);
