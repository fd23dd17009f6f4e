import { StatusBar } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { AppStore } from './app/store';
import { Palette } from './app/theme';
import { Alerts } from './hosts/Alerts';
import { Analytics } from './hosts/Analytics';
import { ErrorBoundary } from './hosts/ErrorBoundary';
import { Cabinet } from './navigation/Cabinet';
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
            </PageContainer>
          </MediaQueryContextProvider>
        </AppStore>
      </Analytics>
    </ErrorBoundary>
  );
};

export const App = () => (
  <SafeAreaProvider>
    <StatusBar backgroundColor={Palette.White()} barStyle="dark-content" />
    <UniversalApp />
  </SafeAreaProvider>
);
