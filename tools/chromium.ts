import { execFileSync } from 'node:child_process';

/** The browser that tests and measurements drive: the one named by the setting CHROMIUM, else the first on PATH. */
export const findChromium = () => {
  if (process.env.CHROMIUM) return process.env.CHROMIUM;
  for (const name of ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable']) {
    try {
      return execFileSync('which', [name], { encoding: 'utf8' }).trim();
    } catch {
      // Not this one.
    }
  }
  throw new Error('Нужен браузер Chromium: установите его или укажите путь в настройке CHROMIUM.');
};

/** Without these the browser looks for its maker's servers at every start. */
export const quietChromium = ['--disable-background-networking', '--disable-component-update', '--disable-sync'];
