import { beforeEach, expect, it, vi } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { createSandbox, type Sandbox } from '../../../sandbox';
import { connect } from '../../../sandbox/connect';
import { rememberAs } from '../../../sandbox/connectAs';
import { AppEvents, subscribe } from '../../app/events';
import { AppStore, type SliceTable } from '../../app/store';
import { useBellMessages } from '../../features/bellMessages';
import { useSession } from '../../features/session';
import { BellMessages } from '.';

let sandbox: Sandbox;

const slices = { session: useSession, bellMessages: useBellMessages } as SliceTable;

const open = (onPressNotification = () => {}) =>
  render(
    <div style={{ display: 'flex', height: 600 }}>
      <AppStore slices={slices} isReady={({ session }) => session.state.ready}>
        <BellMessages onPressNotification={onPressNotification} />
      </AppStore>
    </div>,
  );

beforeEach(async () => {
  sandbox = createSandbox({ now: '2026-03-05T14:10:00' });
  connect(sandbox);
  const [anna] = sandbox.world.people;
  if (anna) await rememberAs(sandbox, anna);
  for (const method of ['log', 'groupCollapsed'] as const) vi.spyOn(console, method).mockImplementation(() => {});
});

it('loads the next page when the end comes near', async () => {
  await open();
  await expect.element(page.getByText('5 марта 2026 14:07')).toBeVisible();
  expect(sandbox.requests('/api/messages')).toHaveLength(1);
  page.getByRole('button').last().element().scrollIntoView();
  await expect
    .poll(() => sandbox.requests('/api/messages').map(({ query }) => query))
    .toContain('?maxResults=10&skip=10');
});

it('closes its panel before it opens what a message leads to', async () => {
  const calls: unknown[] = [];
  const [message] = sandbox.world.messages;
  await open(() => calls.push('closed'));
  const stop = subscribe(AppEvents.EXTERNAL_ACTION, ({ action }) => calls.push(action));
  await page.getByRole('button').first().click();
  stop();
  expect(calls).toEqual(['closed', message?.action]);
});

it('says that there is nothing', async () => {
  sandbox.world.messages = [];
  await open();
  await expect.element(page.getByText('Нет уведомлений')).toBeVisible();
});
