/*
 * Runs the screen of the client's teachers in a browser against the sandbox server. Most tests
 * open it as a client who has both new invitations and confirmed teachers, then press, type and
 * read what is shown. The sandbox also keeps the requests, so a test can tell a changed page from
 * a sent answer. Where the data or the replies have to differ, the sandbox is prepared before the
 * screen opens.
 */
import { expect, it } from 'vitest';
import { page } from 'vitest/browser';
import { createSandbox } from '../../../../sandbox';
import { findPerson } from '../../../../sandbox/connectAs';
import { openScreen } from '../../../../sandbox/openScreen';
import { DARIA, OLGA } from '../../../../sandbox/phones';
import { contactOf } from '../../../../sandbox/world';
import { doublePress } from '../../../../tools/doublePress';
import { setMotion } from '../../../../tools/motion';
import { Screens } from '../../../app/navigation';
import ClientLessonCourses from '.';

const INVITES = '/api/invite/getInvitesForUser';
const COURSES = '/api/client/lessonCourses';

/**
 * A string has to match the whole name, so "Да" does not find a longer name that contains it. For
 * a regular expression exactness is off.
 */
const button = (name: string | RegExp) => page.getByRole('button', { name, exact: typeof name === 'string' });
const heading = (name: string) => page.getByRole('heading', { name });

it('asks who teaches the client: a yes counts at once, a no is asked for twice', async () => {
  const { sandbox } = await openScreen(ClientLessonCourses, { as: DARIA, width: 390 });
  await expect.element(heading('Новые репетиторы')).toBeVisible();
  await expect.element(heading('Ваши репетиторы')).toBeVisible();
  // The text matches as a part, so it finds the question about any teacher. The locator searches
  // anew on each call, while the count is fixed here.
  const questions = page.getByText('Вы занимаетесь с');
  const count = questions.elements().length;
  await button('Да').first().click();
  await expect.poll(() => questions.elements().length).toBe(count - 1);

  await button('Нет').first().click();
  const dialog = page.getByRole('dialog', { name: 'Внимание' });
  await expect.element(dialog).toHaveTextContent('Это действие необратимо.');
  // Pressing "Нет" has only opened the dialog, so no request may have gone out yet.
  expect(sandbox.requests('/api/invite/decline')).toEqual([]);
  await dialog.getByRole('button', { name: 'Не занимаюсь' }).click();
  await expect.poll(() => questions.elements().length).toBe(count - 2);
  await expect.element(dialog).not.toBeInTheDocument();
});

it.each([
  ['Да', ['Да'], 'Эталонов Богдан Сергеевич'],
  ['Нет', ['Нет', 'Не занимаюсь'], 'У вас пока нет репетиторов'],
])('shows what "%s" to the only teacher has made of the list', async (_answer, presses, shown) => {
  const sandbox = createSandbox();
  const { world } = sandbox;
  // Keeps the courses where this client is a contact but not yet confirmed. Without such a contact
  // the chain gives undefined, which is not false, so the course is dropped.
  world.courses = world.courses.filter(
    (course) => contactOf(course, findPerson(sandbox, DARIA))?.isConfirmed === false,
  );
  // Removes everything from index 1 on, leaving one invitation.
  world.courses.splice(1);
  await openScreen(ClientLessonCourses, { as: DARIA, sandbox });
  for (const press of presses) await button(press).click();
  await expect.element(page.getByText(shown)).toBeVisible();
  // elements() does not wait, so it is read after the expected text has appeared.
  expect(page.getByText('Вы занимаетесь с').elements()).toEqual([]);
});

// Two questions have to be visible first. Had the second half of the double press counted, two
// requests would have gone out and no question would remain; instead there is one of each. The
// separate press afterwards brings the requests to two.
it('takes the second half of a double "Да" for no answer to the next teacher, but a later press', async () => {
  await setMotion(true);
  const { sandbox } = await openScreen(ClientLessonCourses, { as: DARIA });
  const accepted = () => sandbox.requests('/api/invite/acceptClientInvite').length;
  const questions = page.getByText('Вы занимаетесь с');
  await expect.element(questions.nth(1)).toBeVisible();
  await doublePress(button('Да').first(), () => expect.poll(() => questions.elements().length).toBe(1));
  await expect.element(button('Да')).toBeEnabled();
  expect(accepted()).toBe(1);
  await button('Да').click();
  await expect.poll(accepted).toBe(2);
});

it.each([390, 1300])('leads from a teacher to his profile, his phone and the review, %d wide', async (width) => {
  const { navigate } = await openScreen(ClientLessonCourses, { as: DARIA, width });
  // The spaces and capitals check that the search ignores both. It also leaves a single card, so
  // the link role below finds just one phone.
  await page.getByRole('textbox').fill(' АННА ');
  await expect.element(button(/^Образцов Борис/)).not.toBeInTheDocument();
  // Anchored at the start only, because the label of a card may go on with the subject.
  await button(/^Примерова Анна/).click();
  expect(navigate).toHaveBeenLastCalledWith(Screens.TeacherInfo, { id: 1, orderId: 540_001 });
  await button('Оставить отзыв').click();
  expect(navigate).toHaveBeenLastCalledWith(Screens.ClientReview, { teacherId: 1, orderId: 540_001 });
  await expect.element(page.getByRole('link')).toHaveAttribute('href', 'tel:+79000000001');
});

// The next reply to each of the two calls is an error. The alert locator expects a single match,
// so a second alert would fail the test. One press of the retry has to bring back both headings.
it('tells once of two failures, and loads again what failed', async () => {
  const sandbox = createSandbox();
  for (const call of [INVITES, COURSES]) sandbox.next(call, { status: 500 });
  await openScreen(ClientLessonCourses, { as: DARIA, sandbox });
  await expect.element(page.getByRole('alert')).toHaveTextContent('Ошибка при загрузке репетиторов');
  await button('Повторить попытку').click();
  await expect.element(heading('Новые репетиторы')).toBeVisible();
  await expect.element(heading('Ваши репетиторы')).toBeVisible();
});

it('says that there is nobody yet', async () => {
  await openScreen(ClientLessonCourses, { as: OLGA });
  await expect.element(page.getByText('У вас пока нет репетиторов')).toBeVisible();
  // With no teachers there is nothing to search, so the field has to be absent.
  expect(page.getByRole('textbox').elements()).toEqual([]);
});
