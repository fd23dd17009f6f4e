import { describe, expect, it, vi } from 'vitest';
import { AppEvents, emit } from './events';
import { noteSignOut } from './latest';
import { createLoad } from './load';
import { noteWork } from './quietly';

/** A load of whatever it is given, and all that it tells. */
const start = () => {
  const told: unknown[] = [];
  const load = createLoad({
    call: (answer: Promise<string>) => answer,
    tell: (loading, error) => told.push(error ?? loading),
    take: (answer) => told.push(answer),
  });
  return { load, told };
};

const failure = new Error('Ошибка при запросе');

it('tells how it goes', async () => {
  const { load, told } = start();
  await load(Promise.reject(failure));
  await load(Promise.resolve('баланс'));
  expect(told).toEqual([true, failure, true, 'баланс', false]);
});

it.each([
  ['a newer load', ({ load }: ReturnType<typeof start>) => load(Promise.resolve('новый'))],
  ['the end of its screen', ({ load }: ReturnType<typeof start>) => load.cancel()],
  ['a sign-out', noteSignOut],
])('changes nothing after %s', async (_what, happens) => {
  const slice = start();
  const late = [slice.load(Promise.resolve('старый')), slice.load(Promise.reject(failure))];
  await happens(slice);
  await Promise.all(late);
  expect(slice.told).not.toContain('старый');
  expect(slice.told).not.toContain(failure);
});

describe('for whoever comes back', () => {
  let server: string | undefined;
  const soon = () => new Promise((resolve) => setTimeout(resolve));

  const show = async () => {
    const shown: unknown[] = [];
    const load = createLoad({
      call: async (id: number) => {
        const answer = server && `${server} ${id}`;
        await soon();
        if (server === 'offline') throw failure;
        return answer;
      },
      tell: (loading) => shown.push(loading),
      take: (answer) => shown.push(answer),
      renewed: true,
    });
    server = 'вчера';
    await load(7);
    return { load, shown };
  };

  const comeBack = async () => {
    emit(AppEvents.FOREGROUND_STATE);
    for (let step = 0; step < 5; step += 1) await soon();
  };

  it('is read anew without a word', async () => {
    const { load, shown } = await show();
    server = 'offline';
    await comeBack();
    expect(shown).toEqual([true, 'вчера 7', false]);
    server = 'сегодня';
    await comeBack();
    expect(shown).toEqual([true, 'вчера 7', false, 'сегодня 7', false]);
    load.cancel();
    await comeBack();
    expect(shown).toHaveLength(5);
  });

  it('tells that there is nothing any more', async () => {
    const { load, shown } = await show();
    server = undefined;
    await comeBack();
    expect(shown).toEqual([true, 'вчера 7', false, undefined, false]);
    load.cancel();
  });

  it.each([
    ['the network wasn’t there yet', () => (server = 'offline')],
    ['he did one thing after another', () => noteWork(Promise.resolve())],
  ])('is read again a moment later, where %s', async (_why, hinder) => {
    const { load, shown } = await show();
    vi.useFakeTimers();
    const hindering = setInterval(hinder, 1);
    emit(AppEvents.FOREGROUND_STATE);
    await vi.advanceTimersByTimeAsync(1000);
    clearInterval(hindering);
    server = 'сегодня';
    await vi.advanceTimersByTimeAsync(2000);
    vi.useRealTimers();
    expect(shown).toContain('сегодня 7');
    load.cancel();
  });

  it('is read again where he did something meanwhile, of which the answer may not know', async () => {
    const { load, shown } = await show();
    server = 'до правки';
    const returned = comeBack();
    await Promise.resolve();
    noteWork(soon());
    server = 'после правки';
    await returned;
    expect(shown).toContain('после правки 7');
    expect(shown).not.toContain('до правки 7');
    load.cancel();
  });

  it('shows nothing to the next user', async () => {
    const { shown } = await show();
    noteSignOut();
    await comeBack();
    expect(shown).toHaveLength(3);
  });
});
