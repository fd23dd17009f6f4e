import type { ElementHandle, Page } from 'playwright';

export type Thing = ElementHandle<HTMLElement | SVGElement>;

const ROLES = ['button', 'link', 'tab', 'radio', 'checkbox', 'switch', 'option', 'menuitem'] as const;

const FIELDS = ['textbox', 'searchbox', 'combobox', 'spinbutton'] as const;

/** Pages beside the one in sight are drawn too. */
const IN_FRONT = ':not([inert] *)';

/** A second press on these is another answer, not the same deed again. */
const ANSWERS = 'input[type=checkbox], input[type=radio], [role=checkbox], [role=radio], [role=switch], [aria-pressed]';

export const isAnswer = (thing: Thing) => thing.evaluate((element, answers) => element.matches(answers), ANSWERS);

export const fieldNamed = (page: Page, name: string) =>
  FIELDS.map((role) => page.getByRole(role, { name }))
    .reduce((one, other) => one.or(other))
    .and(page.locator(IN_FRONT))
    .first();

/** Which of them a press reaches first, if any: a row of cards goes on under its arrows and beyond the edge. */
const findReached = (page: Page, things: Thing[]) =>
  page.evaluate(
    (elements) =>
      elements.findIndex((element) => {
        const { x, y, width, height } = element.getBoundingClientRect();
        const there = document.elementsFromPoint(x + width / 2, y + height / 2);
        return element.contains(there.find((one) => !one.matches('[data-cover]')) ?? null);
      }),
    things,
  );

/** Finds what a person would press, by its name: something in sight, or else the first that scrolling brings there. */
export const createFinder = (page: Page) => {
  /** There was a thing with just this name: what merely contains it is another. */
  const exactNames = new Set<string>();

  const findNamed = async (name: string) => {
    const find = (exact: boolean) =>
      ROLES.map((role) => page.getByRole(role, { name, exact }))
        .reduce((one, other) => one.or(other))
        .and(page.locator(IN_FRONT))
        .filter({ visible: true })
        .elementHandles() as Promise<Thing[]>;
    const exact = await find(true);
    if (exact.length) exactNames.add(name);
    return exactNames.has(name) ? exact : find(false);
  };

  return async (name: string) => {
    const things = await findNamed(name);
    const inSight = await findReached(page, things);
    if (inSight >= 0) return things[inSight];
    for (const thing of things.slice(0, 4)) {
      await thing.scrollIntoViewIfNeeded();
      if ((await findReached(page, [thing])) === 0) return thing;
    }
    return undefined;
  };
};
