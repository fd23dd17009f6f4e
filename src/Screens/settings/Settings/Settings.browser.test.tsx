/*
 * Drives the teacher's settings in a browser against a sandbox, which answers the requests and
 * holds the data that the tests then look into. A test opens one chapter as a person whose data
 * suit the case, acts through accessible names, and checks both the screen and what the sandbox
 * received.
 */
import { expect, it, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { createSandbox } from '../../../../sandbox';
import { findPerson } from '../../../../sandbox/connectAs';
import { openScreen } from '../../../../sandbox/openScreen';
import { ANNA, BORIS, GLEB, VERA } from '../../../../sandbox/phones';
import { AppEvents, emit } from '../../../app/events';
import { Screens } from '../../../app/navigation';
import Settings from '.';

/**
 * The default is evaluated at each call, so every test without a sandbox of its own gets a new
 * one. A test passes its own when an answer must be prepared before the screen opens.
 */
const open = (chapter?: string, { as = GLEB, sandbox = createSandbox() } = {}) =>
  openScreen(Settings, { as, width: 390, params: { chapter }, sandbox });

const button = (name: string) => page.getByRole('button', { name });
/**
 * Exact, because a partial match ignores case: 'Нужны' would also find 'Не нужны до даты'.
 */
const radio = (name: string) => page.getByRole('radio', { name, exact: true });
const checkbox = (name: string) => page.getByRole('checkbox', { name });
const field = (name: string) => page.getByRole('textbox', { name, exact: true });

it('shows no settings that could not be loaded, and loads them when asked', async () => {
  const sandbox = createSandbox();
  // Only the next request fails, so the retry below succeeds.
  sandbox.next('/api/user/profile', { status: 500 });
  await open('profile', { sandbox });
  await expect.element(page.getByRole('alert')).toHaveTextContent('Ошибка при загрузке настроек');
  // `elements()` does not wait, so it proves something only after the alert has appeared.
  expect(button('Настройки анкеты').elements()).toEqual([]);
  await button('Повторить попытку').click();
  await expect.element(radio('Нужны')).toBeChecked();
  // The chapter asked for must survive the failure: it is the one open after the retry.
  await expect.element(button('Настройки анкеты')).toHaveAttribute('aria-expanded', 'true');
  await expect.element(button('Настройки аккаунта')).toHaveAttribute('aria-expanded', 'false');
});

it('offers a card only to those who are paid to one', async () => {
  await open('bankcard', { as: BORIS });
  // Waits for a section that is shown here, so that the missing card is not just a screen still
  // loading.
  await expect.element(button('Удаление аккаунта')).toBeVisible();
  expect(button('Банковская карта').elements()).toEqual([]);
});

it('leads to the form for the first card', async () => {
  const { navigate } = await open('bankcard', { as: VERA });
  await button('Добавить карту').click();
  expect(navigate).toHaveBeenLastCalledWith(Screens.AddBankCard);
});

it('deletes a card after a question', async () => {
  const { sandbox } = await open('bankcard');
  const { id } = findPerson(sandbox, GLEB);
  const cards = () => sandbox.world.cards.filter(({ teacherId }) => teacherId === id).length;
  const before = cards();
  await button('Удалить карту').click();
  await expect.element(page.getByText(/^Вы действительно хотите удалить карту .+\?$/)).toBeVisible();
  // 'Удалить' also matches the cross, 'Удалить карту'; the dialog's button is the last of them.
  await button('Удалить').last().click();
  await vi.waitFor(() => expect(cards()).toBe(before - 1));
});

it('takes only a time range that ends after its start, and only when it is confirmed', async () => {
  const { sandbox } = await open('messages');
  const stored = () => findPerson(sandbox, GLEB).settings.messageSettings;
  const workdays = button('В рабочие дни');
  await expect.element(workdays).toHaveTextContent('Присылать с 09:00 до 21:00');
  await workdays.click();
  await radio('Не присылать').click();
  // Closes the dialog without "Готово", so the choice made in it must be dropped.
  await userEvent.keyboard('{Escape}');
  await expect.element(workdays).toHaveTextContent('Присылать с 09:00 до 21:00');

  await workdays.click();
  await radio('Не присылать').click();
  // Changing the mode has reset both times to midnight, and a range from 00:00 to 00:00 is
  // refused.
  await radio('В определенное время').click();
  await button('Готово').click();
  await expect.element(page.getByRole('alert')).toHaveTextContent('Некорректно указан временной интервал');
  await radio('Круглосуточно').click();
  await button('Готово').click();
  await expect.element(workdays).toHaveTextContent('Круглосуточно');
  // The screen may show the change before the sandbox has stored it, hence the polling.
  await vi.waitFor(() =>
    expect(stored()).toMatchObject({ sendOnWeekdaysFrom: '00:00:00', sendOnWeekdaysTo: '23:59:59' }),
  );

  await workdays.click();
  await radio('Не присылать').click();
  await button('Готово').click();
  await expect.element(workdays).toHaveTextContent('Не присылать');
  await vi.waitFor(() => expect(stored()).toMatchObject({ sendOnWeekdays: false, sendOnWeekdaysTo: '' }));
});

it('opens the bot at once, and shows the subscription after the return', async () => {
  const { sandbox } = await open('messages');
  // A mock of the new tab with the members the code uses. `opener` is set at first, so that the
  // null below proves it was cut.
  const tab = { opener: window, location: { replace: vi.fn() }, close: vi.fn() };
  const openTab = vi.spyOn(window, 'open').mockReturnValue(tab as unknown as Window);
  // The link fails to come at the first press, after the tab has opened, so the tab must be closed
  // again.
  sandbox.next('/api/user/telegramBotInfo', { status: 500 });
  await checkbox('Telegram').click();
  await vi.waitFor(() => expect(tab.close).toHaveBeenCalled());

  await checkbox('Telegram').click();
  // Checked without waiting: the tab has to open with the press, before the link is known, or a
  // browser may block it as a pop-up.
  expect(openTab).toHaveBeenCalledTimes(2);
  await vi.waitFor(() => expect(tab.location.replace).toHaveBeenCalledOnce());
  expect(tab.opener).toBeNull();
  // The mock loads nothing, so the test requests the link itself, and this makes the subscription
  // in the sandbox. The event after it plays the return to the app, on which the settings are read
  // again.
  await sandbox.fetch(new Request(tab.location.replace.mock.calls[0]?.[0]));
  emit(AppEvents.FOREGROUND_STATE);
  await expect.element(checkbox('Telegram')).toBeChecked();
  await expect.element(page.getByText('Вы подписаны на уведомления в Telegram.')).toBeVisible();
  openTab.mockRestore();
});

it('asks for the deletion with a reason of his own', async () => {
  const { sandbox } = await open('deleteaccount', { as: ANNA });
  const send = button('Удалить').last();
  await expect.element(send).toBeDisabled();
  await radio('Другая причина').click();
  // Not empty, but blank once trimmed, so the button must stay disabled.
  await field('Причина удаления').fill('  ');
  await expect.element(send).toBeDisabled();
  await field('Причина удаления').fill('Уезжаю ');
  await send.click();
  await expect.element(page.getByText('Ваш запрос принят и будет обработан в ближайшее время.')).toBeVisible();
  // The reason arrives with its closing space, as it was typed, under the code of "Другая
  // причина".
  expect(sandbox.requests('DELETE /api/teacher/profile')).toMatchObject([{ body: { code: 3, reason: 'Уезжаю ' } }]);
});
