import { mkdir, rm, writeFile } from 'node:fs/promises';
import { availableParallelism, loadavg } from 'node:os';
import { APP, makePage } from '../bench/pages';
import type { Here } from './attempt';
import { entries } from './entries';
import type { NamedEntry } from './entry';
import { faultsOf, letTroubleIn } from './faults';
import { type PlainVisit, visitPlainly, visitShortly } from './plain';
import { pressTwice } from './pressTwice';
import { createQueue } from './queue';
import { type Finding, printReport } from './report';
import { openStage, type Stage } from './stage';
import { type Target, targetsOf } from './targets';

const NARROW = 390;
const WIDE = 1300;
const NOWHERE = '/no/such/page';
const PICTURES = 'dist/sweep';

/** Tries at the same time: they mostly wait. Where others work on the machine too, more would only make each slower. */
const countPlaces = () => {
  const [load = 0] = loadavg();
  return Math.max(4, Math.round(2 * availableParallelism() - load));
};

type InTurn = ReturnType<typeof createQueue>;

/** Where there is nothing, each person sees the same every time. */
const createNowhere = (stage: Stage, inTurn: InTurn) => {
  const visits = new Map<number | undefined, Promise<PlainVisit>>();
  return (entry: NamedEntry) => {
    const visit = visits.get(entry.as) ?? inTurn(() => visitShortly(stage, { ...entry, at: NOWHERE }, NARROW));
    visits.set(entry.as, visit);
    return visit;
  };
};

const sweepEntry = async (
  stage: Stage,
  inTurn: InTurn,
  visitNowhere: ReturnType<typeof createNowhere>,
  entry: NamedEntry,
) => {
  const { other: at } = entry;
  const [plain, wide, nowhere, other] = await Promise.all([
    inTurn(() => visitPlainly(stage, entry, NARROW, true)),
    inTurn(() => visitPlainly(stage, entry, WIDE)),
    visitNowhere(entry),
    at && inTurn(() => visitShortly(stage, { ...entry, at }, NARROW)),
  ]);
  const findings: Finding[] = [
    ...plain.findings.map((what) => ({ entry, width: NARROW, what })),
    ...wide.findings.map((what) => ({ entry, width: WIDE, what })),
  ];

  const tryOut = async (fault: string, trouble: (here: Here) => Promise<void>, target?: Target) => {
    const { found, picture } = await letTroubleIn(stage, entry, NARROW, trouble);
    if (!picture) return;
    const file = `${PICTURES}/${[entry.name, target?.call, fault].join(' ').replace(/[^\p{L}\d]+/gu, '-')}.png`;
    await writeFile(file, picture);
    for (const what of found) findings.push({ entry, width: NARROW, what, fault, target, picture: file });
  };
  const tries: Promise<void>[] = [];
  for (const target of targetsOf(plain, nowhere, entry)) {
    const faults = faultsOf(target, entry, entry.other ?? NOWHERE, other || nowhere);
    for (const [fault, trouble] of Object.entries(faults))
      tries.push(inTurn(() => tryOut(fault, (here) => trouble({ ...here, entry, plain, target }), target)));
  }
  await Promise.all(tries);
  console.log(`${entry.name}: проб ${tries.length}, замечаний ${findings.length}`);
  return {
    entry,
    findings,
    tryDoublePresses: async () => {
      if (entry.steps?.some((step) => 'press' in step))
        await tryOut('двойные нажатия', (here) => pressTwice({ ...here, entry, plain }));
    },
  };
};

/** What an entry is chosen by: its area or its screen. */
const namesOf = ({ area, name }: NamedEntry) => [area, name.replace(/,.*/, '')];

/** Gives the exit code: 1 when something was found. */
export const sweep = async (names: string[]) => {
  const unknown = names.filter((name) => !entries.some((entry) => namesOf(entry).includes(name)));
  if (unknown.length) {
    const [areas, screens] = [0, 1].map((kind) =>
      [...new Set(entries.map((entry) => namesOf(entry)[kind]))].join(', '),
    );
    console.error(`Нет раздела или экрана ${unknown.join(', ')}.\nРазделы: ${areas}\nЭкраны: ${screens}`);
    return 1;
  }
  const chosen = entries.filter((entry) => !names.length || namesOf(entry).some((name) => names.includes(name)));
  await rm(PICTURES, { recursive: true, force: true });
  await mkdir(PICTURES, { recursive: true });
  // Building the page is work, too.
  const inTurn = createQueue(countPlaces());
  console.log('Страница собирается …');
  const stage = await openStage(await makePage(APP));
  console.log(`Пробуется: ${chosen.map(({ name }) => name).join('; ')}`);
  const visitNowhere = createNowhere(stage, inTurn);
  const sweepAll = (turns: InTurn, some: NamedEntry[]) =>
    Promise.all(some.map((entry) => sweepEntry(stage, turns, visitNowhere, entry)));
  // Few at once: on a busy machine a second press comes late, and a screen may be looked at too early.
  const calmly = createQueue(Math.ceil(availableParallelism() / 2));
  const pressTwiceInAll = (swept: Awaited<ReturnType<typeof sweepAll>>) =>
    Promise.all(swept.map(({ tryDoublePresses }) => calmly(tryDoublePresses)));

  const first = await sweepAll(inTurn, chosen);
  console.log('Двойные нажатия …');
  await pressTwiceInAll(first);
  const doubtful = first.flatMap(({ entry, findings }) => (findings.length ? entry : []));
  if (doubtful.length) console.log('Ещё раз, где что-то нашлось …');
  const again = await sweepAll(calmly, doubtful);
  await pressTwiceInAll(again);
  await stage.close();
  const findings = again.flatMap((swept) => swept.findings);
  printReport(findings);
  return findings.length ? 1 : 0;
};
