import type { Effect } from '../../sandbox';
import { findButton, RETRY, returnToForm, tryAgain } from './again';
import { type Attempt, actionOf, comeBefore, expectChange, lookThrough, wantedMoment } from './attempt';
import { findMissing, type Sight } from './look';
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
  const sights = await lookThrough(attempt);

  const { change, changesWorld } = wantedMoment(attempt);
  const isPartOfDeed = target.moment > 0 && changesWorld;
  if (entry.unneeded?.includes(target.call) || (!isPartOfDeed && !findMissing(change, sights).length)) return;
  const newLines = [...visit.seenLines].filter((line) => !plain.seenLines.has(line));
  if (!newLines.some((line) => TELLS_OF_FAILURE.test(line))) found.add('о неудаче не сказано ни слова');
  if (entry.mendedElsewhere?.includes(target.call)) return;

  visit.sandbox.always(target.call, {});
  if (target.moment === 0 && !(await findButton(attempt, RETRY).count())) {
    // Where the page itself says why the server won't, there is only the way back.
    if (!sights.at(-1)?.lines.includes(REFUSAL)) found.add('не предложено попробовать ещё раз');
    return;
  }
  await returnToForm(attempt);
  const now = await visit.look();
  if (!entry.startsAnew && before?.fields.some((text) => !isKept(text, now))) found.add('введённое пропало');
  await tryAgain(attempt);
  expectChange(attempt, change, await lookThrough(attempt), 'вторая попытка не помогает');
};

/** The server has done it, but nobody hears of it: a gateway answers in its place. */
export const loseAnswer = async (attempt: Attempt) => {
  const { visit, target, found, entry } = attempt;
  const { change, state } = wantedMoment(attempt);
  await comeBefore(attempt);
  visit.sandbox.next(target.call, { lost: true, status: 502 });
  await actionOf(attempt).act();
  let sights = await lookThrough(attempt);
  if (findMissing(change, sights).length) {
    await returnToForm(attempt);
    await tryAgain(attempt);
    sights = await lookThrough(attempt);
  }
  expectChange(attempt, change, sights, 'сделано, а выглядит неудачей');
  // A guest can't look up what he has done.
  if (!entry.as) return;
  // Another code is what one asks for.
  const [list] = compareStates({ ...state, codes: '' }, { ...stateOf(visit.sandbox), codes: '' });
  if (list) found.add(`сделано не то или дважды: ${list}`);
};
