/*
 * Drives the hook with faked connection events and counts how often the app is told of a return.
 */
import { expect, it, vi } from 'vitest';
import { renderHook } from 'vitest-browser-react';
import { AppEvents, subscribe } from './app/events';
import { useAppState } from './useAppState';

it('takes whoever has his connection back for one who comes back', async () => {
  await renderHook(() => useAppState());
  const comeBack = vi.fn();
  const stop = subscribe(AppEvents.FOREGROUND_STATE, comeBack);
  const connection = vi.spyOn(navigator, 'onLine', 'get');
  const becomes = (name: 'online' | 'offline') => {
    connection.mockReturnValue(name === 'online');
    window.dispatchEvent(new Event(name));
    return comeBack.mock.calls.length;
  };
  // The first `online` follows no loss and the last one repeats, so only the third step adds a
  // call.
  expect([becomes('online'), becomes('offline'), becomes('online'), becomes('online')]).toEqual([0, 0, 1, 1]);
  connection.mockRestore();
  stop();
});
