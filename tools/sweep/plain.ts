/*
 * Takes an entry's screen through its opening and then its steps in order, with no fault let in,
 * and keeps one moment for each, so moments[0] is the opening and moments[n] follows the n-th
 * step. Each moment is measured against the one before it, both in what is seen and in what the
 * server has. Complaints gather beside the moments as texts. A step that throws ends the walk, but
 * what was gathered until then is still returned.
 */
import type { Sandbox } from '../../sandbox';
import type { NamedEntry } from './entry';
import { type Change, compareSights, isBlank, type Sight } from './look';
import type { Stage } from './stage';
import { compareStates, type State, stateOf } from './state';
import { startVisit, type Visit } from './visit';

type Call = ReturnType<Sandbox['calls']>[number];

/** The opening of the screen, or one step on it: what is seen and what the server has afterwards, and what it took. */
export type Moment = { sight: Sight; change: Change; calls: Call[]; state: State; changesWorld: boolean };

export type PlainVisit = { moments: Moment[]; seenLines: ReadonlySet<string>; findings: string[] };

export const findOddSight = (sight: Sight) => [
  ...(isBlank(sight) ? ['страница пуста'] : []),
  ...(sight.isWaiting ? ['ожидание не кончается'] : []),
];

/** One moment of a visit in which nothing goes wrong. */
const pass = async (visit: Visit, action: () => Promise<unknown>, sightBefore?: Sight): Promise<Moment> => {
  // Taken before the action, so that slice() below leaves out earlier calls: with 3 before it, the
  // slice begins at the fourth.
  const callsBefore = visit.sandbox.calls().length;
  const before = stateOf(visit.sandbox);
  await action();
  const sight = await visit.settle();
  const state = stateOf(visit.sandbox);
  const calls = visit.sandbox.calls().slice(callsBefore);
  const change = compareSights(sightBefore, sight);
  return { sight, change, calls, state, changesWorld: compareStates(before, state).length > 0 };
};

const findFaults = async (visit: Visit, sight: Sight, isTyping: boolean) => [
  ...findOddSight(sight),
  ...visit.takeErrors().map((error) => `ошибка в консоли: ${error}`),
  ...(isTyping ? [] : await visit.findBarriers()).map((barrier) => `axe: ${barrier}`),
];

/** The screen as it should be, with all steps taken. */
export const visitPlainly = async (stage: Stage, entry: NamedEntry, width: number): Promise<PlainVisit> => {
  const visit = await startVisit(stage, entry, width);
  const moments: Moment[] = [];
  const findings = new Set<string>();
  try {
    // The leading undefined stands for the opening, which has no sight before it to compare with.
    for (const step of [undefined, ...(entry.steps ?? [])]) {
      const action = () => (step ? visit.take(step) : visit.open());
      const moment = await pass(visit, action, moments.at(-1)?.sight);
      moments.push(moment);
      for (const one of await findFaults(visit, moment.sight, !!step && 'into' in step)) findings.add(one);
    }
  } catch (error) {
    // When an action throws, its moment is not yet pushed, so the length is its number: 0 for the
    // opening, 1 for the first step.
    findings.add(`шаг ${moments.length} не удался: ${String(error).split('\n')[0]}`);
  } finally {
    await visit.leave();
  }
  return { moments, seenLines: visit.seenLines, findings: [...findings] };
};
