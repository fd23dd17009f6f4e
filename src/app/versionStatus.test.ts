import { Platform } from 'react-native';
import { afterAll, beforeAll, expect, it, vi } from 'vitest';
import { plainAlert } from '../platform/alert';
import { checkVersionStatus } from './versionStatus';

vi.mock('../platform/alert');

const { OS } = Platform;
beforeAll(() => Object.assign(Platform, { OS: 'android' }));
afterAll(() => Object.assign(Platform, { OS }));

it('asks for an update once for each new verdict, and withholds only the first reply to an app no longer supported', () => {
  const replies: [string | null, string | null, boolean, number][] = [
    ['UpToDate', 'UpToDate', true, 0],
    ['Obsolete', 'NotSupported', true, 1],
    ['Obsolete', 'NotSupported', true, 1],
    [null, null, true, 1],
    ['obsolete', null, true, 1],
    [null, 'NotSupported', false, 2],
    [null, 'NotSupported', true, 2],
  ];
  for (const [versionStatus, mobileAppVersionStatus, isHandedOn, prompts] of replies) {
    expect(checkVersionStatus({ versionStatus, mobileAppVersionStatus })).toBe(isHandedOn);
    expect(plainAlert).toHaveBeenCalledTimes(prompts);
  }
});
