import { playwright } from '@vitest/browser-playwright';
import { defineConfig } from 'vitest/config';
import { findChromium, quietChromium } from './tools/chromium';
import { reactNativeWeb } from './tools/reactNativeWeb';

export default defineConfig({
  test: {
    projects: [
      {
        plugins: [
          reactNativeWeb({
            EXPO_PUBLIC_HOST: 'http://cabinet.test',
            EXPO_PUBLIC_SITE_URL: 'http://site.test',
            EXPO_PUBLIC_ANALYTICS_KEY: 'analytics-key',
          }),
        ],
        test: {
          name: 'node',
          setupFiles: ['./tools/nodeTests.ts'],
          include: ['src/**/*.test.{ts,tsx}', 'sandbox/**/*.test.ts', 'tools/**/*.test.ts'],
          exclude: ['**/*.browser.test.tsx'],
          server: { deps: { inline: [/react-native/, /@react-navigation/, /expo/] } },
        },
      },
      {
        plugins: [reactNativeWeb()],
        optimizeDeps: {
          include: [
            'react',
            'react/jsx-runtime',
            'react/jsx-dev-runtime',
            'react-dom',
            'react-dom/client',
            'react-native-web',
            'react-native-safe-area-context',
            '@react-navigation/native',
            '@mdi/js',
            'dayjs',
            'dayjs/locale/ru',
            'dayjs/plugin/customParseFormat',
            'dayjs/plugin/isBetween',
            'dayjs/plugin/localizedFormat',
            'dayjs/plugin/utc',
            'libphonenumber-js/min',
            'hono',
            'hono/cors',
            'vitest-browser-react',
          ],
        },
        test: {
          name: 'browser',
          include: ['src/**/*.browser.test.tsx'],
          setupFiles: ['./tools/browserTests.ts'],
          browser: {
            enabled: true,
            headless: true,
            screenshotFailures: false,
            provider: playwright({ launchOptions: { executablePath: findChromium(), args: quietChromium } }),
            instances: [{ browser: 'chromium', viewport: { width: 1000, height: 800 } }],
          },
        },
      },
      {
        test: {
          name: 'journeys',
          include: ['e2e/**/*.test.ts'],
          globalSetup: './e2e/setup/build.ts',
          testTimeout: 60_000,
          hookTimeout: 120_000,
        },
      },
    ],
  },
});
