import type { Sandbox } from '../../sandbox';
import type { NamedEntry } from './entry';
import { isBlank, type Sight } from './look';
import type { Stage } from './stage';
import { startVisit, type Visit } from './visit';

type Call = ReturnType<Sandbox['calls']>[number];

/** The opening of the screen, or one step on it: what is seen afterwards, and what it took. */
export type Moment = { sight: Sight; calls: Call[]; changesWorld: boolean };

export type PlainVisit = { moments: Moment[]; seenLines: ReadonlySet<string>; findings: string[] };

export const findOddSight = (sight: Sight) => [
  ...(isBlank(sight) ? ['страница пуста'] : []),
  ...(sight.isWaiting ? ['ожидание не кончается'] : []),
];

const fingerprint = ({ world }: Sandbox) =>
  JSON.stringify(world, (_key, value: unknown) => (value instanceof Map ? [...value] : value));

/** One moment of a visit in which nothing goes wrong. */
const pass = async (visit: Visit, action: () => Promise<unknown>, isTyping: boolean) => {
  const callsBefore = visit.sandbox.calls().length;
  const worldBefore = fingerprint(visit.sandbox);
  await action();
  const sight = await visit.settle();
  const barriers = isTyping ? [] : await visit.findBarriers();
  const moment: Moment = {
    sight,
    calls: visit.sandbox.calls().slice(callsBefore),
    changesWorld: fingerprint(visit.sandbox) !== worldBefore,
  };
  const errors = visit.takeErrors().map((error) => `ошибка в консоли: ${error}`);
  return { moment, found: [...findOddSight(sight), ...errors, ...barriers.map((barrier) => `axe: ${barrier}`)] };
};

/** The screen as it should be, with all steps taken. */
export const visitPlainly = async (stage: Stage, entry: NamedEntry, width: number): Promise<PlainVisit> => {
  const visit = await startVisit(stage, entry, width);
  const moments: Moment[] = [];
  const findings = new Set<string>();
  try {
    for (const step of [undefined, ...(entry.steps ?? [])]) {
      const action = () => (step ? visit.take(step) : visit.open());
      const { moment, found } = await pass(visit, action, !!step && 'into' in step);
      moments.push(moment);
      for (const one of found) findings.add(one);
    }
  } catch (error) {
    findings.add(`шаг ${moments.length} не удался: ${String(error).split('\n')[0]}`);
  } finally {
    await visit.leave();
  }
  return { moments, seenLines: visit.seenLines, findings: [...findings] };
};
