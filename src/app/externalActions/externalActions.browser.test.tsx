/*
 * Checks how `useExternalActions` turns emitted events into callbacks or opened addresses. The
 * hook is mounted before each test with a recorder in place of real callbacks, so a test emits an
 * event and compares what was called.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { cleanup, renderHook } from 'vitest-browser-react';
import { openUrl } from '../../platform/openUrl';
import { AppEvents, emit } from '../events';
import { type ExternalActionCallbacks, useExternalActions } from '.';

vi.mock('../../platform/openUrl');

const called: [name: string, ...inputs: unknown[]][] = [];
/**
 * Any property read gives a function that notes its name and inputs, so a call to an unexpected
 * callback shows up as well. It returns true for one address only, which tells the hook that the
 * app has handled it.
 */
const recorder = new Proxy({} as ExternalActionCallbacks, {
  get:
    (_, name: string) =>
    (...inputs: unknown[]) => {
      called.push([name, ...inputs]);
      return inputs[0] === 'https://site.test/own';
    },
});

beforeEach(async () => {
  called.length = 0;
  for (const method of ['error', 'log'] as const) vi.spyOn(console, method).mockImplementation(() => {});
  await renderHook(() => useExternalActions(recorder));
});

it.each([
  {
    action: 'ORDER',
    actionParams: '{"orderId":5}',
    recipientId: '123',
    call: ['showNewOrder', { orderId: 5, recipientId: 123 }],
  },
  { action: 'ORDER', actionParams: '', recipientId: '0', call: ['showNewOrder', { recipientId: 0 }] },
  { action: 'MY_ORDER', actionParams: '{"orderId":7}', call: ['showMyOrder', { orderId: 7 }] },
  { action: 'VERIFICATION', call: ['showVerification'] },
])('leads $action to its callback', ({ call, ...record }) => {
  // The record's `recipientId` is a text and reaches the callback as a number: '123' becomes 123,
  // and '0' becomes 0 rather than being left out. Empty `actionParams` add no fields.
  emit(AppEvents.EXTERNAL_ACTION, record);
  expect(called).toEqual([call]);
});

it('ignores actions without a place, and prints parameters that cannot be read', () => {
  emit(AppEvents.EXTERNAL_ACTION, { action: 'CLIENT_ORDER', actionParams: '{"orderId":7}' });
  // Checked before the second emit, so that the single error counted below can come only from the
  // unreadable parameters.
  expect(console.error).not.toHaveBeenCalled();
  emit(AppEvents.EXTERNAL_ACTION, { action: 'MY_ORDER', actionParams: '{orderId' });
  expect(called).toEqual([]);
  expect(console.error).toHaveBeenCalledOnce();
});

it('leads the press that opened the app as soon as there is a screen to lead from', async () => {
  // Unmounts the hook from `beforeEach`, so the action is emitted while nothing is there to lead
  // it; it must be delivered once the hook mounts again.
  await cleanup();
  emit(AppEvents.EXTERNAL_ACTION, { action: 'MY_ORDER', actionParams: '{"orderId":7}' });
  expect(called).toEqual([]);
  await renderHook(() => useExternalActions(recorder));
  expect(called).toEqual([['showMyOrder', { orderId: 7 }]]);
});

it('opens only those addresses outside that the app did not handle', () => {
  emit(AppEvents.EXTERNAL_ACTION_WITH_URL, 'https://site.test/own');
  emit(AppEvents.EXTERNAL_ACTION_WITH_URL, 'https://site.test/other');
  expect(vi.mocked(openUrl).mock.calls).toEqual([['https://site.test/other']]);
});
