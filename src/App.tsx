import { useEffect, useState } from 'react';
import { StatusBar } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { AppStore } from './app/store';
import { Palette } from './app/theme';
import { Alerts } from './hosts/Alerts';
import { Analytics } from './hosts/Analytics';
import { ErrorBoundary } from './hosts/ErrorBoundary';
import { NoInternet } from './hosts/NoInternet';
import { Cabinet } from './navigation/Cabinet';
import { loadFonts } from './platform/fonts';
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

/** Text drawn before its font is known would stay in the system's. */
const useFonts = () => {
  const [areReady, setAreReady] = useState(false);
  useEffect(() => {
    loadFonts()
      .catch((error) => console.error(error))
      .finally(() => setAreReady(true));
  }, []);
  return areReady;
};

export const App = () => (
  <SafeAreaProvider>
    <StatusBar backgroundColor={Palette.White()} barStyle="dark-content" />
    {useFonts() && <UniversalApp />}
  </SafeAreaProvider>
);
