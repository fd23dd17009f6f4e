import type { NamedEntry } from './entry';
import type { Sight } from './look';
import { findOddSight, type PlainVisit } from './plain';
import type { Target } from './targets';
import { UNCAUGHT, type Visit } from './visit';

/** A visit in which something goes wrong, and what the person notices. */
export type Here = { visit: Visit; found: Set<string> };

/** Beside it, the visit as it should be. */
export type Trouble = Here & { entry: NamedEntry; plain: PlainVisit };

/** The trouble is with a call. */
export type Attempt = Trouble & { target: Target };

/** What the person does when the call is made: a step, or coming to the screen. */
export const actionOf = ({ entry, target, visit }: Attempt) => {
  const step = entry.steps?.[target.moment - 1];
  return { isPress: !!step && 'press' in step, act: () => (step ? visit.take(step) : visit.open()) };
};

export const wantedMoment = ({ plain, target }: Attempt) => {
  const moment = plain.moments[target.moment];
  if (!moment) throw new Error(`The visit has no moment ${target.moment}`);
  return moment;
};

/** Lines of the screen as it should be that were at none of these moments. */
export const missing = (wanted: Sight, ...sights: Pick<Sight, 'lines'>[]) =>
  wanted.lines.filter((line) => !sights.some(({ lines }) => lines.includes(line)));

/** What he has closed was there, too. */
export const missingFor = ({ visit }: Attempt, wanted: Sight, sight: Sight) =>
  missing(wanted, sight, { lines: [...visit.closedLines] });

export const expectSight = (attempt: Attempt, wanted: Sight, sight: Sight, complaint: string) => {
  const [line] = missingFor(attempt, wanted, sight);
  if (line) attempt.found.add(`${complaint}: нет «${line}»`);
};

/** At rest, with whatever is odd about it noted. */
export const settle = async ({ visit, found }: Attempt) => {
  const sight = await visit.settle();
  for (const odd of findOddSight(sight)) found.add(odd);
  for (const error of visit.takeErrors()) if (error.startsWith(UNCAUGHT)) found.add(`ошибка в консоли: ${error}`);
  return sight;
};

/** Everything before the call that goes wrong. */
export const comeBefore = async ({ entry, target, visit, plain }: Attempt) => {
  if (target.moment === 0) return;
  const arrive = (moment: number) => visit.settle({ known: plain.moments[moment]?.sight });
  await visit.open();
  await arrive(0);
  for (const [position, step] of entry.steps?.slice(0, target.moment - 1).entries() ?? []) {
    await visit.take(step);
    await arrive(position + 1);
  }
};
