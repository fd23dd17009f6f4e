import type { Attempt } from './attempt';

export const RETRY = /повторить|попробовать|(?<!воз)обновить|ещё раз|еще раз|^получить код в sms/i;

/** From a failure to where one can try once more. */
const WAY_BACK = /^(вернуться к|назад$|закрыть$)/i;

export const findButton = ({ visit }: Attempt, name: RegExp) =>
  visit.page.getByRole('button', { name }).filter({ visible: true }).last();

const stepsUntilCall = ({ entry, target }: Attempt) => entry.steps?.slice(0, target.moment) ?? [];

/** Where to begin once more: the last thing that can be pressed again, and the fields before it. */
const findStart = async (attempt: Attempt) => {
  const steps = stepsUntilCall(attempt);
  const canTake = async (position: number) => {
    const step = steps[position];
    return !!step && attempt.visit.canTake(step);
  };
  let start = steps.length - 1;
  while (start >= 0 && !(await canTake(start))) start--;
  while ('into' in (steps[start - 1] ?? {}) && (await canTake(start - 1))) start--;
  return start;
};

/** Leaves a failure that has taken the form's place. */
export const returnToForm = async (attempt: Attempt) => {
  const wayBack = findButton(attempt, WAY_BACK);
  if ((await findButton(attempt, RETRY).count()) || (await findStart(attempt)) >= 0 || !(await wayBack.count())) return;
  await attempt.visit.click(wayBack);
  await attempt.visit.settle();
};

/** As a person does: by the retry that is offered, by the same steps, or by coming anew where they lead elsewhere. */
export const tryAgain = async (attempt: Attempt) => {
  const { visit, entry } = attempt;
  const retry = findButton(attempt, RETRY);
  if (await retry.count()) return visit.click(retry);
  const start = await findStart(attempt);
  const steps = stepsUntilCall(attempt).slice(Math.max(start, 0));
  if (start < 0) {
    await visit.goTo(entry.at);
    await visit.settle();
    // What is gone needs no second try: back to where he was.
    if (steps[0] && !(await visit.canTake(steps[0]))) return visit.page.goBack();
  }
  for (const step of steps) {
    await visit.take(step);
    await visit.settle();
  }
};
