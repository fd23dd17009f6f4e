/*
 * Checks that addresses which are scripts, data or malformed are neither opened nor linked to,
 * whether known at once or later.
 */
import { expect, it, vi } from 'vitest';
import { linkTo, openUrl, openUrlWhenKnown } from './openUrl';

it.each(['javascript:globalThis.hasRun=true', ' JavaScript:globalThis.hasRun=true', 'http://[', 'data:text/html,a'])(
  'opens no script in an address: %s',
  async (url) => {
    const tab = { close: vi.fn(), location: { replace: vi.fn() } };
    vi.spyOn(window, 'open').mockReturnValue(tab as unknown as Window);
    openUrl(url);
    await openUrlWhenKnown(async () => url);
    expect(tab.location.replace).not.toHaveBeenCalled();
    // Only `openUrlWhenKnown` opens a tab beforehand, which it must then close.
    expect(tab.close).toHaveBeenCalledOnce();
    expect(linkTo(url)).toMatchObject({ href: undefined });
    // Gives a script that was started a turn to run.
    await new Promise((resolve) => setTimeout(resolve));
    expect('hasRun' in globalThis).toBe(false);
  },
);
