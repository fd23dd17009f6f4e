/*
 * Checks the three loaders without a component: each gets a plain store and a server that replies
 * on command, so a test decides when requests end and in what order. Timers are faked, and the
 * typing pause passes only when a test moves the clock. A typical test searches, moves the clock
 * past the pause, settles a request by its index and then reads the state.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { createPlainStore } from '../../app/store';
import { createFacultiesSearch, type FacultiesSearch } from './faculties';
import { createListLoad, createSearch, emptySearch, type Lookup, nothingFound, type Search } from './lookups';

type Named = { name: string };
/**
 * One request: the arguments it was sent with and the two ways to end it. Await either one before
 * reading the state.
 */
type Reply = { asked: unknown[]; answer: (...names: string[]) => Promise<void>; fail: () => Promise<void> };

/** A server that answers when the test says so. */
const createServer = () => {
  // Kept in the order of sending, so reply(1) is the second request whichever is answered first.
  const replies: Reply[] = [];
  const ask = (...asked: unknown[]) =>
    new Promise<Named[]>((resolve, reject) => {
      // The handlers of a promise run after the code that settles it. Moving the fake clock by 0
      // ms lets them finish, so the store is up to date when the await returns.
      const settle = async (end: () => void) => {
        end();
        await vi.advanceTimersByTimeAsync(0);
      };
      replies.push({
        asked,
        answer: (...names) => settle(() => resolve(names.map((name) => ({ name })))),
        fail: () => settle(() => reject(new Error('refused'))),
      });
    });
  const reply = (index: number) => {
    const found = replies[index];
    // Names the request that never left, where reading a missing entry would give only a vague
    // type error.
    if (!found) throw new Error(`Request ${index} was not sent`);
    return found;
  };
  return { ask, reply, asked: () => replies.map(({ asked }) => asked) };
};

const names = ({ found }: Lookup<Named>) => found.map(({ name }) => name);

// The clock has to be faked before a search sets its timer, or the 300 ms would pass in real time.
beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

describe('a search while one types', () => {
  const open = (withinPlace = false) => {
    const server = createServer();
    const [getState, setState] = createPlainStore()<Search<Named>>(emptySearch);
    return { server, getState, ...createSearch(getState, setState, { ask: server.ask, withinPlace }) };
  };

  it('sends one request when the typing rests, with the last text', async () => {
    const { server, search, getState } = open();
    // Each text comes 299 ms after the one before, 1 ms short of the pause, and restarts the
    // timer. So 897 ms go by without a request.
    for (const text of ['К', 'Ка', 'Каз']) {
      search(text);
      await vi.advanceTimersByTimeAsync(299);
    }
    expect(server.asked()).toEqual([]);
    expect(getState()).toMatchObject({ searchTerm: 'Каз', loading: true });
    await vi.advanceTimersByTimeAsync(1);
    // The 0 is what the search passes on when it is given no place.
    expect(server.asked()).toEqual([['Каз', 0]]);
  });

  it('ends with the list of the last text, whatever the order of the replies', async () => {
    const { server, search, getState } = open();
    search('а');
    await vi.advanceTimersByTimeAsync(300);
    search('б');
    await vi.advanceTimersByTimeAsync(300);
    // The second request has already started, so the first is no longer current and its reply is
    // dropped.
    await server.reply(0).answer('а');
    expect(getState()).toMatchObject({ found: [], loading: true });
    await server.reply(1).answer('б');
    expect(names(getState())).toEqual(['б']);
    expect(getState().loading).toBe(false);
  });

  it('goes on waiting when an older request fails, and tells of the last one', async () => {
    const { server, search, getState } = open();
    search('а');
    await vi.advanceTimersByTimeAsync(300);
    search('б');
    // The request for 'б' has not left yet, so 'а' is still the current one. It is the running
    // timer that keeps the state at loading and holds back the failure.
    await server.reply(0).fail();
    expect(getState()).toMatchObject({ loading: true, failed: false });
    await vi.advanceTimersByTimeAsync(300);
    await server.reply(1).fail();
    expect(getState()).toMatchObject({ loading: false, failed: true });
    // The same text again is enough to try once more, and the failure is cleared at once, before
    // the pause is over.
    search('б');
    expect(getState()).toMatchObject({ loading: true, failed: false });
  });

  it('shows nothing of another place', async () => {
    const { server, search, getState } = open(true);
    search('', 1);
    await vi.advanceTimersByTimeAsync(300);
    await server.reply(0).answer('Школа Москвы');
    search('ш', 1);
    await vi.advanceTimersByTimeAsync(300);
    // Place 2 differs from the stored 1, so the list is emptied and the request for 'ш' cancelled
    // right away, without waiting for the pause. Its late reply then changes nothing.
    search('', 2);
    expect(getState().found).toEqual([]);
    await server.reply(1).answer('Школа Москвы');
    expect(getState()).toMatchObject({ found: [], loading: true });
    await vi.advanceTimersByTimeAsync(300);
    await server.reply(2).answer('Школа Казани');
    expect(names(getState())).toEqual(['Школа Казани']);
  });

  it('asks nothing without a place, and keeps its list', async () => {
    const { server, search, getState } = open(true);
    search('', 1);
    await vi.advanceTimersByTimeAsync(300);
    await server.reply(0).answer('Школа');
    // With no place the search stores the text and stops there: no timer starts, and the list
    // stays because null does not count as another place.
    search('ш', null);
    await vi.advanceTimersByTimeAsync(300);
    expect(server.asked()).toHaveLength(1);
    expect(getState()).toMatchObject({ searchTerm: 'ш', found: [{ name: 'Школа' }], loading: false });
  });
});

describe('the faculties of an institution', () => {
  const open = () => {
    const server = createServer();
    const [getState, setState] = createPlainStore()<FacultiesSearch<Named>>(emptySearch);
    return { server, getState, ...createFacultiesSearch(getState, setState, server.ask) };
  };

  it('come once, whole, and are filtered by each edit', async () => {
    const { server, search, getState } = open();
    // Faculties are asked for at once, so the clock need not move. The text is still the one the
    // field opened with when the reply comes, which is why both names show though only one
    // matches.
    search('Физический', 1);
    await server.reply(0).answer('Физический', 'Химический');
    expect(names(getState())).toEqual(['Физический', 'Химический']);
    search('хим', 1);
    expect(names(getState())).toEqual(['Химический']);
    // A single request with the institution's id alone: the text is never sent, and the edit to
    // 'хим' was answered from the faculties already held.
    expect(server.asked()).toEqual([[1]]);
  });

  it('belong to what was typed while they came', async () => {
    const { server, search, getState } = open();
    search('', 1);
    // The same institution is still loading, so no second request leaves. The reply is filtered by
    // the text of that moment, as 'хим' is no longer the '' of the opening.
    search('хим', 1);
    await server.reply(0).answer('Физический', 'Химический');
    expect(names(getState())).toEqual(['Химический']);
  });

  it('that come after the field has closed are not those of the next institution', async () => {
    const { server, search, reset, getState } = open();
    search('', 1);
    // Cancels the request for institution 1 and clears the loading state; the next search then
    // sends its own, found at index 1.
    reset();
    search('', 2);
    await server.reply(0).answer('Физический');
    expect(getState()).toMatchObject({ found: [], loading: true });
    await server.reply(1).answer('Юридический');
    expect(names(getState())).toEqual(['Юридический']);
  });
});

// The first load fills the list, and the second shows the difference: with keepsFound 'Россия'
// stays during the wait, without it the list is emptied as the load starts.
it.each([
  { keepsFound: false, meanwhile: [] },
  { keepsFound: true, meanwhile: ['Россия'] },
])('a list opened again shows $meanwhile until its reply', async ({ keepsFound, meanwhile }) => {
  const server = createServer();
  const [getState, setState] = createPlainStore()<Lookup<Named>>(nothingFound);
  // The void argument lets the load be called with nothing, as a field does when it opens.
  const load = createListLoad<Named, void>(setState, { ask: server.ask, keepsFound });
  load();
  await server.reply(0).answer('Россия');
  load();
  expect(names(getState())).toEqual(meanwhile);
  expect(getState().loading).toBe(true);
  // A failed reload ends the wait in both cases.
  await server.reply(1).fail();
  expect(getState()).toMatchObject({ loading: false, failed: true });
});
