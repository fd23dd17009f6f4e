import { expect, it } from 'vitest';
import { page } from 'vitest/browser';
import { createSandbox } from '../../../../sandbox';
import { byId } from '../../../../sandbox/find';
import { openScreen } from '../../../../sandbox/openScreen';
import { BORIS, EGOR } from '../../../../sandbox/phones';
import { AppEvents, emit, subscribe, TeacherProfileEvents } from '../../../app/events';
import { Screens } from '../../../app/navigation';
import MyInfo from '.';

const button = (name: string) => page.getByRole('button', { name, exact: true });

it('unfolds how the rating comes about; its links lead to the site', async () => {
  const { navigate } = await openScreen(MyInfo, { as: BORIS, width: 390 });
  await expect.element(page.getByRole('heading', { name: 'У вас высокий рейтинг' })).toBeVisible();
  await page.getByRole('link', { name: 'базе знаний' }).click();
  expect(navigate).toHaveBeenLastCalledWith(Screens.Teacher, { screen: Screens.KnowledgeBase });
  await button('Редактировать анкету').click();
  expect(navigate).toHaveBeenLastCalledWith(Screens.EditTeacher);

  await button('Подробно').click();
  await expect.element(page.getByText(/\d \* 1.1 \* 0.95 = \d/)).toBeVisible();
  const opened: string[] = [];
  const stopListening = subscribe(AppEvents.EXTERNAL_ACTION_WITH_URL, (url) => opened.push(url));
  await page.getByRole('link', { name: 'видеопрезентацию' }).click();
  stopListening();
  expect(opened).toEqual([`${location.origin}/teacher/videopresentation`]);
  await button('Скрыть').click();
  await expect.element(page.getByText('Сумма всех баллов')).not.toBeInTheDocument();
});

it('leads to the reviews that can be answered', async () => {
  const { navigate } = await openScreen(MyInfo, { as: BORIS, width: 1300 });
  await page.getByRole('navigation').getByRole('button', { name: 'Отзывы' }).click();
  await expect.element(page.getByRole('heading', { name: 'Отзывы' })).toBeInViewport();
  await button('Изменить ответ').first().click();
  const review = expect.objectContaining({ canEditResponse: true, response: expect.stringMatching(/./) });
  expect(navigate).toHaveBeenLastCalledWith(Screens.ReviewResponse, { review });
});

it('shows a text that the editor has shortened without the fold of the long one', async () => {
  const { sandbox } = await openScreen(MyInfo, { as: BORIS, width: 390 });
  await expect.element(button('Показать все')).toBeVisible();
  byId(sandbox.world.teachers, 2).profile.information = 'Коротко';
  emit(TeacherProfileEvents.CHANGE_PROFILE);
  await expect.element(page.getByText('Коротко')).toBeVisible();
  await expect.element(button('Показать все')).not.toBeInTheDocument();
});

it('of an empty profile only the rating is told; a failed load is repeated when asked', async () => {
  const sandbox = createSandbox();
  sandbox.next('/api/teacher/rating', { status: 500 });
  Object.assign(byId(sandbox.world.teachers, 6).profile, {
    information: ' ',
    teachingSubjects: [],
    educations: [],
    teachingPlaces: [],
    certificates: [],
  });
  await openScreen(MyInfo, { as: EGOR, width: 1300, sandbox });
  await expect.element(page.getByRole('alert')).toHaveTextContent('Не удалось загрузить анкету');
  await button('Повторить попытку').click();
  const menu = page.getByRole('navigation').getByRole('button');
  await expect.element(menu).toHaveTextContent('Ваш рейтинг');
});
