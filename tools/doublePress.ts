import { vi } from 'vitest';
import { type Locator, userEvent } from 'vitest/browser';

/** People press twice, half a second apart. */
const BETWEEN = 500;

/** Presses something, and then the same place again, whatever is there now: for a server's answer, `until` it has come. */
export const doublePress = async (thing: Locator, until?: () => Promise<unknown>) => {
  // This waits until it stands still.
  await thing.hover();
  const { x, y, width, height } = thing.element().getBoundingClientRect();
  // A busy machine may take longer between the two than a person: the page hears of no more than his time.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  await thing.click();
  await until?.();
  await vi.advanceTimersByTimeAsync(BETWEEN);
  await userEvent.click(document.documentElement, { position: { x: x + width / 2, y: y + height / 2 }, force: true });
  vi.runOnlyPendingTimers();
  vi.useRealTimers();
};
