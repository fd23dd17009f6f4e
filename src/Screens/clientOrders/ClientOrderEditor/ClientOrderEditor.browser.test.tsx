/*
 * Runs the order editor in a browser against a sandbox server, from the address that opens a field
 * to the order that is stored at the end. Each test opens the screen through openAddress, mostly
 * by way of openField, then acts by the visible names of buttons and inputs. The table checks what
 * each field saves, and the tests after it check moving between questions, searching, saving and
 * failures. Those that change the server's behaviour or look into its data share one sandbox with
 * the screen.
 */
import { getStateFromPath } from '@react-navigation/native';
import { expect, it } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { createSandbox } from '../../../../sandbox';
import { byId } from '../../../../sandbox/find';
import { openScreen } from '../../../../sandbox/openScreen';
import { DARIA } from '../../../../sandbox/phones';
import { doublePress } from '../../../../tools/doublePress';
import { setMotion } from '../../../../tools/motion';
import { AppEvents, emit } from '../../../app/events';
import { Screens } from '../../../app/navigation';
import { linkingOptions } from '../../../navigation/linkingOptions';
import ClientOrderEditor from '.';

/** A student's order in maths, which says all that an order can say. */
const ORDER = 540006;

/**
 * The default sandbox is made anew for each call, so what one test saves is not seen by the next.
 */
const openAddress = (address: string, sandbox = createSandbox()) => {
  // The params are parsed with the app's own linking config, so a change to the address pattern
  // shows up in these tests. An address that matches no pattern gives undefined params.
  const params = getStateFromPath(address, linkingOptions.config)?.routes.at(-1)?.params;
  return openScreen(ClientOrderEditor, { as: DARIA, width: 390, params, sandbox });
};

const openField = (field: string, sandbox?: ReturnType<typeof createSandbox>) =>
  openAddress(`/client/editorder/${ORDER}/${field}`, sandbox);

/** The order as the server has it, with its additional properties beside its own. */
const storedIn = ({ world }: ReturnType<typeof createSandbox>) => {
  // Read anew at each call, so it must be called after the save has been answered.
  const { params } = byId(world.orders, ORDER);
  // A property keeps its content in value or, where that is null or undefined, in jsonValue. Both
  // end up under the property's name, and one named like a param of the order itself would replace
  // it, being spread later.
  const properties = params.additionalProperties.map(({ name, value, jsonValue }) => [name, value ?? jsonValue]);
  return {
    ...params,
    district: world.districts.find(({ id }) => id === params.districtId)?.name,
    ...Object.fromEntries(properties),
  };
};

/**
 * The match is exact because names contain one another: '5' would otherwise also find any button
 * with a 5 somewhere in its name.
 */
const button = (name: string) => page.getByRole('button', { name, exact: true });
const save = button('Сохранить');
const next = 'Вперед';

/**
 * A string presses the button of that name, type replaces the whole text of the input, and check
 * presses a checkbox.
 */
type Step = string | { type: string } | { check: string };

/**
 * Expects a single textbox on the page for a typed step, as the locator is strict and fails on
 * two.
 */
const take = (step: Step) => {
  if (typeof step === 'string') return button(step).click();
  return 'type' in step
    ? page.getByRole('textbox').fill(step.type)
    : page.getByRole('checkbox', { name: step.check }).click();
};

/**
 * The arguments of the navigate call that follows a save. The order's number is a string here, as
 * Navigation passes it.
 */
const catalogue = [Screens.ClientOrder, { orderId: String(ORDER), screen: Screens.ClientOrderCatalog }];

// Each row is a field, the steps that answer it and the part of the stored order that must come of
// them; whatever else the order holds is not compared. For MinMaxPrice, typing 1700 must store a
// maxPrice of 1700 as a number, with a minPrice of 0. For Area, the new region must also leave
// pupilAddress null, though no step touches the address.
it.each<[field: string, steps: Step[], stored: object]>([
  ['AppointTeacherToOrderWithoutClient', ['Разрешить'], { appointTeacherToOrderWithoutClient: '1' }],
  ['Comments', [{ type: 'Громкий' }], { comments: 'Громкий', information: expect.stringContaining('Громкий') }],
  ['CurrentScoresOnTheExam', ['0-30'], { currentScoresOnTheExam: '0-30' }],
  ['DaysOfWeeksAndHours', [{ check: 'Вт, 9:00' }], { information: expect.stringContaining('Вт: 9:00 - 10:00') }],
  ['DeadlineForExam', ['год и больше'], { deadlineForExam: '3' }],
  ['DesiredScoresOnTheExam', ['60-80'], { desiredScoresOnTheExam: '60-80' }],
  ['District', ['Вишнёвая'], { district: 'Вишнёвая', travelDistanceOfThePupil: '' }],
  ['EducationalInstitution', [{ type: 'Мой вуз' }, 'Мой вуз'], { educationalInstitution: 'Мой вуз' }],
  ['ExamPreparationLevel', ['B2'], { examPreparationLevel: '4' }],
  ['KnowledgeLevel', ['с нуля'], { knowledgeLevel: 1 }],
  ['LessonsPerWeek', ['больше 3'], { lessonsPerWeek: 7 }],
  ['MinMaxAge', ['до 25 лет'], { minAge: 16, maxAge: 25 }],
  ['MinMaxPrice', [{ type: '1700' }], { minPrice: 0, maxPrice: 1700 }],
  ['PupilAddress', ['г. Москва, Грушевая ул.'], { pupilAddress: { value: 'г. Москва, Грушевая ул.' } }],
  ['StudentCourse', ['5'], { studentCourse: '5' }],
  ['TeacherSex', ['Мужской'], { teacherSex: 1 }],
  ['TeacherStatus', ['Аспирант'], { teacherStatusIds: [2] }],
  ['TravelDistanceOfThePupil', [{ type: 'час' }], { travelDistanceOfThePupil: 'час' }],
  ['TypeOfMathExam', ['базовый ЕГЭ'], { typeOfMathExam: '3' }],
  // With the questions that follow from them.
  [
    'Area',
    ['Санкт-Петербург и Ленинградская область', next, 'Ёлочная', next, { type: 'час' }],
    { areaId: 2, district: 'Ёлочная', travelDistanceOfThePupil: 'час', pupilAddress: null },
  ],
  [
    'LessonPlaceDistrict',
    ['онлайн', 'у учителя', 'Вишнёвая', next, 'г. Москва, Грушевая ул.'],
    { lessonPlace: 1, district: 'Вишнёвая', pupilAddress: { value: 'г. Москва, Грушевая ул.' } },
  ],
  [
    'SubjectAddition',
    ['подготовка к олимпиадам', next, 'год и больше', next, '0-30', next, '60-80', next, 'базовый ЕГЭ'],
    { subjectAdditionIds: [1, 45], deadlineForExam: '3', currentScoresOnTheExam: '0-30', typeOfMathExam: '3' },
  ],
  [
    'PupilCategory',
    ['11 класс', next, 'ЕГЭ', next, 'базовый ЕГЭ', next, '0-30', next, '60-80', next, 'меньше месяца'],
    { pupilCategoryId: 12, subjectAdditionIds: [1], typeOfMathExam: '3', educationalInstitution: null },
  ],
])('%s from its address: %j', async (field, steps, stored) => {
  const { navigate, sandbox } = await openField(field);
  // One step after the other, as a step may act on a question that only the step before it brings
  // up.
  for (const step of steps) await take(step);
  await save.click();
  // The screen moves on only when the save has been answered, so this wait also makes it right to
  // read the stored order below.
  await expect.poll(() => navigate.mock.lastCall).toEqual(catalogue);
  expect(storedIn(sandbox)).toMatchObject(stored);
});

it('goes on only from a valid answer, and back', async () => {
  await openField('PupilCategory');
  await take('Взрослые');
  // The question that the editor was opened for is the first, so there is nothing to go back to.
  // elements() looks at once, without waiting.
  expect(button('Назад').elements()).toHaveLength(0);
  await take(next);
  await take({ type: '' });
  // After this answer the second question is also the last, which is why the button here is the
  // one that saves.
  await expect.element(save).toBeDisabled();
  await take({ type: 'для себя' });
  await expect.element(save).toBeEnabled();
  await take('Назад');
  await expect.element(button('Взрослые')).toBeVisible();
  // The answer given before is still chosen after going back, so the way on is open at once.
  await expect.element(button(next)).toBeEnabled();
});

it('goes on from a typed text only once it is chosen', async () => {
  await openField('Area');
  await take({ type: 'Самара' });
  // The order has a region already, but a typed text that is not chosen blocks the way on all the
  // same.
  await expect.element(button(next)).toBeDisabled();
  await take({ type: '' });
  // With the search emptied, the region chosen earlier counts again.
  await expect.element(button(next)).toBeEnabled();
  await take({ type: 'Самара' });
  await userEvent.keyboard('{Enter}');
  await take(next);
  // This is the next question by now, the district, which has no valid answer yet in the new
  // region.
  await expect.element(button(next)).toBeDisabled();
});

it('takes at Enter what is found for the typed text, not the text itself', async () => {
  await openField('EducationalInstitution');
  await take({ type: 'Нет такого' });
  // A text that matches nothing is itself offered as a button.
  await expect.element(button('Нет такого')).toBeVisible();
  await take({ type: 'технический университет № 8' });
  await userEvent.keyboard('{Enter}');
  // The colon proves the point: the found item has something before the typed words, while the
  // typed text alone has no colon and would not match.
  await expect.element(page.getByRole('button', { pressed: true })).toHaveTextContent(/: технический университет № 8$/);
});

// The first case types what stood in the search before it was emptied or a part of it, the second
// searches in an order that has no region. Both could leave the progress bar turning for good if
// the end of a search were told only by a new result.
it.each([
  ['that finds what stood there before', ORDER, 'ул.'],
  ['without a region to search in', 540000, 'Мира'],
])('a search for an address ends, also one %s', async (_case, order, text) => {
  await openAddress(`/client/editorder/${order}/PupilAddress`);
  await take({ type: '' });
  await expect.element(page.getByRole('progressbar')).not.toBeInTheDocument();
  await take({ type: text });
  await expect.element(page.getByRole('progressbar')).not.toBeInTheDocument();
});

// The way through is question 1, a double press to 2, back to 1, a double press to 2, one press to
// 3, and a double press back to 1. A second press that counted on the way on would land on 3
// instead of 2.
it('a double press goes on by one question, and back by two', async () => {
  await setMotion(true);
  await openField('SubjectAddition');
  const heading = page.getByRole('heading');
  await expect.element(heading).toBeVisible();
  // Kept as a string, because the locator finds whatever heading is there when it is asked, so it
  // would later give the new one.
  const first = heading.element().textContent ?? '';
  await doublePress(button(next));
  await expect.element(heading).not.toHaveTextContent(first);
  const second = heading.element().textContent ?? '';
  await button('Назад').click();
  await expect.element(heading).toHaveTextContent(first);
  await doublePress(button(next));
  await expect.element(heading).toHaveTextContent(second);
  await button(next).click();
  await doublePress(button('Назад'));
  await expect.element(heading).toHaveTextContent(first);
});

it('keeps what is typed, and what was changed in another tab meanwhile', async () => {
  const { sandbox, navigate } = await openField('Comments');
  await take({ type: 'Громкий' });
  // Changes the server's data behind the editor's back, after the editor has loaded the order.
  byId(sandbox.world.orders, ORDER).params.maxPrice = 4321;
  emit(AppEvents.FOREGROUND_STATE);
  // The first request came from opening the screen, the second from the event. Without this wait
  // the save could run before the new data is there.
  await expect.poll(() => sandbox.requests('/api/client/orders/editable').length).toBe(2);
  await expect.element(page.getByRole('textbox')).toHaveValue('Громкий');
  await save.click();
  await expect.poll(() => navigate.mock.lastCall).toEqual(catalogue);
  // Both must hold: the typed comment is saved, and the price from elsewhere is not overwritten by
  // the one loaded first.
  expect(storedIn(sandbox)).toMatchObject({ comments: 'Громкий', maxPrice: 4321 });
});

it('stays with what was typed when the save fails, and tells why', async () => {
  const { navigate, sandbox } = await openField('Comments');
  await take({ type: 'Громкий' });
  // Refuses one request only, so the second press on save below goes through.
  sandbox.next('/api/client/order/edit', { refuse: { errorMessage: 'Заявка уже снята.' } });
  await save.click();
  await expect.element(page.getByText('Заявка уже снята.')).toBeVisible();
  await expect.element(page.getByRole('textbox')).toHaveValue('Громкий');
  // Checked after the message is visible, when the refusal has been dealt with.
  expect(navigate).not.toHaveBeenCalled();
  await save.click();
  await expect.poll(() => navigate.mock.lastCall).toEqual(catalogue);
});

it('takes no more text once the order is being saved', async () => {
  const { sandbox, navigate } = await openField('Comments');
  // Keeps the request open until answer() is called, which holds the editor in its saving state.
  const answer = sandbox.hold('/api/client/order/edit');
  await take({ type: 'Громкий' });
  await save.click();
  // While saving, the input is inert and so hidden from queries by role; includeHidden still finds
  // it.
  const text = page.getByRole('textbox', { includeHidden: true });
  // Forced, as a plain click would wait for the input to become reachable. Had the click given it
  // focus, the next key would make the text 'Громкий!'.
  await text.click({ force: true });
  await userEvent.keyboard('!');
  await expect.element(text).toHaveValue('Громкий');
  answer();
  await expect.poll(() => navigate.mock.lastCall).toEqual(catalogue);
});

it('offers another try when the order does not load', async () => {
  const sandbox = createSandbox();
  // Set before the screen opens, since the order is requested on opening.
  sandbox.next('/api/client/orders/editable', { status: 500 });
  await openField('Comments', sandbox);
  await button('Повторить попытку').click();
  await expect.element(page.getByRole('textbox')).toHaveValue('Лучше вечером.');
});

it('has only the button for a field that there is not', async () => {
  // The name toString is inherited by every plain object, so a lookup in one would find a function
  // and take it for a field. The field has to be looked up in a way that doesn't see inherited
  // names, like the Map in Quiz.
  await openField('toString');
  await expect.element(save).toBeEnabled();
  expect(page.getByRole('heading').elements()).toHaveLength(0);
});

it('knows no order whose number is none', async () => {
  await openAddress('/client/editorder/last/Comments');
  // The message repeats the number as it stood in the address, not the result of turning it into a
  // number.
  await expect.element(page.getByText('У вас нет заявки с номером last')).toBeVisible();
});
