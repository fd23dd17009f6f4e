import type { Page } from 'playwright';
import type { Time } from './time';

/** What a person sees in the window at one moment: nothing that lies under something else. Runs in the page. */
const lookAround = async () => {
  // Some things find their size only when they are drawn.
  await new Promise(requestAnimationFrame);
  for (const animation of document.getAnimations())
    if (Number.isFinite(animation.effect?.getComputedTiming().endTime)) animation.finish();
  const isVisible = (element: Element) => element.checkVisibility({ opacityProperty: true, visibilityProperty: true });
  const isSeen = (element: Element) => {
    if (!isVisible(element)) return false;
    const { x, y, width, height } = element.getBoundingClientRect();
    const middle = [x + width / 2, y + height / 2] as const;
    let top = document.elementFromPoint(...middle);
    // What keeps off the second half of a double press can't be seen.
    if (top?.matches('[data-cover]')) top = document.elementsFromPoint(...middle)[1] ?? null;
    return !!top && (top.contains(element) || element.contains(top));
  };
  const layer = [...document.querySelectorAll('dialog, [role=dialog]')].filter(isVisible).at(-1);
  /** One would only have to scroll. */
  const isAside = (element: Element) => {
    if (!isVisible(element) || element.closest('[inert], [aria-hidden=true]')) return false;
    if (layer && !layer.contains(element)) return false;
    const { y, height } = element.getBoundingClientRect();
    for (let box = element.parentElement; box; box = box.parentElement) {
      const { top, bottom } = box.getBoundingClientRect();
      const isOutside = y + height / 2 < top || y + height / 2 > bottom;
      if (isOutside && /auto|scroll/.test(getComputedStyle(box).overflowY)) return true;
    }
    return false;
  };
  const seen = (selector: string) => [...document.querySelectorAll<HTMLElement>(selector)].filter(isSeen);
  // A countdown is the same line a second later.
  const linesOf = (text: string) => text.split('\n').flatMap((line) => line.trim().replace(/\d+\s+сек/, '… сек') || []);

  const texts = document.createTreeWalker(document, NodeFilter.SHOW_TEXT);
  const lines: string[] = [];
  const aside: string[] = [];
  while (texts.nextNode()) {
    const { parentElement, textContent } = texts.currentNode;
    if (!textContent?.trim() || !parentElement) continue;
    if (isSeen(parentElement)) lines.push(...linesOf(textContent));
    else if (isAside(parentElement)) aside.push(...linesOf(textContent));
  }
  return {
    address: location.pathname,
    lines,
    aside,
    // Presses may go through it to what lies beneath, which is then what is found at its place.
    isWaiting: [...document.querySelectorAll('[role=progressbar]:not([aria-valuenow])')].some((wheel) => {
      const { top, bottom } = wheel.getBoundingClientRect();
      return isVisible(wheel) && !wheel.closest('[inert], [aria-hidden=true]') && bottom > 0 && top < innerHeight;
    }),
    /** What can't be pressed now. */
    busy: seen('[aria-busy=true], [aria-disabled=true], :disabled').length,
    fields: seen('input, textarea').map((field) => (field as HTMLInputElement).value),
    pictures: seen('img, svg').length,
  };
};

export type Sight = Awaited<ReturnType<typeof lookAround>>;

const countOf = (line: string, sight?: Sight) =>
  sight ? [...sight.lines, ...sight.aside].filter((other) => other === line).length : 0;

/** Lines that are there more or less often than before. */
export type Change = { line: string; before: number; after: number }[];

export const compareSights = (before: Sight | undefined, after: Sight): Change =>
  [...new Set([...(before?.lines ?? []), ...after.lines])]
    .map((line) => ({ line, before: countOf(line, before), after: countOf(line, after) }))
    .filter((one) => one.before !== one.after);

export const undo = (change: Change): Change =>
  change.map(({ line, before, after }) => ({ line, before: after, after: before }));

/** What of the change can't be seen in any of these sights, however the page is scrolled. */
export const findMissing = (change: Change, sights: Sight[]) => {
  const ofEach = sights.map((sight) =>
    change.flatMap(({ line, before, after }) => {
      const now = countOf(line, sight);
      // A long list draws its rows by and by.
      if (after > before) return now <= before ? `нет «${line}»` : [];
      return now > after ? `осталось «${line}»` : [];
    }),
  );
  return ofEach.find((missing) => !missing.length) ?? ofEach.at(-1) ?? [];
};

export const isBlank = ({ lines, fields, pictures, isWaiting }: Sight) =>
  !isWaiting && lines.length + fields.length + pictures === 0;

/** Milliseconds of the page from one glance to the next. */
const BETWEEN_GLANCES = 300;
/** Longer than a search waits for the next letter. */
const GLANCES_UNTIL_STILL = 3;
const MOST_GLANCES = 40;

/** Eyes on a page: they see when it comes to rest, and remember each line that was there. */
export const watch = (page: Page, time: Time) => {
  const seenLines = new Set<string>();
  const look = async () => {
    const sight = await time.passDuring(page.evaluate(lookAround));
    for (const line of sight.lines) seenLines.add(line);
    return sight;
  };

  return {
    seenLines,
    look,
    /** What is there when nothing moves any more; or still moves after so long. */
    settle: async () => {
      for (let glances = 1, still = 0, before = ''; ; glances++) {
        await time.pass(BETWEEN_GLANCES);
        const sight = await look();
        const now = JSON.stringify(sight);
        const isAtRest = time.isHoldingBack() || !(sight.isWaiting || isBlank(sight));
        still = isAtRest && now === before ? still + 1 : 0;
        before = now;
        if (still === GLANCES_UNTIL_STILL || glances === MOST_GLANCES) return sight;
      }
    },
  };
};
