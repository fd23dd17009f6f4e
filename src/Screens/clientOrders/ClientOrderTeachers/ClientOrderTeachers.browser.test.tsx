import { expect, it, vi } from 'vitest';
import { page } from 'vitest/browser';
import { createSandbox, type Sandbox } from '../../../../sandbox';
import { openScreen } from '../../../../sandbox/openScreen';
import { DARIA } from '../../../../sandbox/phones';
import { Screens } from '../../../app/navigation';
import { ClientOrder } from '../ClientOrder';
import ClientOrderTeachers from '.';

const ORDER = '540001';
/** The first two cards. */
const [ALLA, BOGDAN] = ['Алла Алексеевна Образова', 'Богдан Сергеевич Эталонов'] as const;

const Order = () => <ClientOrder Tabs={ClientOrderTeachers} />;

const open = ({ orderId = ORDER, sandbox = createSandbox(), width = 390 } = {}) =>
  openScreen(Order, { as: DARIA, width, params: { orderId }, sandbox });

const button = (name: string) => page.getByRole('button', { name, exact: true });
const removals = ({ requests }: Sandbox) => requests('/api/client/addTeacherToUnsuitable').length;

it('marks responses as seen when their cards come into sight', async () => {
  const sandbox = createSandbox();
  for (const { response } of sandbox.world.relations) if (response) response.viewedDate = null;
  await open({ sandbox });
  const seen = () =>
    new Set(sandbox.requests('/api/client/markTeacherRequestsAsViewed').map(({ query }) => query)).size;
  await expect.poll(seen).toBeGreaterThan(0);
  const atFirst = seen();
  button('Удалить репетитора').last().element().scrollIntoView();
  await expect.poll(seen).toBeGreaterThan(atFirst);
});

it('removes teachers side by side, each after its own countdown, unless it is cancelled', async () => {
  const { sandbox } = await open({ width: 1300 });
  const trash = button('Удалить репетитора');
  await expect.element(trash.first()).toBeVisible();
  // On a busy machine a countdown could be over before one has looked.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'Date'] });
  await trash.nth(0).click();
  await trash.nth(0).click();
  await expect.element(page.getByText('Удалим через').nth(1)).toBeVisible();
  await button('Отмена').nth(1).click();
  await expect.element(page.getByText('Удалим через')).toBeVisible();
  await trash.nth(0).click();

  // The second countdown outlives the card before it.
  await button('Удалить').nth(0).click();
  await expect.element(button(ALLA)).not.toBeInTheDocument();
  vi.advanceTimersByTime(1000);
  await expect.element(page.getByText('Удалим через')).toBeVisible();
  expect(removals(sandbox)).toBe(1);
  await expect
    .poll(() => {
      vi.advanceTimersByTime(1000);
      return removals(sandbox);
    })
    .toBe(2);
  await expect.element(button(BOGDAN)).not.toBeInTheDocument();
});

it('counts down in sight, though the middle of the card lies above the window', async () => {
  await open();
  const trash = button('Удалить репетитора').first();
  await expect.element(trash).toBeVisible();
  trash.element().scrollIntoView();
  // On a busy machine the countdown could be over before one has looked.
  vi.useFakeTimers({ toFake: ['Date'] });
  await trash.click();
  // All of it, but for what the browser loses by rounding.
  await expect.element(page.getByText('Удалим через')).toBeInViewport({ ratio: 0.99 });
});

it('exchanges contacts, and opens a teacher by a press beside the buttons', async () => {
  const { navigate } = await open();
  await button('Обменяться контактами').first().click();
  await expect
    .element(page.getByRole('link', { name: '+7' }).first())
    .toHaveAttribute('href', expect.stringMatching(/^tel:\+7/));
  expect(navigate).not.toHaveBeenCalled();
  await page.getByText('возраст 37 лет').click();
  expect(navigate).toHaveBeenLastCalledWith(Screens.ClientOrderTeachersTeacherInfo, { id: '101', orderId: ORDER });
});

it('takes no more responses when told so; a refusal leaves the switch as it was', async () => {
  const sandbox = createSandbox();
  sandbox.next('/api/client/order/hide', { refuse: { errorMessage: 'Попробуйте позже' } });
  await open({ sandbox });
  const requests = page.getByRole('switch', { name: 'Получать отклики' });
  await requests.click();
  await expect.element(page.getByText('Попробуйте позже')).toBeVisible();
  await expect.element(requests).toBeChecked();
  await requests.click();
  await expect.element(requests).not.toBeChecked();
});

it('offers a finished order neither responses nor contacts', async () => {
  await open({ orderId: '540014' });
  await expect.element(button('Удалить репетитора').first()).toBeVisible();
  expect(page.getByRole('switch').elements()).toEqual([]);
  expect(button('Обменяться контактами').elements()).toEqual([]);
});
