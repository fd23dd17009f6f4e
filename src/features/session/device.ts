import { Platform } from 'react-native';
import type { DeviceInfo } from '../../api';
import { versionWithBuild } from '../../app/config';
import { uuid } from '../../platform/uuid';
import { DeviceType, type SessionState } from './state';

const TYPES: Partial<Record<string, DeviceType>> = { ios: DeviceType.IosDevice, android: DeviceType.AndroidDevice };

/** Stands for the push token until there is one. */
export const createAppInstanceId = () => `app-instance-id-${Platform.OS.toUpperCase()}-${uuid()}`;

/** How this installation describes itself to the server. */
export const getDeviceInfo = ({ deviceId, deviceToken, appInstanceId }: SessionState): DeviceInfo => ({
  ...(deviceId ? { id: deviceId } : {}),
  name: Platform.OS,
  os: Platform.OS,
  version: Platform.Version ?? '',
  type: TYPES[Platform.OS] ?? DeviceType.Browser,
  deviceToken: deviceToken || appInstanceId || '',
  appVersion: versionWithBuild,
});
