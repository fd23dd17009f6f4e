/*
 * Runs the whole profile screen in a browser against a sandbox that plays the server. The tests
 * act through visible labels, then check either the navigation call or the record in the sandbox's
 * world. Each course id stands for a different situation in the sample data, so a change to those
 * courses can break the tests.
 */
import { expect, it, vi } from 'vitest';
import { page } from 'vitest/browser';
import { createSandbox } from '../../../../sandbox';
import { byId } from '../../../../sandbox/find';
import { openScreen } from '../../../../sandbox/openScreen';
import { BORIS } from '../../../../sandbox/phones';
import { closesUnasked } from '../../../../tools/closesUnasked';
import { dayjs } from '../../../app/dates';
import { Screens } from '../../../app/navigation';
import PupilProfile from '.';

/**
 * The default is evaluated on each call, so tests do not share a world. The id is passed as text,
 * as it would come from a web address.
 */
const open = (id: number, sandbox = createSandbox()) =>
  openScreen(PupilProfile, { as: BORIS, width: 390, params: { id: String(id) }, sandbox });

const button = (name: string) => page.getByRole('button', { name, exact: true });

it('leads from a lesson to its editor, and turns the lessons', async () => {
  const sandbox = createSandbox();
  const { navigate } = await open(204, sandbox);
  // A lesson's start is its date plus timeFrom in milliseconds. The past ones are dropped because
  // the swiper begins with the next lesson.
  const toCome = sandbox.world.lessons.filter(
    ({ courseId, date, timeFrom }) => courseId === 204 && dayjs(date).add(timeFrom, 'ms').isAfter(dayjs()),
  );
  // The date is enough to find a card, since a name given without exact matches a part of it.
  const card = (index: number) => page.getByRole('button', { name: dayjs(toCome[index]?.date).format('D MMMM YYYY') });
  await expect.element(card(0)).toBeVisible();
  await button('Следующее занятие').click();
  await card(1).click();
  const lesson = expect.objectContaining({ id: toCome[1]?.id });
  expect(navigate).toHaveBeenLastCalledWith(Screens.EditLesson, { lesson });
  await button('Запланировать').click();
  // Planning passes the course, where a pressed card passes its lesson.
  expect(navigate).toHaveBeenLastCalledWith(Screens.EditLesson, { lessonCourse: expect.objectContaining({ id: 204 }) });
});

it('shows a pupil without an order and without money, whose own contact can be changed', async () => {
  await open(202);
  // Waiting for loaded content comes first; against the spinner the checks for absence would pass
  // at once.
  await expect.element(page.getByText('Всего 6')).toBeVisible();
  for (const absent of ['заработано', 'Предоплачено', 'Показать заявку', 'Запросить отзыв', 'Добавить контакт'])
    expect(page.getByText(absent).elements()).toEqual([]);
  expect(button('Редактировать').elements()).toHaveLength(3);
});

it('takes paused lessons up again', async () => {
  const { sandbox } = await open(201);
  await expect.element(page.getByText('Занятия приостановлены до')).toBeVisible();
  // Proves that the pause action is missing now, so its appearance below must come from resuming.
  expect(button('Приостановить').elements()).toEqual([]);
  await button('Возобновить занятия').click();
  await expect.element(button('Приостановить')).toBeVisible();
  expect(byId(sandbox.world.courses, 201).suspendedTill).toBeNull();
});

it('saves a note by itself', async () => {
  const { sandbox } = await open(203);
  await page.getByLabelText('Заметка (видна только вам)').fill('Готовится к олимпиаде');
  // Nothing is pressed to save, so the wait has to outlast the delay before the draft is sent.
  await vi.waitFor(() => expect(byId(sandbox.world.courses, 203).teacherNotes).toBe('Готовится к олимпиаде'), 8000);
});

it('asks before the page closes while a note waits, and sends it at that moment', async () => {
  const { sandbox } = await open(203);
  expect(closesUnasked()).toBe(true);
  await page.getByLabelText('Заметка (видна только вам)').fill('Готовится к олимпиаде');
  // This check is itself the attempt to close, and the update is expected soon after it.
  expect(closesUnasked()).toBe(false);
  await vi.waitFor(() => expect(sandbox.requests('/api/teacher/lessonCourses/update')).toHaveLength(1), 2000);
  // Once the note has been saved, the page may close without a question again.
  await vi.waitFor(() => expect(closesUnasked()).toBe(true));
});

it('tells of a failure and loads again when asked', async () => {
  const sandbox = createSandbox();
  // Fails the next call alone, so the retry gets a proper answer.
  sandbox.next('/api/teacher/lessonCourses/full', { status: 500 });
  await open(203, sandbox);
  await expect.element(page.getByRole('alert')).toHaveTextContent('Ошибка при загрузке профиля ученика');
  await button('Повторить попытку').click();
  await expect.element(page.getByText('Занятия не запланированы')).toBeVisible();
});
