/*
 * Checks how token requests are queued, timed and ended, with the settings call and the captcha
 * page replaced. A test plays the service by calling the functions in `pages`, which holds one for
 * each page now mounted. A request first awaits the settings, so tests poll for the page before
 * they answer.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { render } from 'vitest-browser-react';
import { getInitialSettings } from '../../api/session';
import { getCaptchaToken } from '../../app/captcha';
import { Captcha } from '.';

vi.mock('../../api/session');

/** The service's runs under way, by what they would answer with. */
const pages: ((text: string) => void)[] = [];

// Vitest moves this call above the imports, so the factory imports React itself and touches
// `pages` only once an effect runs.
vi.mock('../../platform/captchaPage', async () => {
  const { useEffect } = await import('react');
  return {
    CaptchaPage: ({ onMessage }: { onMessage: (text: string) => void }) => {
      useEffect(() => {
        pages.push(onMessage);
        return () => void pages.splice(pages.indexOf(onMessage), 1);
      }, [onMessage]);
      return null;
    },
  };
});

const serverSays = (captchaEnabled: boolean, ok = true) => {
  const settings = { secureSettings: { captchaEnabled, captchaSiteKey: 'key' }, enabledTestGroups: [] };
  const reply = { ok, status: ok ? 200 : 500, statusText: '', headers: '', data: '', json: () => settings };
  vi.mocked(getInitialSettings).mockResolvedValue(reply);
};

beforeEach(() => {
  serverSays(true);
  // Only the two functions that the time limit of a run uses are faked.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  return () => vi.useRealTimers();
});

// In all three cases no site key is found, so no run is queued.
it.each([
  { situation: 'the captcha is off', say: () => serverSays(false) },
  { situation: 'the settings call fails', say: () => serverSays(true, false) },
  { situation: 'no reply comes', say: () => vi.mocked(getInitialSettings).mockRejectedValue({ ok: false }) },
])('gives an empty text at once when $situation', async ({ say }) => {
  say();
  await render(<Captcha />);
  expect(await getCaptchaToken()).toBe('');
  expect(pages).toHaveLength(0);
});

it('gives two calls at once a run each, one after the other', async () => {
  await render(<Captcha />);
  const tokens = Promise.all([getCaptchaToken(), getCaptchaToken()]);
  await expect.poll(() => pages).toHaveLength(1);
  const [first] = pages;
  first?.('first');
  // The length is 1 both before and after the change of runs, so the test waits for a different
  // function instead.
  await expect.poll(() => pages[0] !== undefined && pages[0] !== first).toBe(true);
  // A second answer from a finished run must neither change its token nor push the second run out
  // of the queue.
  first?.('late');
  pages[0]?.('second');
  expect(await tokens).toEqual(['first', 'second']);
  await expect.poll(() => pages).toHaveLength(0);
});

it('waits five seconds from the moment the page is put up', async () => {
  await render(<Captcha />);
  const answered = vi.fn();
  getCaptchaToken().then(answered);
  // These four seconds pass before the page exists and must not count: otherwise 4000 + 4999 would
  // already exceed the limit of 5000.
  vi.advanceTimersByTime(4000);
  await expect.poll(() => pages).toHaveLength(1);
  vi.advanceTimersByTime(4999);
  await Promise.resolve();
  expect(answered).not.toHaveBeenCalled();
  vi.advanceTimersByTime(1);
  await expect.poll(() => answered.mock.calls).toEqual([['']]);
  await expect.poll(() => pages).toHaveLength(0);
});

it('answers every waiting call when the host is removed', async () => {
  const screen = await render(<Captcha />);
  // The second call may still be queued without a page of its own; closing answers it with an
  // empty text too.
  const tokens = Promise.all([getCaptchaToken(), getCaptchaToken()]);
  await expect.poll(() => pages).toHaveLength(1);
  await screen.unmount();
  expect(await tokens).toEqual(['', '']);
  expect(await getCaptchaToken()).toBe('');
});
