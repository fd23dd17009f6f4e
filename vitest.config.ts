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
          setupFiles: ['./tools/testStorage.ts'],
          include: ['src/**/*.test.{ts,tsx}', 'sandbox/**/*.test.ts', 'tools/**/*.test.ts'],
          exclude: ['**/*.browser.test.tsx'],
          server: { deps: { inline: [/react-native/, /@react-navigation/, /expo/] } },
        },
      },
      {
        plugins: [reactNativeWeb()],
        // Packages that a test meets only while it runs would reload the page under it.
        optimizeDeps: {
          entries: ['src/**/*.browser.test.tsx'],
          include: ['react/jsx-dev-runtime', 'react-dom/client', 'react-native-webview', 'vitest-browser-react'],
        },
        test: {
          name: 'browser',
          include: ['src/**/*.browser.test.tsx'],
          // A busy machine draws late.
          expect: { poll: { timeout: 5000 } },
          setupFiles: ['./tools/browserTests.ts', './tools/testStorage.ts'],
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
