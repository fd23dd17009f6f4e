/*
 * Runs the list in a browser against a sandboxed server and checks paging, the order of events on
 * a press, the empty text and recovery from a failure. A fresh sandbox is made before each test. A
 * test that needs other data or a failing answer must arrange it before it opens the screen.
 */
import { beforeEach, expect, it } from 'vitest';
import { page } from 'vitest/browser';
import { createSandbox, type Sandbox } from '../../../sandbox';
import { openScreen } from '../../../sandbox/openScreen';
import { ANNA } from '../../../sandbox/phones';
import { AppEvents, subscribe } from '../../app/events';
import { BellMessages } from '.';

let sandbox: Sandbox;

const open = (onPressNotification = () => {}) =>
  openScreen(() => <BellMessages onPressNotification={onPressNotification} />, { as: ANNA, width: 390, sandbox });

// The clock is fixed because the tests look for a literal time, 14:07, three minutes before this
// one.
beforeEach(() => {
  sandbox = createSandbox({ now: '2026-03-05T14:10:00' });
});

it('loads the next page when the end comes near', async () => {
  await open();
  await expect.element(page.getByText('5 марта 2026 14:07')).toBeVisible();
  expect(sandbox.requests('/api/messages')).toHaveLength(1);
  page.getByRole('button').last().element().scrollIntoView();
  // The second page must skip the 10 messages of the first.
  await expect
    .poll(() => sandbox.requests('/api/messages').map(({ query }) => query))
    .toContain('?maxResults=10&skip=10');
});

it('closes its panel before it opens what a message leads to', async () => {
  const calls: unknown[] = [];
  const [message] = sandbox.world.messages;
  await open(() => calls.push('closed'));
  // Callback and event push into one array, so its order shows which came first.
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

it('tells of a failure and loads again when asked', async () => {
  // Only one answer is made to fail, so the retry below can succeed.
  sandbox.next('/api/messages', { status: 500 });
  await open();
  await expect.element(page.getByText('Ошибка при загрузке уведомлений')).toBeVisible();
  await page.getByRole('button', { name: 'Повторить попытку' }).click();
  await expect.element(page.getByText('5 марта 2026 14:07')).toBeVisible();
});
