import { expect, it } from 'vitest';
import { page } from 'vitest/browser';
import { createSandbox } from '../../../../sandbox';
import { openScreen } from '../../../../sandbox/openScreen';
import { BORIS } from '../../../../sandbox/phones';
import { toLesson } from '../../../../sandbox/views/lessons';
import { AppEvents, emit } from '../../../app/events';
import { Screens } from '../../../app/navigation';
import { LessonPaymentStatus } from '../../../enums';
import LessonsPayment from '.';

const COURSE = 200;
const SMS = '/api/teacher/lessons/sendPaymentLink';

const button = (name: string | RegExp) => page.getByRole('button', { name, exact: true });

const open = async (sandbox = createSandbox()) => {
  const lessons = sandbox.world.lessons
    .filter(({ courseId, paymentStatus }) => courseId === COURSE && paymentStatus === LessonPaymentStatus.ToBePaid)
    .slice(0, 2)
    .map((lesson) => toLesson(sandbox.world, lesson));
  return openScreen(LessonsPayment, {
    as: BORIS,
    width: 390,
    params: { phoneNumber: '+79161234567', lessons, lessonCourseId: COURSE },
    sandbox,
  });
};

it('sends the link in a text message, and says so only once it has gone', async () => {
  const sandbox = createSandbox();
  sandbox.next(SMS, { refuse: { errorMessage: 'Номер не существует' } });
  const { goBack } = await open(sandbox);
  await button('Отправить ссылку в SMS').click();
  await button('Отправить ссылку в SMS').click();
  await expect.element(page.getByText('Ошибка при отправке ссылки на оплату уроков через СМС')).toBeVisible();
  await button('Отправить ссылку в SMS').click();
  await expect.element(page.getByText('Ссылка отправлена в СМС на номер +79161234567')).toBeVisible();
  await button('Закрыть').first().click();
  expect(goBack).toHaveBeenCalled();
});

it('has nothing to send without lessons, but offers to add some', async () => {
  const { navigate } = await open();
  await expect.element(page.getByText('К оплате (2 занятия)')).toBeVisible();
  await button(/^Убрать занятие/)
    .first()
    .click();
  await button(/^Убрать занятие/).click();
  await expect.element(button('Скопировать ссылку')).toBeDisabled();
  await expect.element(button('Отправить ссылку в SMS')).toBeDisabled();
  await button('Добавить занятия').click();
  expect(navigate).toHaveBeenLastCalledWith(Screens.UnpaidLessons);
});

it('sends no message for lessons that have been paid while it was being written', async () => {
  const sandbox = createSandbox();
  await open(sandbox);
  await button('Отправить ссылку в SMS').click();
  await expect.element(button('Отправить ссылку в SMS')).toBeEnabled();
  for (const lesson of sandbox.world.lessons) lesson.paymentStatus = LessonPaymentStatus.Paid;
  emit(AppEvents.FOREGROUND_STATE);
  await expect.element(button('Отправить ссылку в SMS')).toBeDisabled();
});
