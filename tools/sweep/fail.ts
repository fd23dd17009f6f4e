import type { Effect } from '../../sandbox';
import { findButton, RETRY, returnToForm, tryAgain } from './again';
import { type Attempt, actionOf, comeBefore, expectSight, missingFor, settle, wantedMoment } from './attempt';
import type { Sight } from './look';
import { compareStates, stateOf } from './state';

export const REFUSAL = 'Сервер отказал';
const TELLS_OF_FAILURE =
  /ошибк|не удал|не получ|не загру|не сохран|не отправ|невозможн|нет подкл|нет связи|нет ответа|попробуйте|повтор|упс|недоступ|проблем|отказал/i;
const lettersOf = (text: string) => text.replace(/[^\p{L}\d]/gu, '');

/** In its field, or read out where the field was. */
const isKept = (typed: string, { fields, lines }: Sight) =>
  [...fields, ...lines].some((text) => lettersOf(text).includes(lettersOf(typed)));

export const fail = (effect: Effect) => async (attempt: Attempt) => {
  const { visit, target, plain, found, entry } = attempt;
  await comeBefore(attempt);
  const before = target.moment > 0 ? await visit.look() : undefined;
  visit.sandbox.always(target.call, effect);
  await actionOf(attempt).act();
  await settle(attempt);
  await visit.closeNotices();
  const after = await visit.settle();

  const { sight: wanted, changesWorld } = wantedMoment(attempt);
  const isPartOfDeed = target.moment > 0 && changesWorld;
  if (entry.unneeded?.includes(target.call) || (!isPartOfDeed && !missingFor(attempt, wanted, after).length)) return;
  const newLines = [...visit.seenLines].filter((line) => !plain.seenLines.has(line));
  if (!newLines.some((line) => TELLS_OF_FAILURE.test(line))) found.add('о неудаче не сказано ни слова');
  if (entry.mendedElsewhere?.includes(target.call)) return;

  visit.sandbox.always(target.call, {});
  if (target.moment === 0 && !(await findButton(attempt, RETRY).count())) {
    // Where the page itself says why the server won't, there is only the way back.
    if (!after.lines.includes(REFUSAL)) found.add('не предложено попробовать ещё раз');
    return;
  }
  await returnToForm(attempt);
  const now = await visit.look();
  if (!entry.startsAnew && before?.fields.some((text) => !isKept(text, now))) found.add('введённое пропало');
  await tryAgain(attempt);
  expectSight(attempt, wanted, await settle(attempt), 'вторая попытка не помогает');
};

/** The server has done it, but nobody hears of it: a gateway answers in its place. */
export const loseAnswer = async (attempt: Attempt) => {
  const { visit, target, found, entry } = attempt;
  const { sight: wanted, state } = wantedMoment(attempt);
  await comeBefore(attempt);
  visit.sandbox.next(target.call, { lost: true, status: 502 });
  await actionOf(attempt).act();
  await settle(attempt);
  await visit.closeNotices();
  if (missingFor(attempt, wanted, await visit.settle()).length) {
    await returnToForm(attempt);
    await tryAgain(attempt);
  }
  await settle(attempt);
  await visit.closeNotices();
  expectSight(attempt, wanted, await visit.settle(), 'сделано, а выглядит неудачей');
  // A guest can't look up what he has done.
  if (!entry.as) return;
  // Another code is what one asks for.
  const [list] = compareStates({ ...state, codes: '' }, { ...stateOf(visit.sandbox), codes: '' });
  if (list) found.add(`сделано не то или дважды: ${list}`);
};
