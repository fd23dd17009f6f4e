import type { Page, Request } from 'playwright';

/** What a person sees in the window at one moment: nothing that lies under something else. Runs in the page. */
const lookAround = () => {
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
  const seen = (selector: string) => [...document.querySelectorAll<HTMLElement>(selector)].filter(isSeen);
  // A countdown is the same line a second later.
  const linesOf = (text: string) => text.split('\n').flatMap((line) => line.trim().replace(/\d+\s+сек/, '… сек') || []);

  const texts = document.createTreeWalker(document, NodeFilter.SHOW_TEXT);
  const lines: string[] = [];
  while (texts.nextNode()) {
    const { parentElement, textContent } = texts.currentNode;
    if (textContent?.trim() && parentElement && isSeen(parentElement)) lines.push(...linesOf(textContent));
  }
  return {
    address: location.pathname,
    lines,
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

export type Sight = ReturnType<typeof lookAround>;

export const isBlank = ({ lines, fields, pictures, isWaiting }: Sight) =>
  !isWaiting && lines.length + fields.length + pictures === 0;

/** Glances, not seconds: on a busy machine each takes the page longer, as does everything that is waited for. */
const GLANCES_UNTIL_STILL = 4;
/** For a sight that all others are held against. */
const GLANCES_UNTIL_SURE = 12;
const GLANCES_UNTIL_ENDLESS = 40;
const MOST_GLANCES = 300;
const PAUSE = 100;

type Settling = { isHeldBack?: boolean; isModel?: boolean; known?: Sight };

/** Eyes on a page: they see when it comes to rest, and remember each line that was there, however shortly. */
export const watch = (page: Page) => {
  const unanswered = new Set<Request>();
  page.on('request', (request) => {
    if (request.resourceType() !== 'media') unanswered.add(request);
  });
  page.on('requestfinished', (request) => unanswered.delete(request));
  page.on('requestfailed', (request) => unanswered.delete(request));

  const seenLines = new Set<string>();
  const look = async () => {
    const sight = await page.evaluate(lookAround);
    for (const line of sight.lines) seenLines.add(line);
    return sight;
  };

  return {
    seenLines,
    look,
    /**
     * What is there when nothing moves any more; or still moves, long after the last answer. With an answer held back,
     * waiting counts as rest. The sight that is known to come ends it at once.
     */
    settle: async ({ isHeldBack = false, isModel = false, known }: Settling = {}) => {
      const enough = isModel ? GLANCES_UNTIL_SURE : GLANCES_UNTIL_STILL;
      const end = JSON.stringify(known);
      let before = '';
      let still = 0;
      let unasked = 0;
      for (let glances = 0; ; glances++) {
        const sight = await look();
        const now = JSON.stringify(sight);
        const isStill = now === before && (isHeldBack || (!sight.isWaiting && !isBlank(sight) && !unanswered.size));
        before = now;
        still = isStill ? still + 1 : 0;
        unasked = unanswered.size ? 0 : unasked + 1;
        if (now === end && !unanswered.size) return sight;
        if (still >= enough || unasked >= GLANCES_UNTIL_ENDLESS || glances >= MOST_GLANCES) return sight;
        await page.waitForTimeout(PAUSE);
      }
    },
  };
};
