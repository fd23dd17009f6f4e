import type { NamedEntry } from './entry';
import { type Change, findMissing, type Sight } from './look';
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

/** At rest, with whatever is odd about it noted. */
export const settle = async ({ visit, found }: Attempt) => {
  const sight = await visit.settle();
  for (const odd of findOddSight(sight)) found.add(odd);
  for (const error of visit.takeErrors()) if (error.startsWith(UNCAUGHT)) found.add(`ошибка в консоли: ${error}`);
  return sight;
};

/** What is there at rest, and then beneath each notice that he closes. */
export const lookThrough = async (attempt: Attempt) => {
  const sights = [await settle(attempt)];
  while (await attempt.visit.closeNotice()) sights.push(await settle(attempt));
  return sights;
};

export const expectChange = ({ found }: Attempt, change: Change, sights: Sight[], complaint: string) => {
  const [missing] = findMissing(change, sights);
  if (missing) found.add(`${complaint}: ${missing}`);
};

/** Everything before the call that goes wrong. */
export const comeBefore = async ({ entry, target, visit }: Attempt) => {
  if (target.moment === 0) return;
  await visit.open();
  await visit.settle();
  for (const step of entry.steps?.slice(0, target.moment - 1) ?? []) {
    await visit.take(step);
    await visit.settle();
  }
};
