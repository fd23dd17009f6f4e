import { type Attempt, actionOf, comeBefore, expectSight, missing, settle, wantedMoment } from './attempt';
import { isBlank } from './look';
import type { PlainVisit } from './plain';

/** Acts, and comes back when the call waits for its answer, which `release` lets go. */
const actWithoutAnswer = async (attempt: Attempt, act: () => Promise<unknown>) => {
  const { visit, target } = attempt;
  const asked = () => visit.sandbox.requests(target.call).length;
  const before = asked();
  let letGo = () => {};
  const until = new Promise<void>((resolve) => {
    letGo = resolve;
  });
  visit.sandbox.always(target.call, { until });
  await act();
  for (let waited = 0; waited < 20_000 && asked() === before; waited += 50) await visit.page.waitForTimeout(50);
  const release = () => {
    visit.sandbox.always(target.call, {});
    letGo();
  };
  return { release, countAsked: () => asked() - before };
};

export const answerSlowly = async (attempt: Attempt) => {
  const { visit, target, found, entry } = attempt;
  const { isPress, act } = actionOf(attempt);
  const { sight: wanted, calls } = wantedMoment(attempt);
  await comeBefore(attempt);
  const before = target.moment > 0 ? await visit.look() : undefined;
  const { release, countAsked } = await actWithoutAnswer(attempt, async () => {
    await act();
    if (isPress) await visit.pressAgain();
  });
  const meanwhile = await visit.settle({ isHeldBack: true });
  if (isBlank(meanwhile)) found.add('страница пуста, пока нет ответа');
  // Until the app stands, the page shows no more than the service's name.
  else if (!before && !entry.withFrame && !meanwhile.isWaiting && !entry.unneeded?.includes(target.call))
    if (missing(wanted, meanwhile).length) found.add('не видно, что идёт загрузка');
  if (JSON.stringify(meanwhile) === JSON.stringify(before)) found.add('ничего не меняется, пока нет ответа');

  release();
  expectSight(attempt, wanted, await settle(attempt), 'после ожидания видно не то');
  const usual = calls.filter(({ name }) => name === target.call).length;
  if (isPress && target.isDeed && countAsked() > usual) found.add('второе нажатие отправляет ещё раз');
};

/** The answer comes when the person is elsewhere: with the same screen's other record, or where there is nothing. */
export const answerLate = (elsewhere: string, plainElsewhere: PlainVisit) => async (attempt: Attempt) => {
  const { visit, target } = attempt;
  await comeBefore(attempt);
  const { release } = await actWithoutAnswer(attempt, actionOf(attempt).act);
  await visit.settle({ isHeldBack: true });
  // There the same call is answered at once.
  visit.sandbox.always(target.call, {});
  await visit.goTo(elsewhere);
  await visit.settle({ isHeldBack: true });
  release();
  const there = await settle(attempt);
  // What was done there may rightly show afterwards: he may have signed in.
  if (target.moment > 0) return;
  const wanted = plainElsewhere.moments[0]?.sight;
  if (wanted) expectSight(attempt, wanted, there, `поздний ответ портит ${elsewhere}`);
  await visit.page.goBack();
  expectSight(attempt, wantedMoment(attempt).sight, await settle(attempt), 'после возвращения видно не то');
};
