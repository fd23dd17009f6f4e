import { beforeEach, expect, test } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { createSandbox, type Sandbox } from '../../../../sandbox';
import { openScreen } from '../../../../sandbox/openScreen';
import { BORIS } from '../../../../sandbox/phones';
import { dayjs } from '../../../app/dates';
import { Screens } from '../../../app/navigation';
import { HOUR } from '../../../app/utils';
import Schedule from '.';

let sandbox: Sandbox;

beforeEach(() => {
  sandbox = createSandbox();
});

const button = (name: string | RegExp) => page.getByRole('button', { name });
const today = dayjs().format('YYYY-MM-DD');

/** Puts the sample's first lesson at the hour of a day. */
const putLesson = (day: string, hour: number) => {
  const course = sandbox.world.courses.find(({ teacherId }) => teacherId === 2);
  const [lesson] = sandbox.world.lessons.filter(({ courseId }) => courseId === course?.id);
  if (!course || !lesson) throw new Error('The sample has no lessons');
  course.teacherComments = 'Маша';
  sandbox.world.events = [];
  sandbox.world.lessons = [{ ...lesson, date: day, timeFrom: hour * HOUR, timeTo: (hour + 1) * HOUR }];
  return lesson.id;
};

test('a press on a lesson opens it, one beside it a new lesson at that hour', async () => {
  const hour = Math.min(22, dayjs().hour());
  const id = putLesson(today, hour);
  const { navigate } = await openScreen(Schedule, { as: BORIS, sandbox });
  await button(/^Маша, /).click();
  expect(navigate).toHaveBeenLastCalledWith(Screens.EditLesson, { lesson: expect.objectContaining({ id }) });

  const block = button(/^Маша, /)
    .element()
    .getBoundingClientRect();
  await userEvent.click(document.elementFromPoint(block.left + 20, block.bottom + 20) ?? document.body, {
    position: { x: 20, y: (hour + 1) * 70 + 20 },
  });
  expect(navigate).toHaveBeenLastCalledWith(Screens.EditLesson, {
    lesson: { date: today, timeFrom: (hour + 1) * HOUR, timeTo: (hour + 2) * HOUR },
  });
});

test('the keyboard has one hour to press, which the arrow keys move', async () => {
  putLesson(today, 3);
  const { navigate } = await openScreen(Schedule, { as: BORIS, sandbox });
  const inSight = () =>
    button(/^Добавить занятие: /)
      .elements()
      .filter((hour) => !hour.closest('[inert]'));
  await expect.poll(inSight).toHaveLength(1);
  const [hour] = inSight();
  if (hour instanceof HTMLElement) hour.focus();
  await userEvent.keyboard('{ArrowDown}{ArrowDown}{Enter}');
  expect(navigate).toHaveBeenLastCalledWith(Screens.EditLesson, {
    lesson: { date: today, timeFrom: 11 * HOUR, timeTo: 12 * HOUR },
  });
});

test('the keyboard reaches the arrows first, then a lesson, whose name has its day', async () => {
  putLesson(today, 12);
  await openScreen(Schedule, { as: BORIS, sandbox });
  const lesson = button(new RegExp(`^Маша, .*, ${dayjs().format('D MMMM')}, 12:00–13:00`));
  await expect.element(lesson).toBeInTheDocument();
  const order = button('Следующая страница').element().compareDocumentPosition(lesson.element());
  expect(order).toBe(Node.DOCUMENT_POSITION_FOLLOWING);
});

test('the next week is drawn with its lessons before anybody turns to it', async () => {
  putLesson(dayjs().add(1, 'week').format('YYYY-MM-DD'), 12);
  await openScreen(Schedule, { as: BORIS, sandbox });
  const lesson = button(/^Маша, /);
  await expect.element(lesson).toBeInTheDocument();
  const isInSight = () => !lesson.element().closest('[inert]');
  expect(isInSight()).toBe(false);
  await button('Следующая страница').click();
  await expect.poll(isInSight).toBe(true);
});

test('a schedule that did not load says so, and can be loaded again', async () => {
  putLesson(today, 12);
  sandbox.next('/api/teacher/lessons', { status: 500 });
  await openScreen(Schedule, { as: BORIS, sandbox, width: 390 });
  await expect.element(page.getByText('Не удалось загрузить расписание')).toBeVisible();
  await button('Повторить попытку').click();
  await expect.element(button(/^Маша, /)).toBeInTheDocument();
});
