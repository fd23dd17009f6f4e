import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { createSandbox, type Sandbox } from '../../sandbox';
import { connectAs } from '../../sandbox/connectAs';
import * as api from './reference';

let sandbox: Sandbox;

beforeEach(() => {
  sandbox = createSandbox();
  connectAs(sandbox);
});

it.each([
  {
    path: '/api/subjects/additions',
    call: () => api.getSubjectAdditionsMiddleware({ subjectId: 8 }),
    query: '?subjectId=8&categoryId=',
  },
  {
    path: '/api/institutions/search',
    call: () => api.getInstitutionsMW({ localityId: 0, query: '' }),
    query: '?localityId=&query=&maxResults=30',
  },
  {
    path: '/api/schools/search',
    call: () => api.getSchoolsMW({ localityId: 2, query: 'Школа 8&15' }),
    query: `?localityId=2&query=${encodeURIComponent('Школа 8&15')}&maxResults=100`,
  },
  {
    path: '/api/searchSubjects',
    call: () => api.getSearchSubjectsMiddleware({ pattern: 'C#' }),
    query: '?pattern=C%23&max=50',
  },
])('asks $path with "$query"', async ({ path, call, query }) => {
  expect(await call()).toBeInstanceOf(Array);
  expect(sandbox.requests(path)).toMatchObject([{ query }]);
});

it('finds an address with a comma, as it was typed, and its parts', async () => {
  const [suggestion] = await api.getAddressesMiddleware({ areaId: 1, query: 'ул., д. 1' });
  expect(suggestion).toMatchObject({ details: { house: expect.stringMatching(/^1/) } });
  expect(await api.checkAddressMW({ areaId: 1, address: suggestion?.value ?? '' })).toEqual(suggestion);
});

describe('the region of the device', () => {
  type Geolocation = { getCurrentPosition: (succeed: (fix: object) => void, fail: (error: Error) => void) => void };

  const locate = (geolocation?: Geolocation) => {
    vi.stubGlobal('navigator', { geolocation });
    return api.getCurrentAreaMiddleware();
  };

  afterEach(() => void vi.unstubAllGlobals());

  it.each([
    { place: 'in a city', latitude: 59.9, longitude: 30.4, cityName: 'Санкт-Петербург' },
    { place: 'at sea', latitude: 0, longitude: 0, cityName: undefined },
  ])('$place', async ({ cityName, ...coords }) => {
    const area = await locate({ getCurrentPosition: (succeed) => succeed({ coords }) });
    expect(area?.cityName).toBe(cityName);
  });

  it('is not asked for without a position', async () => {
    const denied = new Error('User denied Geolocation');
    await expect(locate({ getCurrentPosition: (_succeed, fail) => fail(denied) })).rejects.toBe(denied);
    await expect(locate()).rejects.toThrow();
    expect(sandbox.requests('/api/areas/getByCoords')).toEqual([]);
  });
});
