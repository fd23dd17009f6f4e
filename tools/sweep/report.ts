/*
 * Turns findings into text on the console. A complaint that recurs on more than half of the
 * screens is printed once at the top and left out below; the others are grouped by screen, then by
 * call and text, so that one bullet can gather several faults or widths. The hint on repeating a
 * fault by hand follows only when some finding has a target.
 */
import type { NamedEntry, Step } from './entry';
import type { Target } from './targets';

/** What a person would notice, and how it came about. */
export type Finding = {
  entry: NamedEntry;
  width: number;
  what: string;
  fault?: string;
  target?: Target;
  picture?: string;
};

const HOW_TO_REPEAT = `
Повторить самому: npm start, войти, и до нужного действия набрать в консоли браузера, например,
  fetch('/sandbox/always', { method: 'POST', body: JSON.stringify(['GET /api/teacher/myOrders', { status: 500 }]) })
Вместо status: refuse: {} (отказ), drop: true (обрыв связи), delay: 5000 (долгий ответ). С lost: true рядом со status
сервер всё делает, но ответ теряется; тогда next вместо always.
`;

const groupBy = <Item>(items: Item[], keyOf: (item: Item) => string) => {
  // A Map keeps the order of insertion, so groups are printed in the order in which their first
  // items were found.
  const groups = new Map<string, Item[]>();
  for (const item of items) groups.set(keyOf(item), [...(groups.get(keyOf(item)) ?? []), item]);
  return groups;
};

const unique = (texts: (string | number | undefined)[]) => [...new Set(texts)].join(', ');

const describeStep = (step: Step) => ('press' in step ? `нажать «${step.press}»` : `${step.into}: ${step.type}`);

const describeEntry = ({ as, at, steps = [] }: NamedEntry) =>
  [as ? `+7 900 000-00-0${as}` : 'без входа', at, ...steps.map(describeStep)].join(' → ');

/** By screen, then by the call that went wrong. What all screens share is said once. */
export const printReport = (findings: Finding[]) => {
  const screens = new Set(findings.map(({ entry }) => entry.name)).size;
  const common: string[] = [];
  for (const [what, group] of groupBy(findings, (finding) => finding.what)) {
    const names = new Set(group.map(({ entry }) => entry.name));
    // Only screens that have findings are counted. With 4 of them a text must be on 3 to be
    // common; with 3 or fewer nothing is.
    if (!group[0]?.fault && screens > 3 && names.size > screens / 2) common.push(what);
  }
  if (common.length) console.log(`\nНа большинстве экранов\n${common.map((what) => `  • ${what}`).join('\n')}`);

  const special = findings.filter(({ what }) => !common.includes(what));
  for (const [name, ofEntry] of groupBy(special, ({ entry }) => entry.name)) {
    const [first] = ofEntry;
    if (first) console.log(`\n${name}   ${describeEntry(first.entry)}`);
    // Without a target the key differs by text alone, so the same complaint at 390 and 1300
    // becomes one bullet with both widths.
    for (const group of groupBy(ofEntry, ({ what, target }) => `${target?.call}${what}`).values()) {
      const [one] = group;
      const when = one?.target
        ? `${one.target.call}, ${unique(group.map(({ fault }) => fault))}`
        : (one?.fault ?? `ширина ${unique(group.map(({ width }) => width))}`);
      // Only the first finding of a group gives its picture, even when others have their own.
      console.log(`  • ${one?.what}\n      ${when}${one?.picture ? `\n      ${one.picture}` : ''}`);
    }
  }
  console.log(findings.some(({ target }) => target) ? HOW_TO_REPEAT : findings.length ? '' : 'Ничего не найдено');
};
