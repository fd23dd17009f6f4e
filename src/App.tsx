import { StatusBar } from 'react-native';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { AppStore } from './app/store';
import { Palette } from './app/theme';
import { Alerts } from './hosts/Alerts';
import { Analytics } from './hosts/Analytics';
import { ErrorBoundary } from './hosts/ErrorBoundary';
import { NoInternet } from './hosts/NoInternet';
import { Cabinet } from './navigation/Cabinet';
import { useFonts } from './platform/fonts';
import { Captcha, Toasts } from './services';
import { slices } from './slices';
import { MediaQueryContextProvider, PageContainer } from './ui';
import { useAppState } from './useAppState';

const UniversalApp = () => {
  useAppState();
  return (
    <ErrorBoundary>
      <Analytics>
        <AppStore slices={slices} isReady={({ session }) => session.state.ready}>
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

export const App = () => (
  <SafeAreaProvider initialMetrics={initialWindowMetrics}>
    <StatusBar backgroundColor={Palette.White()} barStyle="dark-content" />
    {useFonts() && <UniversalApp />}
  </SafeAreaProvider>
);
