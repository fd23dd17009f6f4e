import type { Page } from 'playwright';
import { expect } from 'vitest';

export const ordersOn = (page: Page) => page.getByRole('button', { name: /№ \d+/ });

/** From any list of a teacher's orders to those that he has received. */
export const openTakenOrders = (page: Page) => page.getByRole('tab', { name: 'Ваши заявки' }).click();

export const numbersOn = async (page: Page) => {
  const texts = await ordersOn(page).allTextContents();
  return texts.map((text) => Number(/№ (\d+)/.exec(text)?.[1]));
};

/** Down to the last order. The list draws only what is near, so their numbers are noted on the way. */
export const scrollThroughOrders = async (page: Page, count: number) => {
  const seen = new Set<number>();
  await ordersOn(page).first().hover();
  while (seen.size < count) {
    const numbers = await numbersOn(page);
    expect(numbers).toHaveLength(new Set(numbers).size);
    for (const number of numbers) seen.add(number);
    await page.mouse.wheel(0, 600);
    await page.waitForTimeout(50);
  }
  return [...seen];
};
