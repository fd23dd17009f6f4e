import { playwright } from '@vitest/browser-playwright';
import { defineConfig } from 'vitest/config';
import { findChromium, quietChromium } from './tools/chromium';
import { keptModules } from './tools/keptModules';
import { reactNativeWeb } from './tools/reactNativeWeb';
import { retriedTests } from './tools/retriedTests';

const browser = playwright({
  // A press that never lands says why, long before the test's own limit.
  actionTimeout: 30_000,
  launchOptions: {
    // Looked for when the first browser test starts: tests in Node do without.
    get executablePath() {
      return findChromium();
    },
    args: quietChromium,
  },
});

export default defineConfig({
  test: {
    reporters: process.env.GITHUB_ACTIONS ? ['default', 'github-actions', retriedTests] : ['default', retriedTests],
    // What the app says in the console matters only where a test fails.
    silent: 'passed-only',
    // Read here only, not in a project.
    browser: { connectTimeout: 300_000 },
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
          include: ['src/**/*.test.{ts,tsx}', '{sandbox,tools,native}/**/*.test.ts'],
          exclude: ['**/*.browser.test.tsx'],
          server: { deps: { inline: [/react-native/, /@react-navigation/, /expo/] } },
        },
      },
      {
        plugins: [reactNativeWeb(), keptModules()],
        // Packages that a test meets only while it runs would reload the page under it.
        optimizeDeps: {
          entries: ['src/**/*.browser.test.tsx'],
          include: ['react/jsx-dev-runtime', 'react-dom/client', 'react-native-webview', 'vitest-browser-react'],
        },
        test: {
          name: 'browser',
          attachmentsDir: 'dist/failures',
          include: ['src/**/*.browser.test.tsx'],
          // Only what never comes fails a test: a busy machine draws late.
          testTimeout: 90_000,
          expect: { poll: { timeout: 30_000 } },
          retry: process.env.CI ? 2 : 0,
          setupFiles: ['./tools/browserTests.ts', './tools/testStorage.ts'],
          browser: {
            enabled: true,
            headless: true,
            screenshotDirectory: 'dist/failures',
            provider: browser,
            instances: [{ browser: 'chromium', viewport: { width: 1000, height: 800 } }],
          },
        },
      },
      {
        test: {
          name: 'journeys',
          // They wait for the page as a person does: beside all the other tests it would come late.
          sequence: { groupOrder: 1 },
          // The screens are opened side by side, and a page mostly waits.
          maxConcurrency: 10,
          include: ['e2e/**/*.test.ts'],
          globalSetup: './e2e/setup/build.ts',
          testTimeout: 180_000,
          retry: process.env.CI ? 2 : 0,
          hookTimeout: 120_000,
        },
      },
    ],
  },
});
