import { type Attempt, actionOf, comeBefore, expectChange, settle, wantedMoment } from './attempt';
import { findMissing, isBlank } from './look';
import type { PlainVisit } from './plain';

export const answerSlowly = async (attempt: Attempt) => {
  const { visit, target, found, entry } = attempt;
  const { isPress, act } = actionOf(attempt);
  const { change, calls } = wantedMoment(attempt);
  await comeBefore(attempt);
  const before = target.moment > 0 ? await visit.look() : undefined;
  const countAsked = () => visit.sandbox.requests(target.call).length;
  const askedBefore = countAsked();
  const { release } = visit.holdBack(target.call);
  await act();
  if (isPress) await visit.pressAgain();
  const meanwhile = await visit.settle();
  if (isBlank(meanwhile)) found.add('страница пуста, пока нет ответа');
  // Until the app stands, the page shows no more than the service's name.
  else if (!before && !entry.withFrame && !meanwhile.isWaiting && !entry.unneeded?.includes(target.call))
    if (findMissing(change, [meanwhile]).length) found.add('не видно, что идёт загрузка');
  if (JSON.stringify(meanwhile) === JSON.stringify(before)) found.add('ничего не меняется, пока нет ответа');

  release();
  expectChange(attempt, change, [await settle(attempt)], 'после ожидания видно не то');
  const usual = calls.filter(({ name }) => name === target.call).length;
  if (isPress && target.isDeed && countAsked() - askedBefore > usual) found.add('второе нажатие отправляет ещё раз');
};

/** The answer comes when the person is elsewhere: with the same screen's other record, or where there is nothing. */
export const answerLate = (elsewhere: string, plainElsewhere: PlainVisit) => async (attempt: Attempt) => {
  const { visit, target } = attempt;
  await comeBefore(attempt);
  const { answerOthers, release } = visit.holdBack(target.call);
  await actionOf(attempt).act();
  await visit.settle();
  answerOthers();
  await visit.goTo(elsewhere);
  await visit.settle();
  release();
  const there = await settle(attempt);
  // What was done there may rightly show afterwards: he may have signed in.
  if (target.moment > 0) return;
  const [wanted] = plainElsewhere.moments;
  if (wanted) expectChange(attempt, wanted.change, [there], `поздний ответ портит ${elsewhere}`);
  await visit.page.goBack();
  expectChange(attempt, wantedMoment(attempt).change, [await settle(attempt)], 'после возвращения видно не то');
};
