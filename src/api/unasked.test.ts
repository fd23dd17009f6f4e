/*
 * Checks that requests the user did not ask for fail without an alert. Each row pairs a path with
 * a call; the sandbox is told to drop the next request to that path before the call is made.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { createSandbox } from '../../sandbox';
import { connect } from '../../sandbox/connect';
import { bindAlerts } from '../app/notices';
import * as api from '.';

const device = { deviceToken: 'token', recipientId: '1' };

afterEach(() => bindAlerts());

it.each<[path: string, call: () => Promise<unknown>]>([
  ['/api/messages/unread/count', api.checkForUnreadMessages],
  ['/api/message/markAsRead', () => api.markMessagesAsRead({ messageIds: [1] })],
  ['/api/push/markAsDelivered', () => api.markPushAsDelivered(device)],
  ['/api/push/recipient/markAsRead', () => api.markPushAsRead(device)],
  ['/api/unregDevice', () => api.unregDevice(device)],
  ['/api/teacher/profile/status', api.teacherProfileStatus],
  ['/api/client/markTeacherRequestsAsViewed', () => api.markTeacherRequestsAsViewedMW({ requestIds: [1] })],
  ['/api/areas/getByCoords', () => api.getAreaByGeolocationCoordsMiddleware({ lat: 1, lon: 1 })],
])('nobody has asked for %s, and nobody is told that it failed', async (path, call) => {
  const showAlert = vi.fn();
  bindAlerts(showAlert);
  const sandbox = createSandbox();
  connect(sandbox);
  sandbox.next(path, { drop: true });
  // The rejection proves that the request really failed; without it, a call that succeeded would
  // also leave the alert mock untouched.
  await expect(call()).rejects.toBeDefined();
  expect(showAlert).not.toHaveBeenCalled();
});
