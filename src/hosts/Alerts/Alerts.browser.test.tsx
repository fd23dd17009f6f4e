/*
 * Runs the host with real dialogs in a browser, showing them through `showAlert` as the app does.
 * The calls are optional because the function exists only while a host is drawn, so each test
 * renders `Alerts` first. Together the tests fix which dialogs close, which stay, and whose
 * callbacks run.
 */
import { expect, it, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { dismissQuestions, showAlert } from '../../app/notices';
import { Alerts } from '.';

const press = (name: string) => page.getByRole('button', { name }).click();

it('closes by its only button when it was given none', async () => {
  const onClose = vi.fn();
  await render(<Alerts />);
  // Both texts are given to show that `message` wins over `children`.
  showAlert?.({ title: 'Внимание', message: 'Заявка закрыта', children: 'не видно', onClose });
  await expect.element(page.getByRole('dialog', { name: 'Внимание' })).toHaveTextContent('ВниманиеЗаявка закрытаОк');
  await press('Ок');
  await expect.element(page.getByRole('dialog')).not.toBeInTheDocument();
  expect(onClose).toHaveBeenCalledOnce();
});

it('leaves what an action shows in place when the dialog under it has gone', async () => {
  await render(<Alerts />);
  // This adds an alert while the question is still closing. The host removes by id from its latest
  // list, so the new entry survives.
  const onPress = () => showAlert?.({ message: 'Заявка удалена' });
  showAlert?.({ message: 'Первая заявка' });
  showAlert?.({ message: 'Удалить заявку?', actions: [{ title: 'Нет' }, { title: 'Да', onPress }] });
  await press('Да');
  await expect.element(page.getByText('Удалить заявку?')).not.toBeInTheDocument();
  await expect.element(page.getByText('Заявка удалена')).toBeVisible();
  // Escape reaches the newest dialog only; the first one is still there afterwards.
  await userEvent.keyboard('{Escape}');
  await expect.element(page.getByText('Заявка удалена')).not.toBeInTheDocument();
  await expect.element(page.getByText('Первая заявка')).toBeVisible();
});

it('runs no action when it is left by a press beside it', async () => {
  const onPress = vi.fn();
  await render(<Alerts />);
  showAlert?.({ message: 'Удалить заявку?', actions: [{ title: 'Да', onPress }] });
  // The position counts from the corner of the dialog element, which is larger than the card, so
  // the press lands beside the card.
  await page.getByRole('dialog').click({ position: { x: 10, y: 400 } });
  await expect.element(page.getByRole('dialog')).not.toBeInTheDocument();
  expect(onPress).not.toHaveBeenCalled();
});

it('takes away what a page has asked, and leaves what was told', async () => {
  await render(<Alerts />);
  showAlert?.({ message: 'Файл слишком большой' });
  // Two actions make this a question to `dismissQuestions`; the alert above has none, and 0 > 1 is
  // false, so it stays.
  showAlert?.({ message: 'Удалить занятие?', actions: [{ title: 'Нет' }, { title: 'Да' }] });
  await expect.element(page.getByText('Удалить занятие?')).toBeVisible();
  dismissQuestions();
  await expect.element(page.getByText('Удалить занятие?')).not.toBeInTheDocument();
  await expect.element(page.getByText('Файл слишком большой')).toBeVisible();
});

it('ends with its host', async () => {
  const screen = await render(<Alerts />);
  showAlert?.({ message: 'Нет связи' });
  await expect.element(page.getByRole('dialog')).toBeVisible();
  await screen.unmount();
  await expect.element(page.getByRole('dialog')).not.toBeInTheDocument();
  // An imported name is read live, so this sees the binding cleared by the unmount.
  expect(showAlert).toBeUndefined();
});
