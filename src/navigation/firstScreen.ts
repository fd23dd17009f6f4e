import { useEffect, useState } from 'react';
import { Platform } from 'react-native';
import { Screens } from '../app/navigation';
import { readSession } from '../features/session/storage';
import { linkingOptions } from './linkingOptions';
import { getRoleRoots } from './roles';
import { firstClientTab, firstTeacherTab, openRoutes, signInRoutes } from './routes';
import { screen } from './screen';

export const rootScreens = {
  [Screens.Teacher]: screen(() => import('./TeacherMain'), firstTeacherTab.component),
  [Screens.Client]: screen(() => import('./ClientMain'), firstClientTab.component),
};

/** A guest may come to a screen that is open to all: it should stand as soon as the sign-in form would. */
const getAddressedScreen = () => {
  if (Platform.OS !== 'web') return;
  const state = linkingOptions.getStateFromPath(window.location.pathname, linkingOptions.config);
  return openRoutes.find(({ name }) => name === state?.routes.at(-1)?.name)?.component;
};

const loadFirstScreen = async () => {
  const addressedScreen = getAddressedScreen()?.load();
  const { token, userInfo, currentRole } = await readSession();
  const [root] = token ? getRoleRoots(userInfo?.roles ?? [], currentRole) : [];
  await (root ? rootScreens[root] : signInRoutes[0]?.component)?.load();
  await addressedScreen;
};

let isLoaded = false;

/** The scripts of what the app opens with come while the session is still being restored. */
const loading = loadFirstScreen()
  .catch(() => {})
  .then(() => {
    isLoaded = true;
  });

/** Tells when they are there. Drawn earlier, the screen would begin with a spinner that stays for a while. */
export const useFirstScreen = () => {
  const [isReady, setIsReady] = useState(isLoaded);
  useEffect(() => {
    loading.then(() => setIsReady(true));
  }, []);
  return isReady;
};
