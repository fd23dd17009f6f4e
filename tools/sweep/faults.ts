import type { Here } from './attempt';
import type { NamedEntry } from './entry';
import { fail, loseAnswer, REFUSAL } from './fail';
import type { PlainVisit } from './plain';
import { answerLate, answerSlowly } from './slow';
import type { Stage } from './stage';
import type { Target } from './targets';
import { startVisit } from './visit';

/** What the page asks for besides may be missing, but has no way to refuse. */
const canRefuse = (call: string) => call.includes(' /api/');

/** What can go wrong with a call of the entry's visit. */
export const faultsOf = (target: Target, { withFrame }: NamedEntry, elsewhere: string, plainElsewhere: PlainVisit) => ({
  'ответ 500': fail({ status: 500 }),
  ...(canRefuse(target.call) && { отказ: fail({ refuse: { errorMessage: REFUSAL } }) }),
  'обрыв связи': fail({ drop: true }),
  'долгий ответ': answerSlowly,
  // What the app asks for around its screens is not left by leaving one.
  ...(!withFrame && { 'ответ после ухода': answerLate(elsewhere, plainElsewhere) }),
  ...(target.isDeed && { 'ответ потерян': loseAnswer }),
});

/** Lets a person in, and the trouble too. */
export const letTroubleIn = async (
  stage: Stage,
  entry: NamedEntry,
  width: number,
  trouble: (here: Here) => Promise<void>,
): Promise<{ found: string[]; picture?: Buffer }> => {
  const visit = await startVisit(stage, entry, width);
  const found = new Set<string>();
  try {
    await trouble({ visit, found });
  } catch (error) {
    found.add(`проба не удалась: ${String(error).split('\n')[0]}`);
  }
  const picture = found.size ? await visit.page.screenshot().catch(() => undefined) : undefined;
  await visit.leave();
  return { found: [...found], picture };
};
