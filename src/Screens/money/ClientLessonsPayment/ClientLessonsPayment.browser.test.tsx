import { useState } from 'react';
import { expect, it, vi } from 'vitest';
import { page } from 'vitest/browser';
import { createSandbox } from '../../../../sandbox';
import { openScreen } from '../../../../sandbox/openScreen';
import { DARIA } from '../../../../sandbox/phones';
import { toClientLesson } from '../../../../sandbox/views/lessons';
import { doublePress } from '../../../../tools/doublePress';
import { setMotion } from '../../../../tools/motion';
import { Screens } from '../../../app/navigation';
import { LessonPaymentStatus } from '../../../enums';
import { Button } from '../../../ui';
import ClientLessons from '../../clientLessons/ClientLessons';
import ClientLessonsPayment from '.';

const button = (name: string | RegExp) => page.getByRole('button', { name });

/** The payment over the lessons that it was opened from. */
const PaymentOverLessons = () => {
  const [isOpen, setIsOpen] = useState(true);
  return (
    <>
      <ClientLessons />
      {isOpen && <ClientLessonsPayment />}
      <Button onPress={() => setIsOpen(false)}>Назад к занятиям</Button>
    </>
  );
};

it('sends the client to the site, and shows the lesson as paid when he is back', async () => {
  await setMotion(true);
  const sandbox = createSandbox();
  const { world } = sandbox;
  const record = world.lessons.find(({ id }) => id === 100_006);
  if (!record) throw new Error('The client has no such lesson');
  world.lessons = [record];
  const opened = vi.spyOn(window, 'open').mockReturnValue(null);
  const params = { lesson: toClientLesson(world, record) };
  const { navigate } = await openScreen(PaymentOverLessons, { as: DARIA, sandbox, params });

  await button('Добавить занятия').click();
  expect(navigate).toHaveBeenLastCalledWith(Screens.ClientUnpaidLessons, { lessonCourseId: '100' });
  await expect.element(button('оплатить 1000 ₽')).toBeVisible();
  await doublePress(button('Оплатить').last());
  expect(opened.mock.calls.map(([address]) => address)).toEqual([
    expect.stringMatching(/\/payments\/lessons.aspx\?ids=100006$/),
  ]);
  record.paymentStatus = LessonPaymentStatus.Paid;
  await button('Назад к занятиям').click();
  await expect.element(page.getByText('оплачено')).toBeVisible();
});

it('pays for nothing when no lesson is left', async () => {
  const { world } = createSandbox();
  const record = world.lessons.find(({ id }) => id === 100_006);
  const params = { lesson: record && toClientLesson(world, record) };
  await openScreen(ClientLessonsPayment, { as: DARIA, width: 390, params });
  await button(/^Убрать занятие/).click();
  await expect.element(button('Оплатить')).toBeDisabled();
  await expect.element(button('Добавить занятия')).toBeEnabled();
});
