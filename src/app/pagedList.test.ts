import { beforeEach, expect, it, vi } from 'vitest';
import { AppEvents, emit } from './events';
import { noteSignOut } from './latest';
import { createPagedList, type PagedList } from './pagedList';

type Row = { id: number };

const numbers = (from: number, to: number) => Array.from({ length: to - from }, (_, index) => from + index);
const rows = (ids: number[]): Row[] => ids.map((id) => ({ id }));

/** What the server has, by their ids. */
let server: number[];
let asked: unknown[];

/** A list with its state in a variable. */
const start = (source: Pick<Parameters<typeof createPagedList<Row>>[0], 'loadIds' | 'loadPage' | 'renewed'>) => {
  let state: PagedList<Row> = { items: [], position: 0, loading: false, empty: false };
  const write = (next: PagedList<Row>) => {
    state = next;
  };
  const list = createPagedList({ read: () => state, write, pageSize: 4, ...source });
  return { ...list, read: () => state, shown: () => state.items.map(({ id }) => id) };
};

const byOffset = {
  loadPage: async ({ offset }: { offset: number }) => {
    asked.push(offset);
    return rows(server.slice(offset, offset + 4));
  },
};

const idsFirst = {
  loadIds: async () => [...server],
  loadPage: async ({ ids }: { ids: number[] }) => {
    asked.push(ids);
    return rows(ids.filter((id) => server.includes(id)));
  },
};

beforeEach(() => {
  server = numbers(0, 10);
  asked = [];
});

it('by offset, loads until a page is empty', async () => {
  const { loadNext, shown, read } = start(byOffset);
  for (let load = 0; load < 6; load += 1) await loadNext();
  expect(shown()).toEqual(server);
  expect(asked).toEqual([0, 4, 8, 12]);
  expect(read()).toMatchObject({ loading: false, empty: false });
});

it('goes past a page whose records have all gone since the ids came', async () => {
  const { loadNext, shown } = start(idsFirst);
  await loadNext();
  server = [0, 1, 2, 3, 9];
  await loadNext();
  expect(shown()).toEqual([0, 1, 2, 3, 9]);
});

it.each([
  ['by offset', byOffset],
  ['with ids first', idsFirst],
])('skips nothing after an item was removed: %s', async (_kind, source) => {
  const { loadNext, remove, shown } = start(source);
  await loadNext();
  server = server.filter((id) => id !== 2);
  remove(2);
  await loadNext();
  expect(shown()).toEqual([0, 1, 3, 4, 5, 6, 7]);
});

it.each([1, 4])('repeats nothing when %i new ones come to the top while it is read on', async (count) => {
  const { loadNext, shown } = start(byOffset);
  await loadNext();
  server = [...numbers(20, 20 + count), ...server];
  for (let load = 0; load < 4; load += 1) await loadNext();
  expect(shown()).toEqual(numbers(0, 10));
});

it('is empty when there is nothing, and when the last item has been removed', async () => {
  server = [7];
  const { loadNext, remove, read } = start(idsFirst);
  await loadNext();
  expect(read().empty).toBe(false);
  remove(7);
  expect(read().empty).toBe(true);
});

it('begun anew, it takes no notice of what was on its way; nor after a sign-out', async () => {
  const { loadNext, reload, shown } = start(byOffset);
  await loadNext();
  const late = loadNext();
  server = numbers(50, 60);
  await Promise.all([late, reload()]);
  expect(shown()).toEqual([50, 51, 52, 53]);

  const ofTheUserBefore = loadNext();
  noteSignOut();
  await ofTheUserBefore;
  expect(shown()).toHaveLength(4);
});

it('loads one page at a time, and nothing after a failure until the retry', async () => {
  const loadPage = vi.fn(byOffset.loadPage).mockRejectedValueOnce(new Error('offline'));
  const { loadNext, retry, read, shown } = start({ loadPage });
  await Promise.all([loadNext(), loadNext()]);
  await loadNext();
  expect(loadPage).toHaveBeenCalledOnce();
  expect(read()).toMatchObject({ loading: false, error: new Error('offline') });
  await retry();
  expect(shown()).toEqual([0, 1, 2, 3]);
});

it.each([
  ['by offset', byOffset],
  ['by ids', idsFirst],
])('%s, is read anew as far as it was read when its reader comes back', async (_how, source) => {
  const { loadNext, shown, read, cancel } = start({ ...source, renewed: true });
  await loadNext();
  await loadNext();
  server = [20, 21, ...numbers(1, 12)];
  emit(AppEvents.FOREGROUND_STATE);
  await vi.waitFor(() => expect(shown()).toEqual(server.slice(0, source === byOffset ? 8 : 12)));
  expect(read().loading).toBe(false);
  while ((await loadNext()).length);
  expect(shown()).toEqual(server);
  cancel();
});

it('reads no more pages of a list that is closed meanwhile', async () => {
  let onPage = () => {};
  const loadPage = (page: { ids: number[] }) => {
    onPage();
    return idsFirst.loadPage(page);
  };
  const { loadNext, cancel } = start({ ...idsFirst, loadPage, renewed: true });
  while ((await loadNext()).length);
  asked = [];
  onPage = cancel;
  emit(AppEvents.FOREGROUND_STATE);
  await vi.waitFor(() => expect(asked).not.toEqual([]));
  await new Promise((resolve) => setTimeout(resolve, 20));
  expect(asked).toHaveLength(1);
});
