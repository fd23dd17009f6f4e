import { beforeEach, expect, it, vi } from 'vitest';
import { AppEvents, emit } from './events';
import { noteSignOut } from './latest';
import { untilDone } from './quietly';
import { createSharedRecord } from './sharedRecord';

type Profile = { text: string; price: number; places: readonly string[] };

let server: Profile;
let isOnline: boolean;
/** Calls that are under way until they are let through. */
let held: (() => void)[] | undefined;

const call = async <Answer>(answer: () => Answer) => {
  await new Promise<void>((resolve) => (held ? held.push(resolve) : resolve()));
  if (!isOnline) throw new Error('offline');
  return answer();
};

const open = async () => {
  let shown: Profile | undefined;
  const told: unknown[] = [];
  const record = createSharedRecord<Profile>({
    read: () => {
      const present = server;
      return call(() => present);
    },
    write: (profile) =>
      call(() => {
        server = profile;
        return profile;
      }),
    show: (profile) => {
      shown = profile;
    },
    tell: (saving, error) => told.push(error ?? saving),
  });
  record.take(await record.read());
  return { ...record, told, getShown: () => shown };
};

const withPrice = (price: number) => (profile: Profile) => ({ ...profile, price });
const withPlace = (place: string) => (profile: Profile) => ({ ...profile, places: [...profile.places, place] });

beforeEach(() => {
  server = { text: 'Физика', price: 1000, places: ['Сосновая'] };
  isOnline = true;
  held = undefined;
});

it('sends what was changed here on top of what was written elsewhere', async () => {
  const { change, getShown } = await open();
  server = { ...server, text: 'Физика и химия', places: ['Сосновая', 'с телефона'] };
  await Promise.all([change(withPrice(1500)), change(withPlace('отсюда'))]);
  expect(server).toEqual({ text: 'Физика и химия', price: 1500, places: ['Сосновая', 'с телефона', 'отсюда'] });
  expect(getShown()).toEqual(server);
});

it('keeps what did not get through for the next save', async () => {
  const { change, isUnsaved, getShown, told } = await open();
  isOnline = false;
  await change(withPrice(1500));
  expect([isUnsaved(), getShown()?.price, told]).toEqual([true, 1500, [true, new Error('offline')]]);
  isOnline = true;
  await change(withPlace('отсюда'));
  expect(server).toMatchObject({ price: 1500, places: ['Сосновая', 'отсюда'] });
  expect([isUnsaved(), told.at(-1)]).toEqual([false, false]);
});

it('tells of no failure that the next save makes good', async () => {
  const { change, told } = await open();
  held = [];
  const first = change(withPrice(1500));
  await vi.waitFor(() => expect(held).toHaveLength(1));
  const next = change(withPlace('отсюда'));
  const [fail] = held;
  held = undefined;
  isOnline = false;
  fail?.();
  await first;
  isOnline = true;
  await next;
  expect(server).toMatchObject({ price: 1500, places: ['Сосновая', 'отсюда'] });
  expect(told).toEqual([true, true, true, false]);
});

it('takes no answer that was given before a save', async () => {
  const { change, read, take, getShown } = await open();
  held = [];
  const reading = read().then(take);
  const [answer] = held;
  held = undefined;
  await change(withPrice(1500));
  answer?.();
  await reading;
  expect(getShown()?.price).toBe(1500);
});

it('sends at once, on what was read before, when the page may end, and mends that if it lives on', async () => {
  const { change } = await open();
  server = { ...server, places: ['Сосновая', 'с телефона'] };
  held = [];
  const saved = change(withPrice(1500));
  await vi.waitFor(() => expect(held).toHaveLength(1));
  emit(AppEvents.BACKGROUND_STATE);
  await vi.waitFor(() => expect(held).toHaveLength(2));
  held[1]?.();
  await vi.waitFor(() => expect(server).toEqual({ text: 'Физика', price: 1500, places: ['Сосновая'] }));
  held[0]?.();
  await vi.waitFor(() => expect(held).toHaveLength(3));
  held[2]?.();
  await saved;
  expect(server).toEqual({ text: 'Физика', price: 1500, places: ['Сосновая', 'с телефона'] });
});

it('is waited for by whoever signs out, however quietly it is sent', async () => {
  const { change, isUnsaved } = await open();
  held = [];
  change(withPrice(1500));
  setTimeout(() => {
    const [answer] = held ?? [];
    held = undefined;
    answer?.();
  }, 20);
  await untilDone();
  expect(isUnsaved()).toBe(false);
});

it('sends nothing once its user has signed out', async () => {
  const { change, isUnsaved } = await open();
  held = [];
  const saved = change(withPrice(1500));
  await vi.waitFor(() => expect(held).toHaveLength(1));
  noteSignOut();
  held[0]?.();
  await saved;
  expect([server.price, isUnsaved()]).toEqual([1000, false]);
});
