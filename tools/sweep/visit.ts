import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import type { Locator, Page } from 'playwright';
import type { Entry, Step } from './entry';
import { watch } from './look';
import type { Stage } from './stage';
import { createFinder, fieldNamed, isAnswer, type Thing } from './things';
import { holdTime } from './time';

const axeScript = readFileSync(createRequire(import.meta.url).resolve('axe-core/axe.min.js'), 'utf8');

declare global {
  var axe: typeof import('axe-core');
}

/** The browser itself reports each reply that is no success; whether the person hears of it is another question. */
const isOfBrowser = (text: string) => text.startsWith('Failed to load resource');

/** Of these nobody has taken care; others the app has logged itself. */
export const UNCAUGHT = 'Uncaught: ';

type Place = { x: number; y: number };

const middleOf = async (thing: Thing): Promise<Place | undefined> => {
  const box = await thing.boundingBox();
  return box ? { x: box.x + box.width / 2, y: box.y + box.height / 2 } : undefined;
};

/** By keyboard, in place of what stands there. */
const type = async (page: Page, name: string, text: string) => {
  await fieldNamed(page, name).focus();
  await page.keyboard.press('ControlOrMeta+A');
  await page.keyboard.type(text);
};

const CLOSE = /^(ок|ok|закрыть)$/i;
const DIALOG = 'dialog, [role=dialog]';

/** Milliseconds between the halves of a double press. */
const BETWEEN = 300;

/** A person who comes to a screen, with a world of his own behind it. */
export const startVisit = async (stage: Stage, { as, at }: Entry, width: number) => {
  const { sandbox, page, leave } = await stage.letIn(width, as);
  const errors = new Set<string>();
  page.on('pageerror', ({ message }) => errors.add(`${UNCAUGHT}${message}`));
  page.on('console', (message) => {
    if (message.type() === 'error' && !isOfBrowser(message.text())) errors.add(message.text().slice(0, 300));
  });
  const time = await holdTime(page, sandbox);
  const eyes = watch(page, time);
  const findToPress = createFinder(page);
  let lastPress: Place | undefined;

  const click = (thing: Locator | Thing) => time.passDuring(thing.click());
  const clickAt = ({ x, y }: Place) => time.passDuring(page.mouse.click(x, y));

  const find = async (name: string) => {
    const thing = await time.passDuring(findToPress(name));
    if (!thing) throw new Error(`«${name}» не видно`);
    return thing;
  };

  const press = async (name: string) => {
    const thing = await find(name);
    lastPress = (await isAnswer(thing)) ? undefined : await middleOf(thing);
    await page.locator(DIALOG).evaluateAll((dialogs) => {
      for (const dialog of dialogs) dialog.setAttribute('data-known', '');
    });
    await click(thing);
  };

  return {
    ...eyes,
    page,
    sandbox,
    leave,
    click,
    holdBack: time.holdBack,
    /** What the console said since the last time. */
    takeErrors: () => {
      const taken = [...errors];
      errors.clear();
      return taken;
    },
    open: () => page.goto(at, { waitUntil: 'commit' }),
    take: (step: Step) => ('into' in step ? time.passDuring(type(page, step.into, step.type)) : press(step.press)),
    /** As hasty people do. Tells whether the second press has met the same thing. */
    pressTwice: async (name: string) => {
      const thing = await find(name);
      const isToggle = await isAnswer(thing);
      await time.passDuring(thing.scrollIntoViewIfNeeded());
      // A list that was scrolled may add rows above.
      await eyes.settle();
      const middle = await middleOf(thing);
      if (!middle) throw new Error(`«${name}» больше нет`);
      await clickAt(middle);
      if (isToggle) return false;
      await time.pass(BETWEEN);
      // With its page it is gone, too.
      const isSame = await thing
        .evaluate((pressed, { x, y }) => pressed.contains(document.elementFromPoint(x, y)), middle)
        .catch(() => false);
      await clickAt(middle);
      return isSame;
    },
    /** Whether the step could be taken now. */
    canTake: async (step: Step) => {
      // A code's field has no place of its own: a press on its boxes leads to it.
      if ('into' in step) return (await fieldNamed(page, step.into).count()) > 0;
      return !!(await time.passDuring(findToPress(step.press)));
    },
    /** At the same place, whatever is there now: people who see nothing happen do so. */
    pressAgain: async () => {
      await time.pass(BETWEEN);
      if (lastPress) await clickAt(lastPress);
    },
    /** An alert or a toast, but not the dialog in which something was pressed. Tells whether there was one. */
    closeNotice: async () => {
      const close = page
        .locator(DIALOG)
        .and(page.locator(':not([data-known])'))
        .or(page.locator('[aria-live]'))
        .getByRole('button', { name: CLOSE });
      const isThere = (await close.count()) > 0;
      if (isThere) await click(close.last());
      return isThere;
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
      const barriers = page.evaluate(async () => {
        const { violations } = await globalThis.axe.run({
          resultTypes: ['violations'],
          rules: { 'color-contrast': { enabled: false } },
        });
        return violations.map(({ id, help, nodes }) => `${id}, ${help}: ${nodes[0]?.html.slice(0, 150)}`);
      });
      return time.passDuring(barriers);
    },
  };
};

export type Visit = Awaited<ReturnType<typeof startVisit>>;
