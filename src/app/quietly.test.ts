import { expect, it } from 'vitest';
import { noteWork, readCalmly } from './quietly';

it('reads only when what somebody did has been taken in, with the step that followed it', async () => {
  let list = 'one page';
  const request = () => {
    const reply = new Promise((resolve) => setTimeout(resolve));
    noteWork(reply);
    return reply.then(() => {}).then(() => {});
  };
  const readOn = async () => {
    await request();
    await request();
    list = 'two pages';
  };
  readOn();
  expect(
    await readCalmly(
      async () => list,
      () => true,
    ),
  ).toBe('two pages');
});
