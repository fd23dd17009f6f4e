import { beforeEach, describe, expect, it, vi } from 'vitest';
import { connect } from '../../../sandbox/connect';
import { AppEvents, subscribe } from '../../app/events';
import { noteSignOut } from '../../app/latest';
import { bindAlerts, bindToasts } from '../../app/notices';
import { tellFailedPress } from '../../services';
import { changeEmailMW, hideOrderMW } from '..';
import { AbortRequestError } from '.';

const offline = () => Promise.reject(new Error('offline'));

it.each<[string, () => Promise<unknown>, string | undefined]>([
  [
    'a refused call in its own words, without the status',
    () => {
      connect({ fetch: async () => new Response('', { status: 500 }) });
      return hideOrderMW({ orderId: 5 });
    },
    'Произошла ошибка при закрытии заявки для новых откликов.',
  ],
  [
    'no lost connection: the alert does',
    () => {
      connect({ fetch: offline });
      return hideOrderMW({ orderId: 5 });
    },
    undefined,
  ],
  [
    'nothing to the next user',
    () => {
      connect({
        fetch: async () => {
          noteSignOut();
          return new Response('', { status: 500 });
        },
      });
      return hideOrderMW({ orderId: 5 });
    },
    undefined,
  ],
  ['no search that a newer one replaced', () => Promise.reject(new AbortRequestError('/api/search')), undefined],
  [
    'what broke in the app in plain words',
    () => Promise.reject(new TypeError('x is not a function')),
    'Что-то пошло не так. Попробуйте еще раз. Если ошибка повторится, обратитесь в поддержку.',
  ],
])('tells %s, and logs it', async (_what, press, title) => {
  const showToast = vi.fn();
  const log = vi.fn();
  bindToasts({ showToast, deleteToast: () => {} });
  bindAlerts(() => {});
  const stop = subscribe(AppEvents.LOG_ERROR, log);
  await press().catch(tellFailedPress);
  stop();
  expect(log).toHaveBeenCalledOnce();
  expect(showToast.mock.calls.map(([toast]) => toast.title)).toEqual(title ? [title] : []);
});

describe('a press that fails', () => {
  const shown = new Map<string, string | undefined>();

  beforeEach(() => {
    shown.clear();
    bindToasts({
      showToast: ({ key = '', message }) => void shown.set(key, message),
      deleteToast: (key) => void shown.delete(key),
    });
  });

  it("is told with the server's reason below, until the same is tried again", async () => {
    const refuse = (errorMessage: string) => async () => Response.json({ success: false, errorMessage });
    connect({ fetch: refuse('Этот e-mail уже занят.') });
    await changeEmailMW({ email: 'anna@example.com' }).catch(tellFailedPress);
    const told = [['При изменении e-mail произошла ошибка', 'Этот e-mail уже занят.']];
    expect([...shown]).toEqual(told);

    connect({ fetch: async () => Response.json({ success: true }) });
    await hideOrderMW({ orderId: 5 });
    expect([...shown]).toEqual(told);
    await changeEmailMW({ email: 'anna@example.com' });
    expect([...shown]).toEqual([]);
  });
});
