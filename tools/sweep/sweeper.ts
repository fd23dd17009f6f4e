/*
 * Sweeps an entry: plain visits first, then a try for every fault of every target, and one with
 * double presses if there are any. The plain visits give both the targets and the standard to
 * compare with, so no try is queued before they are done. All visits of all entries wait in one
 * queue, and findings gather in a list that is returned once the last try ends.
 */
import { mkdir, writeFile } from 'node:fs/promises';
import type { Here } from './attempt';
import type { NamedEntry } from './entry';
import { faultsOf, letTroubleIn } from './faults';
import { type PlainVisit, visitPlainly } from './plain';
import { pressTwice } from './pressTwice';
import { createQueue } from './queue';
import type { Finding } from './report';
import type { Stage } from './stage';
import { type Target, targetsOf } from './targets';

const NARROW = 390;
const WIDE = 1300;
const NOWHERE = '/no/such/page';
export const PICTURES = 'dist/sweep';

/**
 * Runs of other characters than letters and digits become one hyphen, and a part left out adds
 * nothing: 'MyInfo, little told', no call and 'drop' give MyInfo-little-told-drop.png.
 */
const nameOfPicture = (...parts: (string | undefined)[]) =>
  `${PICTURES}/${parts.join(' ').replace(/[^\p{L}\d]+/gu, '-')}.png`;

/** Gives what tries an entry with all that can go wrong, with so many visits at the same time. */
export const createSweeper = (stage: Stage, places: number) => {
  const inTurn = createQueue(places);

  /** Where there is nothing, each person sees the same every time. */
  const nowhereOf = new Map<number | undefined, Promise<PlainVisit>>();
  // The promise is stored, not its result, and nothing is awaited between get and set, so entries
  // of the same person share one visit even while it is still running.
  const visitNowhere = (entry: NamedEntry) => {
    const visit =
      nowhereOf.get(entry.as) ?? inTurn(() => visitPlainly(stage, { ...entry, at: NOWHERE, steps: [] }, NARROW));
    nowhereOf.set(entry.as, visit);
    return visit;
  };

  return async (entry: NamedEntry) => {
    const { other: at } = entry;
    // The wide visit serves only for its own findings; faults are tried at the narrow width.
    const [plain, wide, nowhere, other] = await Promise.all([
      inTurn(() => visitPlainly(stage, entry, NARROW)),
      inTurn(() => visitPlainly(stage, entry, WIDE)),
      visitNowhere(entry),
      at && inTurn(() => visitPlainly(stage, { ...entry, at, steps: [] }, NARROW)),
    ]);
    const findings: Finding[] = [
      ...plain.findings.map((what) => ({ entry, width: NARROW, what })),
      ...wide.findings.map((what) => ({ entry, width: WIDE, what })),
    ];

    const tries: Promise<void>[] = [];
    const tryOut = (fault: string, trouble: (here: Here) => Promise<void>, target?: Target) => {
      // Findings are added as tries end, so their order may differ from run to run.
      const work = async () => {
        const { found, picture } = await letTroubleIn(stage, entry, NARROW, trouble);
        const file = picture && nameOfPicture(entry.name, target?.call, fault);
        if (file) await mkdir(PICTURES, { recursive: true }).then(() => writeFile(file, picture));
        for (const what of found) findings.push({ entry, width: NARROW, what, fault, target, picture: file });
      };
      tries.push(inTurn(work));
    };
    for (const target of targetsOf(plain, nowhere, entry)) {
      // Address and plain visit must fall back together, so that a late answer is judged by the
      // page the person really went to.
      const faults = faultsOf(target, entry, entry.other ?? NOWHERE, other || nowhere);
      for (const [fault, trouble] of Object.entries(faults))
        tryOut(fault, (here) => trouble({ ...here, entry, plain, target }), target);
    }
    if (entry.steps?.some((step) => 'press' in step))
      tryOut('двойные нажатия', (here) => pressTwice({ ...here, entry, plain }));
    await Promise.all(tries);
    return { tries: tries.length, findings };
  };
};
