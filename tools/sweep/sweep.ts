import { rm } from 'node:fs/promises';
import { availableParallelism, loadavg } from 'node:os';
import { APP, makePage } from '../bench/pages';
import { entries } from './entries';
import type { NamedEntry } from './entry';
import { createQueue } from './queue';
import { printReport } from './report';
import { openStage } from './stage';
import { createSweeper, PICTURES } from './sweeper';

/** Visits at the same time. Where others work on the machine too, more would only make each slower. */
const countPlaces = () => {
  const [load = 0] = loadavg();
  return Math.max(4, Math.round(2 * availableParallelism() - load));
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
  // Building the page is work, too.
  const places = countPlaces();
  console.log('Страница собирается …');
  const stage = await openStage(await makePage(APP));
  const sweepEntry = createSweeper(stage, places);
  // Otherwise all would begin together, and the first be done after minutes.
  const inTurn = createQueue(places);
  let done = 0;
  const sweepOne = async (entry: NamedEntry) => {
    const { tries, findings } = await sweepEntry(entry);
    done++;
    console.log(`${done} из ${chosen.length}: ${entry.name}, проб ${tries}, замечаний ${findings.length}`);
    return findings;
  };
  const findings = (await Promise.all(chosen.map((entry) => inTurn(() => sweepOne(entry))))).flat();
  await stage.close();
  printReport(findings);
  return findings.length ? 1 : 0;
};
