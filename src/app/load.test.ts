import { expect, it } from 'vitest';
import { noteSignOut } from './latest';
import { createLoad } from './load';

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
