import { expect, it } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { OnboardingCard } from './OnboardingCard';

const KEYS = ['clientOrderCatalogOnboarding', 'clientOrderTeachersOnboarding'];

const Hints = () => KEYS.map((key) => <OnboardingCard key={key} text={`Подсказка: ${key}`} asyncStorageKey={key} />);

it('is closed once and for all, and alone', async () => {
  for (const key of KEYS) localStorage.removeItem(key);
  const screen = await render(<Hints />);
  await page.getByRole('button', { name: 'Закрыть подсказку' }).first().click();
  await expect.element(page.getByText(`Подсказка: ${KEYS[0]}`)).not.toBeInTheDocument();
  await screen.unmount();
  await render(<Hints />);
  await expect.element(page.getByText(`Подсказка: ${KEYS[1]}`)).toBeVisible();
  expect(page.getByText(`Подсказка: ${KEYS[0]}`).elements()).toEqual([]);
});
