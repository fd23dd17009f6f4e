/*
 * Checks the reference routes by sending requests through a whole sandbox and counting the names
 * that come back, so the expected numbers depend on the sandbox's own data.
 */
import { expect, it } from 'vitest';
import { createSandbox } from '..';

const sandbox = createSandbox({ now: '2026-03-10T12:00:00' });

/**
 * Brings replies to one form: an array stays flat, a single object becomes a list of one, and an
 * empty body, as for a point at sea, becomes an empty list.
 */
const names = async (path: string) => {
  const reply = await sandbox.fetch(new Request(`http://sandbox/api/${path}`));
  const text = await reply.text();
  const found: { name?: string; cityName?: string }[] = text ? [JSON.parse(text)].flat() : [];
  return found.map(({ cityName, name }) => cityName ?? name);
};

// The 30 institutions show the cut at `maxResults`; the 20 of one city stay below it, so there the
// filter decides.
it.each([
  { what: 'all goals of a subject', path: 'subjects/additions?subjectId=8&categoryId=', found: 3 },
  { what: 'no final exam for a first-grader', path: 'subjects/additions?subjectId=8&categoryId=2', found: 1 },
  { what: 'a phrase in any case', path: 'searchSubjects?pattern=егэ ПО&max=50', found: 1 },
  { what: 'one page of institutions', path: 'institutions/search?localityId=&query=&maxResults=30', found: 30 },
  { what: 'the institutions of a city', path: 'institutions/search?localityId=1&query=&maxResults=30', found: 20 },
  { what: 'the region of a position', path: 'areas/getByCoords?lat=59.9&lon=30.4', found: 1 },
  { what: 'no region at sea', path: 'areas/getByCoords?lat=0&lon=0', found: 0 },
])('finds $what', async ({ path, found }) => {
  expect(await names(path)).toHaveLength(found);
});
