import { mkdir, rm, writeFile } from 'node:fs/promises';
import { availableParallelism, loadavg } from 'node:os';
import { APP, makePage } from '../bench/pages';
import { entries } from './entries';
import type { NamedEntry } from './entry';
import { faults, tryFault } from './faults';
import { visitPlainly } from './plain';
import { createQueue } from './queue';
import { type Finding, printReport } from './report';
import { openStage, type Stage } from './stage';
import { targetsOf } from './targets';

const NARROW = 390;
const WIDE = 1300;
const NOWHERE = '/no/such/page';
const PICTURES = 'dist/sweep';

/** Tries at the same time. Where others work on the machine too, more of them would only make each slower. */
const countPlaces = () => {
  const [load = 0] = loadavg();
  return Math.max(4, Math.round(availableParallelism() - 2 - load));
};

type InTurn = ReturnType<typeof createQueue>;

const sweepEntry = async (stage: Stage, inTurn: InTurn, entry: NamedEntry) => {
  const visit = (at: string, width = NARROW) =>
    inTurn(() => visitPlainly(stage, at === entry.at ? entry : { ...entry, at, steps: [] }, width));
  const [plain, wide, nowhere, other] = await Promise.all([
    visit(entry.at),
    visit(entry.at, WIDE),
    visit(NOWHERE),
    entry.other && visit(entry.other),
  ]);
  const findings: Finding[] = [
    ...plain.findings.map((what) => ({ entry, width: NARROW, what })),
    ...wide.findings.map((what) => ({ entry, width: WIDE, what })),
  ];

  const possible = Object.entries(faults(entry.other ?? NOWHERE, other || nowhere));
  const tries = targetsOf(plain, nowhere, entry).flatMap((target) =>
    possible.map(([fault, bring]) =>
      inTurn(async () => {
        const { found, picture } = await tryFault(stage, { entry, target, plain }, NARROW, bring);
        if (!picture) return;
        const file = `${PICTURES}/${`${entry.name} ${target.call} ${fault}`.replace(/[^\p{L}\d]+/gu, '-')}.png`;
        await writeFile(file, picture);
        for (const what of found) findings.push({ entry, width: NARROW, what, fault, target, picture: file });
      }),
    ),
  );
  await Promise.all(tries);
  console.log(`${entry.name}: проб ${tries.length}, замечаний ${findings.length}`);
  return findings;
};

const isChosen = (names: string[]) => (entry: NamedEntry) =>
  !names.length || names.some((name) => entry.area === name || entry.name.split(',')[0] === name);

/** Gives the exit code: 1 when something was found. */
export const sweep = async (names: string[]) => {
  const chosen = entries.filter(isChosen(names));
  if (!chosen.length) throw new Error(`Нет экрана или раздела ${names.join(', ')} в tools/sweep/screens`);
  await rm(PICTURES, { recursive: true, force: true });
  await mkdir(PICTURES, { recursive: true });
  console.log('Страница собирается …');
  const stage = await openStage(await makePage(APP));
  const inTurn = createQueue(countPlaces());
  console.log(`Пробуется: ${chosen.map(({ name }) => name).join('; ')}`);
  const findings = await Promise.all(chosen.map((entry) => sweepEntry(stage, inTurn, entry)));
  await stage.close();
  printReport(findings.flat());
  return findings.flat().length ? 1 : 0;
};
