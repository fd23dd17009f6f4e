import { mkdtempSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { compileModsAsync } from 'expo/config-plugins';
import { expect, it } from 'vitest';
import identity from '../../src/app/identity.json';
import withYookassa from './plugin';

const { ios, android } = identity.scheme;

/** What the native projects would be told, without making them. */
const generate = async () => {
  const app = {
    name: 'App',
    slug: 'app',
    ios: {
      bundleIdentifier: 'com.example.app',
      infoPlist: {
        CFBundleURLTypes: [{ CFBundleURLSchemes: ['other'] }],
        NSAppTransportSecurity: { NSAllowsLocalNetworking: true },
      },
    },
    android: { package: 'com.example.app' },
  };
  const { _internal } = await compileModsAsync(withYookassa(app, { scheme: identity.scheme, sources: {} }), {
    projectRoot: mkdtempSync(join(tmpdir(), 'app-')),
    platforms: ['ios', 'android'],
    introspect: true,
  });
  return _internal?.modResults;
};

it('leads back from a bank’s app, and keeps what else the app is told', async () => {
  const results = await generate();
  const { infoPlist } = results.ios;
  expect(infoPlist.CFBundleURLTypes).toMatchObject([{ CFBundleURLSchemes: ['other'] }, { CFBundleURLSchemes: [ios] }]);
  expect(infoPlist.NSAppTransportSecurity).toMatchObject({ NSAllowsLocalNetworking: true });
  expect(infoPlist.NSAppTransportSecurity).not.toMatchObject({ NSAllowsArbitraryLoads: true });

  // The SDK's own screen answers to it. With one of ours besides, the phone would ask which of them to open.
  expect(JSON.stringify(results.android.strings)).toContain(android);
  expect(JSON.stringify(results.android.manifest)).not.toContain(android);
});
