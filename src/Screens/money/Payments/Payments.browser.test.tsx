import { expect, it } from 'vitest';
import { page } from 'vitest/browser';
import { createSandbox } from '../../../../sandbox';
import { openScreen } from '../../../../sandbox/openScreen';
import { BORIS, VERA } from '../../../../sandbox/phones';
import { dayjs } from '../../../app/dates';
import { Screens } from '../../../app/navigation';
import Payments from '.';

const button = (name: string | RegExp) => page.getByRole('button', { name, exact: true });
const cards = page.getByRole('button', { name: 'поступление' });

/** Leaves the teacher three payments: one for several lessons, one for one, and one whose lesson was deleted. */
const withThreePayments = () => {
  const sandbox = createSandbox();
  const { world } = sandbox;
  const own = world.incomingPayments.filter(({ teacherId }) => teacherId === 2);
  const several = own.find(({ lessonIds }) => lessonIds.length === 3);
  const [single, deleted] = own.filter(({ lessonIds }) => lessonIds.length === 1);
  if (!several || !single || !deleted) throw new Error('no such payments');
  const at = (days: number) => dayjs().subtract(days, 'day').format('YYYY-MM-DDT12:00:00');
  world.incomingPayments = [
    { ...several, date: at(1), receiptSent: false },
    { ...single, date: at(3) },
    { ...deleted, date: at(5), lessonIds: [-1] },
  ];
  return sandbox;
};

it('opens a payment to its lessons and its receipt', async () => {
  const { sandbox } = await openScreen(Payments, { as: BORIS, width: 390, sandbox: withThreePayments() });
  await expect.element(cards.nth(2)).toHaveTextContent('занятия удалены');
  const first = cards.first();
  await expect.element(first).toHaveTextContent('оплата 3 занятий');
  await first.click();
  expect(first.element().textContent?.match(/занятие в/g)).toHaveLength(3);
  const receipt = page.getByRole('checkbox', { name: 'чек отправлен' });
  await receipt.click();
  await expect.element(receipt).toBeChecked();
  expect(sandbox.world.incomingPayments[0]?.receiptSent).toBe(true);
  await first.click();
  await expect.element(first).toHaveTextContent('оплата 3 занятий');
});

it('filters by a period of the calendar, once it is applied', async () => {
  await openScreen(Payments, { as: BORIS, sandbox: withThreePayments() });
  const choose = async (daysAgo: number) => {
    const day = dayjs().subtract(daysAgo, 'day');
    const name = day.format('LL');
    if (!button(name).elements().length) await button('Предыдущий месяц').click();
    await button(name).click();
    return day.format('D.MM.YY');
  };
  await expect.element(cards.nth(2)).toBeVisible();
  await button('Фильтр оплат').click();
  const period = page.getByRole('radio', { name: 'Период' });
  await period.click();
  const from = await choose(4);
  await expect.element(period).toHaveTextContent(`Период с ${from} по настоящее время`);
  await button('Закрыть').click();
  await expect.element(page.getByRole('dialog')).not.toBeInTheDocument();
  expect(cards.elements()).toHaveLength(3);

  await button('Фильтр оплат').click();
  await expect.element(page.getByRole('radio', { name: 'Все прошедшие даты' })).toBeChecked();
  await period.click();
  await choose(4);
  const monthOfEnd = dayjs().subtract(2, 'day');
  if (!button(monthOfEnd.format('LL')).elements().length) await button('Следующий месяц').click();
  await button(monthOfEnd.format('LL')).click();
  await expect.element(period).toHaveTextContent(`Период с ${from} по ${monthOfEnd.format('D.MM.YY')}`);
  await button('Применить').click();
  await expect.poll(() => cards.elements().length).toBe(1);
  await expect.element(cards).toHaveTextContent(dayjs().subtract(3, 'day').format('D MMMM'));
});

it('leads a teacher without a card to where he can add one', async () => {
  const { navigate } = await openScreen(Payments, { as: VERA });
  await button(/необходимо добавить банковскую карту/).click();
  expect(navigate).toHaveBeenLastCalledWith(Screens.Teacher, {
    screen: Screens.SettingsForTeacher,
    params: { chapter: 'bankcard' },
  });
});

it.each([
  { failing: ['/api/teacher/dealStatistics'], message: 'Ошибка при загрузке статистики' },
  { failing: ['/api/teacher/dealOperations/ids'], message: 'Ошибка при загрузке оплат' },
  { failing: ['/api/teacher/dealStatistics', '/api/teacher/dealOperations/ids'], message: 'Ошибка при загрузке' },
])('says "$message", and loads again what has failed', async ({ failing, message }) => {
  const sandbox = createSandbox();
  for (const call of failing) sandbox.next(call, { status: 500 });
  await openScreen(Payments, { as: BORIS, sandbox });
  const alert = page.getByRole('alert');
  await expect.element(alert).toHaveTextContent(`${message}Повторить попытку`);
  await button('Повторить попытку').click();
  await expect.element(page.getByText('заработано за все время')).toBeVisible();
  await expect.element(cards.first()).toBeVisible();
  expect(alert.elements()).toEqual([]);
});
