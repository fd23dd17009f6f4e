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
  const possible = await Promise.all(steps.map(attempt.visit.canTake));
  let start = possible.lastIndexOf(true);
  while (possible[start - 1] && 'into' in (steps[start - 1] ?? {})) start--;
  return start;
};

/** Leaves a failure that has taken the form's place. */
export const returnToForm = async (attempt: Attempt) => {
  const wayBack = findButton(attempt, WAY_BACK);
  if ((await findButton(attempt, RETRY).count()) || (await findStart(attempt)) >= 0 || !(await wayBack.count())) return;
  await wayBack.click();
  await attempt.visit.settle();
};

/** As a person does: by the retry that is offered, by the same steps, or by coming anew where they lead elsewhere. */
export const tryAgain = async (attempt: Attempt) => {
  const { visit, entry } = attempt;
  const retry = findButton(attempt, RETRY);
  if (await retry.count()) return retry.click();
  const start = await findStart(attempt);
  if (start < 0) {
    await visit.goTo(entry.at);
    await visit.settle();
    const [first] = stepsUntilCall(attempt);
    // What is gone needs no second try: back to where he was.
    if (first && !(await visit.canTake(first))) return visit.page.goBack();
  }
  for (const step of stepsUntilCall(attempt).slice(Math.max(start, 0))) {
    await visit.take(step);
    await visit.settle();
  }
};
