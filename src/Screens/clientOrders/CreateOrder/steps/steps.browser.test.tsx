import { useEffect } from 'react';
import { expect, onTestFinished, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { createSandbox } from '../../../../../sandbox';
import { openScreen } from '../../../../../sandbox/openScreen';
import { doublePress } from '../../../../../tools/doublePress';
import { setMotion } from '../../../../../tools/motion';
import { useSelector } from '../../../../app/store';
import Quiz from '../Quiz';
import { useWizardLoads } from '../useWizardLoads';

const Wizard = () => {
  const reset = useSelector(({ createOrder }) => createOrder.orderControls.reset);
  // The store outlives a test.
  useEffect(() => reset, [reset]);
  useWizardLoads();
  return <Quiz />;
};

const question = (text: string) => page.getByRole('heading', { name: text });

test('questions are answered by keyboard; failed lists are loaded again, and with nothing to choose the next one comes', async () => {
  const sandbox = createSandbox();
  const failLists = (effect: { status?: number }) => {
    sandbox.always('/api/subjects/divisions', effect);
    sandbox.always('/api/subjects/additions', effect);
  };
  failLists({ status: 500 });
  await openScreen(Wizard, { width: 390, sandbox });
  const pressOn = async (role: 'button' | 'radio', name: string) => {
    const target = page.getByRole(role, { name, exact: true });
    await expect.element(target).toBeVisible();
    while (document.activeElement !== target.element()) await userEvent.tab();
    await userEvent.keyboard('{Enter}');
  };

  await pressOn('button', 'Физика');
  await expect.element(question('Кто будет заниматься?')).toBeVisible();
  const radio = (name: string) => page.getByRole('radio', { name, exact: true });
  radio('8 класс').element().focus();
  await userEvent.keyboard('{ArrowDown}');
  await expect.element(radio('9 класс')).toHaveFocus();
  await expect.element(radio('9 класс')).not.toBeChecked();
  await userEvent.keyboard(' ');
  await expect.element(question('Как Вас зовут?')).toBeVisible();
  const name = page.getByPlaceholder('укажите имя');
  await name.fill('Анна');
  await userEvent.keyboard('{Enter}');
  await expect.element(page.getByText('Необходимо указать, кто будет заниматься')).toBeVisible();
  await expect.element(name).toHaveFocus();
  await pressOn('radio', 'нет');
  await name.click();
  await userEvent.keyboard('{Enter}');

  await expect.element(question('Уточните раздел предмета')).toBeVisible();
  failLists({});
  await pressOn('button', 'Повторить попытку');
  await expect.element(question('Какая цель занятий?')).toBeVisible();
  await expect.element(page.getByText('Другая цель')).toBeVisible();
});

test('Enter and the way on take the subject that was typed last, or ask for one', async () => {
  await openScreen(Wizard, { width: 390 });
  const search = page.getByPlaceholder('поиск, например ЕГЭ химия');
  const goOn = page.getByRole('button', { name: 'Продолжить' });
  await search.fill('химия');
  await expect.poll(() => page.getByRole('listitem').elements().length).toBe(1);
  await search.fill('физика');
  await userEvent.keyboard('{Enter}');
  await expect.element(question('Кто будет заниматься?')).toBeVisible();
  await page.getByRole('button', { name: 'Назад' }).click();
  await expect.element(search).toHaveValue('Физика');

  // While it searches, the way on takes no press.
  const found = (name: string) => page.getByRole('listitem').filter({ hasText: name });
  await search.fill('язык');
  await expect.element(found('язык').nth(1)).toBeVisible();
  await goOn.click();
  await expect.element(page.getByText('Необходимо выбрать предмет')).toBeVisible();
  await search.fill('математика');
  await expect.element(found('Математика для себя')).toBeVisible();
  await goOn.click();
  await expect.element(question('Кто будет заниматься?')).toBeVisible();
  await page.getByRole('button', { name: 'Назад' }).click();
  await expect.element(search).toHaveValue('Математика');
});

test('a question that is gone back to shows its answer', async () => {
  await openScreen(Wizard, { width: 390 });
  const adult = page.getByRole('radio', { name: 'взрослый' });
  await page.getByRole('button', { name: 'Физика', exact: true }).click();
  await adult.click();
  await expect.element(question('Как Вас зовут?')).toBeVisible();
  await page.getByRole('button', { name: 'Назад' }).click();
  // All of it, but for what the browser loses by rounding.
  await expect.element(adult).toBeInViewport({ ratio: 0.99 });
});

test('quick presses on the way back all count, and end at the first question', async () => {
  await setMotion(true);
  await openScreen(Wizard, { width: 390 });
  const back = page.getByRole('button', { name: 'Назад' });
  await page.getByRole('button', { name: 'Физика', exact: true }).click();
  await page.getByRole('radio', { name: 'взрослый' }).click();
  await expect.element(question('Как Вас зовут?')).toBeVisible();
  await doublePress(back);
  await expect.element(question('Какой предмет Вас интересует?')).toBeVisible();

  await page.getByRole('button', { name: 'Продолжить' }).click();
  await expect.element(question('Кто будет заниматься?')).toBeVisible();
  // The second press would fall on "Продолжить", which is wider there.
  await doublePress(back);
  await expect.element(question('Какой предмет Вас интересует?')).toBeVisible();
});

test("the way on stands above the keyboard of a phone's browser", async () => {
  const seen = window.visualViewport;
  if (!seen) throw new Error('no visual viewport');
  await openScreen(Wizard, { width: 390 });
  await page.getByRole('button', { name: 'Физика', exact: true }).click();
  await expect.element(question('Кто будет заниматься?')).toBeVisible();
  const height = vi.spyOn(seen, 'height', 'get').mockReturnValue(400);
  onTestFinished(() => {
    height.mockRestore();
    seen.dispatchEvent(new Event('resize'));
  });
  seen.dispatchEvent(new Event('resize'));
  const goOn = page.getByRole('button', { name: 'Продолжить' });
  await expect.poll(() => goOn.element().getBoundingClientRect().bottom).toBeLessThanOrEqual(400);
});
