import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { setTimeout as pause } from 'node:timers/promises';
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

type Press = { x: number; y: number };

const isReached = (thing: Locator) =>
  thing.evaluate((element) => {
    const { x, y, width, height } = element.getBoundingClientRect();
    const there = document.elementsFromPoint(x + width / 2, y + height / 2);
    return element.contains(there.find((one) => !one.matches('[data-cover]')) ?? null);
  });

/**
 * Whether a press reaches it: a row of cards goes on under its arrows and beyond the edge. The browser's driver would find
 * out by a press that the page hears of. What lies above it only for a moment doesn't count.
 */
const canBePressed = async (thing: Locator) => {
  await thing.scrollIntoViewIfNeeded();
  for (let glances = 0; glances < 5; glances++) {
    if (await isReached(thing)) return true;
    await pause(100);
  }
  return false;
};

/** Pages beside the one in sight are drawn too. */
const thingsNamed = (page: Page, name: string, exact: boolean) =>
  ROLES.map((role) => page.getByRole(role, { name, exact }))
    .reduce((one, other) => one.or(other))
    .and(page.locator(':not([inert] *)'))
    .filter({ visible: true });

const middleOf = async (thing: Locator): Promise<Press | undefined> => {
  const box = await thing.boundingBox();
  return box ? { x: box.x + box.width / 2, y: box.y + box.height / 2 } : undefined;
};

/** The first of them that a press reaches. */
const thingToPress = async (things: Locator) => {
  const count = Math.min(await things.count(), 4);
  for (let index = 0; count > 1 && index < count; index++) {
    const thing = things.nth(index);
    if (await canBePressed(thing)) return thing;
  }
  return things.first();
};

const FIELDS = ['textbox', 'searchbox', 'combobox', 'spinbutton'] as const;

const fieldsNamed = (page: Page, name: string) =>
  FIELDS.map((role) => page.getByRole(role, { name })).reduce((one, other) => one.or(other));

/** By keyboard, in place of what stands there. */
const type = async (page: Page, name: string, text: string) => {
  await fieldsNamed(page, name).first().focus();
  await page.keyboard.press('ControlOrMeta+A');
  await page.keyboard.type(text);
};

const CLOSE = /^(ок|ok|закрыть)$/i;
const DIALOG = 'dialog, [role=dialog]';

/** A second press on these is another answer, not the same deed again. */
const ANSWERS = 'input[type=checkbox], input[type=radio], [role=checkbox], [role=radio], [role=switch], [aria-pressed]';

const isAnswer = (thing: Locator) => thing.evaluate((element, answers) => element.matches(answers), ANSWERS);

/** Milliseconds between the halves of a double press. */
const BETWEEN = 300;

/** Two presses that the browser is told of in time, however busy the page and this machine are. */
const pressTwiceAt = async (page: Page, x: number, y: number) => {
  const browser = await page.context().newCDPSession(page);
  const tell = (type: 'mouseMoved' | 'mousePressed' | 'mouseReleased') =>
    browser.send('Input.dispatchMouseEvent', { type, x, y, button: 'left', clickCount: 1 });
  await tell('mouseMoved');
  const first = [tell('mousePressed'), tell('mouseReleased')];
  await pause(BETWEEN);
  await Promise.all([...first, tell('mousePressed'), tell('mouseReleased')]);
  await browser.detach();
};

/** The page of a person is never that late to hear of the second press. */
const TOO_LATE = 500;

export class TooBusy extends Error {}

type Heard = { target: EventTarget | null; at: number };

/** Runs in the page: remembers what presses have met, the last one first. */
const notePresses = () => {
  const heard: Heard[] = [];
  Object.assign(globalThis, { heard });
  addEventListener('pointerdown', ({ target }) => void heard.unshift({ target, at: performance.now() }), true);
};

/** A person who comes to a screen, with a world of his own behind it. */
export const startVisit = async (stage: Stage, { as, at }: Entry, width: number) => {
  const { sandbox, page, leave } = await stage.letIn(width, as);
  const errors = new Set<string>();
  page.on('pageerror', ({ message }) => errors.add(`${UNCAUGHT}${message}`));
  page.on('console', (message) => {
    if (message.type() === 'error' && !isOfBrowser(message.text())) errors.add(message.text().slice(0, 300));
  });
  await page.addInitScript(notePresses);
  const eyes = watch(page);
  let lastPress: Press | undefined;
  const closedLines = new Set<string>();
  /** Of these there was a thing with just this name: what merely contains it is another. */
  const exactNames = new Set<string>();
  const thingsFor = (name: string) => thingsNamed(page, name, exactNames.has(name));
  const find = async (name: string) => {
    await thingsNamed(page, name, false).first().waitFor();
    if (await thingsNamed(page, name, true).count()) exactNames.add(name);
    else exactNames.delete(name);
    return thingToPress(thingsFor(name));
  };

  return {
    ...eyes,
    page,
    sandbox,
    leave,
    /** What the person has read in notices, and closed. */
    closedLines,
    /** What the console said since the last time. */
    takeErrors: () => {
      const taken = [...errors];
      errors.clear();
      return taken;
    },
    open: () => page.goto(at, { waitUntil: 'commit' }),
    take: async (step: Step) => {
      if ('into' in step) return type(page, step.into, step.type);
      const thing = await find(step.press);
      lastPress = (await isAnswer(thing)) ? undefined : await middleOf(thing);
      await page.locator(DIALOG).evaluateAll((dialogs) => {
        for (const dialog of dialogs) dialog.setAttribute('data-known', '');
      });
      await thing.click();
    },
    /** As hasty people do. Tells whether the second press has met the same thing. */
    pressTwice: async (name: string) => {
      const thing = await find(name);
      if (await isAnswer(thing)) {
        await thing.click();
        return false;
      }
      const element = await thing.elementHandle();
      await thing.scrollIntoViewIfNeeded();
      // What keeps off the second half of the last press would take the first half of this one.
      await page.locator('[data-cover]').waitFor({ state: 'detached' });
      const middle = await middleOf(thing);
      if (!element || !middle) throw new Error(`«${name}» is gone`);
      await pressTwiceAt(page, middle.x, middle.y);
      const result = await element
        .evaluate((pressed) => {
          const [second, first]: Heard[] = Reflect.get(globalThis, 'heard');
          return { isSame: pressed.contains(second?.target as Node), between: (second?.at ?? 0) - (first?.at ?? 0) };
        })
        // With its page it is gone, too.
        .catch(() => undefined);
      if (result && result.between > TOO_LATE) throw new TooBusy('Машина занята: второе нажатие опоздало');
      return !!result?.isSame;
    },
    /** Whether the step could be taken now. */
    canTake: async (step: Step) => {
      // A code's field has no place of its own: a press on its boxes leads to it.
      if ('into' in step) return (await fieldsNamed(page, step.into).and(page.locator(':not([inert] *)')).count()) > 0;
      const things = thingsFor(step.press);
      return (await things.count()) > 0 && canBePressed(things.first());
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
        const notice = close.last().locator('xpath=ancestor::*[self::dialog or @role="dialog" or @aria-live][1]');
        for (const line of (await notice.innerText()).split('\n')) closedLines.add(line.trim());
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
