import type { Effect } from '../../sandbox';
import type { NamedEntry } from './entry';
import { isBlank, type Sight } from './look';
import { findOddSight, type PlainVisit } from './plain';
import type { Stage } from './stage';
import type { Target } from './targets';
import { startVisit, UNCAUGHT, type Visit } from './visit';

const REFUSAL = 'Сервер отказал';
const TELLS_OF_FAILURE =
  /ошибк|не удал|не получ|не загру|не сохран|не отправ|невозможн|нет подкл|нет связи|нет ответа|попробуйте|повтор|упс|недоступ|проблем|отказал/i;
const RETRY = /повторить|попробовать|(?<!воз)обновить|ещё раз|еще раз/i;

/** From a failure to the form as it was filled in. */
const BACK_TO_FORM = /^вернуться к/i;

type Attempt = { entry: NamedEntry; target: Target; plain: PlainVisit; visit: Visit; found: Set<string> };

/** What the person does when the call is made: a step, or coming to the screen. */
const actionOf = ({ entry, target, visit }: Attempt) => {
  const step = entry.steps?.[target.moment - 1];
  return { isPress: !!step && 'press' in step, act: () => (step ? visit.take(step) : visit.open()) };
};

const wantedMoment = ({ plain, target }: Attempt) => {
  const moment = plain.moments[target.moment];
  if (!moment) throw new Error(`The visit has no moment ${target.moment}`);
  return moment;
};

/** Lines of the screen as it should be that are missing now. */
const missing = (wanted: Sight, { lines }: Sight) => wanted.lines.filter((line) => !lines.includes(line));

const expectSight = ({ found }: Attempt, wanted: Sight, sight: Sight, complaint: string) => {
  const [line] = missing(wanted, sight);
  if (line) found.add(`${complaint}: нет «${line}»`);
};

/** At rest, with whatever is odd about it noted. */
const settle = async ({ visit, found }: Attempt) => {
  const sight = await visit.settle();
  for (const odd of findOddSight(sight)) found.add(odd);
  for (const error of visit.takeErrors()) if (error.startsWith(UNCAUGHT)) found.add(`ошибка в консоли: ${error}`);
  return sight;
};

/** Everything before the call that goes wrong. */
const comeBefore = async ({ entry, target, visit }: Attempt) => {
  if (target.moment === 0) return;
  await visit.open();
  await visit.settle();
  for (const step of entry.steps?.slice(0, target.moment - 1) ?? []) {
    await visit.take(step);
    await visit.settle();
  }
};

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

const fail = (effect: Effect) => async (attempt: Attempt) => {
  const { visit, target, plain, found } = attempt;
  const { act } = actionOf(attempt);
  await comeBefore(attempt);
  const before = target.moment > 0 ? await visit.look() : undefined;
  visit.sandbox.always(target.call, effect);
  await act();
  await settle(attempt);
  await visit.closeNotices();
  const after = await visit.settle();

  const { sight: wanted, changesWorld } = wantedMoment(attempt);
  const isDeed = target.moment > 0 && changesWorld;
  if (!isDeed && !missing(wanted, after).length) return;
  const newLines = [...visit.seenLines].filter((line) => !plain.seenLines.has(line));
  if (!newLines.some((line) => TELLS_OF_FAILURE.test(line))) found.add('о неудаче не сказано ни слова');
  if (before?.fields.some((text) => text && !after.fields.includes(text))) found.add('введённое пропало');

  visit.sandbox.always(target.call, {});
  const backToForm = visit.page.getByRole('button', { name: BACK_TO_FORM }).filter({ visible: true });
  if (await backToForm.count()) await backToForm.click();
  const retry = visit.page.getByRole('button', { name: RETRY }).filter({ visible: true }).last();
  if (await retry.count()) await retry.click();
  // Where the page itself says why the server won't, there is only the way back.
  else if (target.moment === 0 && !after.lines.includes(REFUSAL)) found.add('не предложено попробовать ещё раз');
  else await act();
  if (target.moment > 0 || (await retry.count()))
    expectSight(attempt, wanted, await settle(attempt), 'вторая попытка не помогает');
};

const answerSlowly = async (attempt: Attempt) => {
  const { visit, target, found, entry } = attempt;
  const { isPress, act } = actionOf(attempt);
  const { sight: wanted, changesWorld, calls } = wantedMoment(attempt);
  await comeBefore(attempt);
  const before = target.moment > 0 ? await visit.look() : undefined;
  const { release, countAsked } = await actWithoutAnswer(attempt, async () => {
    await act();
    if (isPress) await visit.pressAgain();
  });
  const meanwhile = await visit.settle(true);
  if (isBlank(meanwhile)) found.add('страница пуста, пока нет ответа');
  // Until the app stands, the page shows no more than the service's name.
  else if (!before && !entry.withFrame && !meanwhile.isWaiting && missing(wanted, meanwhile).length)
    found.add('не видно, что идёт загрузка');
  if (JSON.stringify(meanwhile) === JSON.stringify(before)) found.add('ничего не меняется, пока нет ответа');

  release();
  expectSight(attempt, wanted, await settle(attempt), 'после ожидания видно не то');
  const usual = calls.filter(({ name }) => name === target.call).length;
  const isDeed = changesWorld || !target.call.startsWith('GET');
  if (isPress && isDeed && countAsked() > usual) found.add('второе нажатие отправляет ещё раз');
};

/** The answer comes when the person is elsewhere: with the same screen's other record, or where there is nothing. */
const answerLate = (elsewhere: string, plainElsewhere: PlainVisit) => async (attempt: Attempt) => {
  const { visit, target, entry } = attempt;
  // What the app asks for around its screens is not left by leaving one.
  if (entry.withFrame) return;
  await comeBefore(attempt);
  const { release } = await actWithoutAnswer(attempt, actionOf(attempt).act);
  await visit.settle(true);
  // There the same call is answered at once.
  visit.sandbox.always(target.call, {});
  await visit.goTo(elsewhere);
  await visit.settle(true);
  release();
  const there = await settle(attempt);
  // What was done there may rightly show afterwards: he may have signed in.
  if (target.moment > 0) return;
  const wanted = plainElsewhere.moments[0]?.sight;
  if (wanted) expectSight(attempt, wanted, there, `поздний ответ портит ${elsewhere}`);
  await visit.page.goBack();
  expectSight(attempt, wantedMoment(attempt).sight, await settle(attempt), 'после возвращения видно не то');
};

export const faults = (elsewhere: string, plainElsewhere: PlainVisit) => ({
  'ответ 500': fail({ status: 500 }),
  отказ: fail({ refuse: { errorMessage: REFUSAL } }),
  'обрыв связи': fail({ drop: true }),
  'долгий ответ': answerSlowly,
  'ответ после ухода': answerLate(elsewhere, plainElsewhere),
});

export const tryFault = async (
  stage: Stage,
  given: Pick<Attempt, 'entry' | 'target' | 'plain'>,
  width: number,
  fault: (attempt: Attempt) => Promise<void>,
) => {
  const visit = await startVisit(stage, given.entry, width);
  const attempt = { ...given, visit, found: new Set<string>() };
  try {
    await fault(attempt);
  } catch (error) {
    attempt.found.add(`проба не удалась: ${String(error).split('\n')[0]}`);
  }
  const picture = attempt.found.size ? await visit.page.screenshot().catch(() => undefined) : undefined;
  await visit.leave();
  return { found: [...attempt.found], picture };
};
