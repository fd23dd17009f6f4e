import { expect, it, vi } from 'vitest';
import { localStorage as storage } from '.';

it('packs values into texts and gives them back', async () => {
  await storage.set({ currentRole: 'teacher', deviceId: 42, token: null, perks: [1], zero: 0 });
  expect(localStorage.getItem('@dovrelaAppStore:currentRole')).toBe('teacher');
  expect(await storage.get(['currentRole', 'deviceId', 'token', 'perks', 'zero', 'missing'])).toEqual({
    currentRole: 'teacher',
    deviceId: 42,
    token: null,
    perks: [1],
    zero: '',
    missing: null,
  });
});

it('refuses a call without names before it touches the storage', () => {
  expect(() => storage.set({})).toThrow('Field name must be provided to method set().');
  expect(() => storage.get([])).toThrow('Field name must be provided to method get().');
  expect(() => storage.remove('')).toThrow('Field name must be provided to method remove().');
});

it('forgets a cached value when its time has passed', async () => {
  await storage.setCache({ '/api/areas': [1] }, 1);
  const now = Date.now();
  expect(await storage.getFromCache('/api/areas')).toEqual([1]);
  vi.spyOn(Date, 'now').mockReturnValue(now + 61_000);
  expect(await storage.getFromCache(['/api/areas', 'missing'])).toEqual({ '/api/areas': null, missing: null });
  vi.mocked(Date.now).mockRestore();
});
