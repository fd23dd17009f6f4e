/*
 * Starts the showroom page: it mounts the providers and hosts that components rely on, then the
 * showroom inside them. Nothing is drawn until the fonts are ready. The exhibit comes from the
 * third piece of the path, decoded: "/showroom/Rich%20Text" gives "Rich Text", and a shorter path
 * gives an empty string.
 */
import './showroom.css';
import { NavigationContainer } from '@react-navigation/native';
import { createRoot } from 'react-dom/client';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { AppStore } from '../src/app/store';
import { Alerts } from '../src/hosts/Alerts';
import { useFonts } from '../src/platform/fonts';
import { Captcha, Toasts } from '../src/services';
import { slices } from '../src/slices';
import { Showroom } from './Showroom';

/**
 * Given as initial metrics, so the provider need not wait for a measurement before it draws its
 * children.
 */
const noInsets = { insets: { top: 0, right: 0, bottom: 0, left: 0 }, frame: { x: 0, y: 0, width: 0, height: 0 } };

/** All that surrounds a component in the app. Who is signed in on the page is signed in here too. */
const App = () =>
  useFonts() && (
    <SafeAreaProvider initialMetrics={noInsets}>
      <AppStore slices={slices} isReady={({ session }) => session.state.ready}>
        <Captcha />
        <NavigationContainer documentTitle={{ enabled: false }}>
          <Showroom chosen={decodeURIComponent(location.pathname.split('/')[2] ?? '')} />
        </NavigationContainer>
        <Toasts />
        <Alerts />
      </AppStore>
    </SafeAreaProvider>
  );

const root = document.getElementById('root');
if (root) createRoot(root).render(<App />);
