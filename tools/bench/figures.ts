/*
 * Takes single figures of a page: the weight of its scripts, the time until its field is painted,
 * and the longest task while someone types or scrolls. Each function opens its own visit with an
 * empty cache, brings the page to the needed state, reads the figure and only then closes the
 * visit. Addresses must end with a slash, because paths are appended to them directly.
 */
import type { Browser, Page } from 'playwright';
import { longestTask, visit } from './browser';

/**
 * Makes the processor four times slower, for `timeToField` alone; the other visits run at full
 * speed.
 */
const SLOWDOWN = 4;

/** A teacher with 45 taken orders signs in and sees the first of them. */
const signIn = async (page: Page) => {
  await page.getByRole('button', { name: 'с логином и паролем' }).click();
  await page.getByLabel('Логин').fill('+79000000002');
  await page.getByLabel('Пароль').fill('sandbox1');
  await page.getByRole('button', { name: 'Войти', exact: true }).click();
  // An order number on the screen is the sign that signing in is over and the orders have arrived.
  await page.getByText(/№ \d/).first().waitFor();
};

export const weightToField = async (browser: Browser, address: string) => {
  const { weightToField, close } = await visit(browser, address);
  const weight = await weightToField();
  await close();
  return weight;
};

export const weightToOrders = async (browser: Browser, address: string) => {
  const { page, weight, close } = await visit(browser, address);
  await signIn(page);
  // Read before closing, since the bodies of the scripts are fetched from the open page. It counts
  // what has loaded by the time the first order shows.
  const total = await weight();
  await close();
  return total;
};

export const timeToField = async (browser: Browser, address: string) => {
  const { timeToField, close } = await visit(browser, address, SLOWDOWN);
  const time = await timeToField();
  await close();
  return time;
};

export const longestWhileTyping = async (browser: Browser, address: string) => {
  const { page, close } = await visit(browser, address);
  const field = page.locator('input').first();
  await field.focus();
  // Lets loading finish first, so that its tasks don't count as the cost of typing.
  await page.waitForLoadState('networkidle');
  // Ten digits with 50 ms for each make about half a second of typing under the trace.
  const longest = await longestTask(page, () => field.pressSequentially('9000000002', { delay: 50 }));
  await close();
  return longest;
};

const longestWhileScrolling = (page: Page) =>
  longestTask(page, async () => {
    // The wheel acts on what lies under the mouse, so the pointer is first put over the list. The
    // plain list has the same kind of numbered rows, and one pattern serves both.
    await page.getByText(/№ \d/).first().hover();
    // 80 turns of 120 pixels ask for 9600 pixels in all, over at least 2.4 seconds.
    for (let turn = 0; turn < 80; turn++) {
      await page.mouse.wheel(0, 120);
      await page.waitForTimeout(30);
    }
  });

export const longestInOrders = async (browser: Browser, address: string) => {
  const { page, close } = await visit(browser, address);
  await signIn(page);
  // A full page load, so the sign-in has to outlast it. It comes before the trace starts and is
  // not measured.
  await page.goto(`${address}teacher/myorders`);
  const longest = await longestWhileScrolling(page);
  await close();
  return longest;
};

export const longestInPlainList = async (browser: Browser, address: string) => {
  const { page, close } = await visit(browser, `${address}list`);
  const longest = await longestWhileScrolling(page);
  await close();
  return longest;
};

export const storeChange = async (browser: Browser, address: string): Promise<{ own: number; smallest: number }> => {
  const { page, close } = await visit(browser, address);
  // The page's own script must have left its result in this global by the time loading ends.
  // `Reflect.get` is untyped, so the compiler doesn't check that the result has the promised
  // shape.
  const milliseconds = await page.evaluate(() => Reflect.get(globalThis, 'milliseconds'));
  await close();
  return milliseconds;
};
