import { execFileSync } from 'node:child_process';

/** The first has no window: a page opens and closes with less work. */
const NAMES = ['chromium-headless-shell', 'chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable'];

const whereIs = (program: string) => {
  try {
    return execFileSync('which', [program], { encoding: 'utf8', stdio: ['ignore', 'pipe', 'ignore'] }).trim();
  } catch {
    return undefined;
  }
};

const onPath = () => NAMES.map(whereIs).find(Boolean);

const canInstall = () => process.getuid?.() === 0 && whereIs('apt-get');

const install = () => {
  console.log('Устанавливается Chromium для тестов');
  execFileSync('apt-get', ['update', '-qq'], { stdio: 'inherit' });
  execFileSync('apt-get', ['install', '-qq', '-y', 'chromium', 'chromium-headless-shell'], { stdio: 'inherit' });
  return onPath();
};

/** The browser for tests and measurements: the one that the setting CHROMIUM names, else the first on PATH. */
export const findChromium = () => {
  const found = process.env.CHROMIUM || onPath() || (canInstall() && install());
  if (found) return found;
  throw new Error('Для тестов нужен Chromium: установите его или укажите путь к нему в настройке CHROMIUM.');
};

/** The driver's own list, which ours replaces, and the address bar's suggestions: two pages more for each that opens. */
const unneededFeatures = [
  'WebUIOmniboxPopup',
  'WebUIOmniboxAimPopup',
  'AimEnabled',
  'AvoidCorsURLLoaderRestartOnRedirect',
  'AvoidUnnecessaryBeforeUnloadCheckSync',
  'DestroyProfileOnBrowserClose',
  'HttpsFirstBalancedModeAutoEnable',
  'HttpsUpgrades',
  'LensOverlay',
  'MediaRouter',
  'NetworkTimeServiceQuerying',
  'OptimizationHints',
  'PaintHolding',
  'PreconnectToSearch',
  'SuppressFullscreenFromUnfocusedView',
  'ThirdPartyStoragePartitioning',
];

/** Without these the browser looks for its maker's servers at every start, and is busy with itself. */
export const quietChromium = [
  '--disable-background-networking',
  '--disable-component-update',
  '--disable-sync',
  `--disable-features=${unneededFeatures}`,
];
