import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import type { Locator, Page } from 'playwright';
import type { Entry, Step } from './entry';
import { watch } from './look';
import type { Stage } from './stage';

const axeScript = readFileSync(createRequire(import.meta.url).resolve('axe-core/axe.min.js'), 'utf8');

declare global {
  var axe: typeof import('axe-core');
}

/** The browser itself reports each reply that is no success; whether the person hears of it is another question. */
const isOfBrowser = (text: string) => text.startsWith('Failed to load resource');

/** Of these nobody has taken care; others the app has logged itself. */
export const UNCAUGHT = 'Uncaught: ';

const ROLES = ['button', 'link', 'tab', 'radio', 'checkbox', 'switch', 'option', 'menuitem'] as const;

/** Whether a press reaches it: a row of cards goes on under its arrows and beyond the edge. */
const canBePressed = (thing: Locator) =>
  thing.click({ trial: true, timeout: 2000 }).then(
    () => true,
    () => false,
  );

/** What has just this name, before what merely contains it. Pages beside the one in sight are drawn too. */
const thingToPress = async (page: Page, name: string) => {
  const withinReach = page.locator(':not([inert] *)');
  const named = (exact: boolean) =>
    ROLES.map((role) => page.getByRole(role, { name, exact }))
      .reduce((one, other) => one.or(other))
      .and(withinReach)
      .filter({ visible: true });
  await named(false).first().waitFor();
  const things = named((await named(true).count()) > 0);
  const count = Math.min(await things.count(), 4);
  for (let index = 0; count > 1 && index < count; index++) {
    const thing = things.nth(index);
    if (await canBePressed(thing)) return thing;
  }
  return things.first();
};

const FIELDS = ['textbox', 'searchbox', 'combobox', 'spinbutton'] as const;

/** By keyboard, in place of what stands there. */
const type = async (page: Page, name: string, text: string) => {
  const named = FIELDS.map((role) => page.getByRole(role, { name })).reduce((one, other) => one.or(other));
  await named.first().focus();
  await page.keyboard.press('ControlOrMeta+A');
  await page.keyboard.type(text);
};

const CLOSE = /^(ок|ok|закрыть)$/i;
const DIALOG = 'dialog, [role=dialog]';

/** A second press on these is another answer, not the same deed again. */
const ANSWERS = 'input[type=checkbox], input[type=radio], [role=checkbox], [role=radio], [role=switch]';

type Press = { x: number; y: number };

/** A person who comes to a screen, with a world of his own behind it. */
export const startVisit = async (stage: Stage, { as, at }: Entry, width: number) => {
  const { sandbox, page, leave } = await stage.letIn(width, as);
  const errors = new Set<string>();
  page.on('pageerror', ({ message }) => errors.add(`${UNCAUGHT}${message}`));
  page.on('console', (message) => {
    if (message.type() === 'error' && !isOfBrowser(message.text())) errors.add(message.text().slice(0, 300));
  });
  const eyes = watch(page);
  let lastPress: Press | undefined;

  return {
    ...eyes,
    page,
    sandbox,
    leave,
    /** What the console said since the last time. */
    takeErrors: () => {
      const taken = [...errors];
      errors.clear();
      return taken;
    },
    open: () => page.goto(at, { waitUntil: 'commit' }),
    take: async (step: Step) => {
      if ('into' in step) return type(page, step.into, step.type);
      const thing = await thingToPress(page, step.press);
      const box = await thing.boundingBox();
      const isAnswer = await thing.evaluate((element, answers) => element.matches(answers), ANSWERS);
      lastPress = box && !isAnswer ? { x: box.x + box.width / 2, y: box.y + box.height / 2 } : undefined;
      await page.locator(DIALOG).evaluateAll((dialogs) => {
        for (const dialog of dialogs) dialog.setAttribute('data-known', '');
      });
      await thing.click();
    },
    /** At the same place, whatever is there now: people who see nothing happen do so. */
    pressAgain: async () => {
      if (lastPress) await page.mouse.click(lastPress.x, lastPress.y);
    },
    /** Alerts and toasts, but not the dialog in which something was pressed. */
    closeNotices: async () => {
      const close = page
        .locator(DIALOG)
        .and(page.locator(':not([data-known])'))
        .or(page.locator('[aria-live]'))
        .getByRole('button', { name: CLOSE });
      while (await close.count()) {
        await close.last().click();
        await page.waitForTimeout(400);
      }
    },
    /** To another address, without loading the page anew. */
    goTo: (address: string) =>
      page.evaluate((path) => {
        history.pushState(null, '', path);
        dispatchEvent(new PopStateEvent('popstate'));
      }, address),
    /** What is hard to use for some people. The contrast of the given colours is as it is. */
    findBarriers: async () => {
      // A page keeps it from one step to the next.
      if (!(await page.evaluate(() => 'axe' in globalThis))) await page.evaluate(axeScript);
      return page.evaluate(async () => {
        const { violations } = await globalThis.axe.run({
          resultTypes: ['violations'],
          rules: { 'color-contrast': { enabled: false } },
        });
        return violations.map(({ id, help, nodes }) => `${id}, ${help}: ${nodes[0]?.html.slice(0, 150)}`);
      });
    },
  };
};

export type Visit = Awaited<ReturnType<typeof startVisit>>;
