import { useEffect, useState } from 'react';
import { Screens } from '../app/navigation';
import { readSession } from '../features/session/storage';
import { getRoleRoots } from './roles';
import { firstClientTab, firstTeacherTab, signInRoutes } from './routes';
import { screen } from './screen';

export const rootScreens = {
  [Screens.Teacher]: screen(() => import('./TeacherMain'), firstTeacherTab.component),
  [Screens.Client]: screen(() => import('./ClientMain'), firstClientTab.component),
};

const loadFirstScreen = async () => {
  const { token, userInfo, currentRole } = await readSession();
  const [root] = token ? getRoleRoots(userInfo?.roles ?? [], currentRole) : [];
  await (root ? rootScreens[root] : signInRoutes[0]?.component)?.load();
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
