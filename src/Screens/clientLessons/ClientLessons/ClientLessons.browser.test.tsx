import { type ComponentType, useState } from 'react';
import { beforeEach, expect, it, vi } from 'vitest';
import { page } from 'vitest/browser';
import { createSandbox } from '../../../../sandbox';
import { openScreen } from '../../../../sandbox/openScreen';
import { DARIA, EGOR } from '../../../../sandbox/phones';
import { toClientLesson } from '../../../../sandbox/views/lessons';
import type { LessonRecord } from '../../../../sandbox/world';
import { pause } from '../../../../tools/drag';
import { AppEvents, emit } from '../../../app/events';
import { Screens } from '../../../app/navigation';
import { HOUR } from '../../../app/utils';
import { LessonPaymentStatus } from '../../../enums';
import { Button } from '../../../ui';
import ClientLessons from '.';

const SEARCH = '/api/client/searchLessons';
const NOW = new Date('2026-03-10T10:00:59');

const button = (name: string | RegExp) => page.getByRole('button', { name });

beforeEach(() => {
  vi.useFakeTimers({ toFake: ['Date'], now: NOW });
  return () => vi.useRealTimers();
});

/** A client whose only lessons are these, today at 10:00 unless they say otherwise. */
const openWith = async (Screen: ComponentType, ...given: Partial<LessonRecord>[]) => {
  const sandbox = createSandbox({ now: NOW });
  const { world } = sandbox;
  const sample = world.lessons.find(({ id }) => id === 100_005);
  if (!sample) throw new Error('The client has no lessons');
  const plain = { date: '2026-03-10', timeFrom: 10 * HOUR, timeTo: 11 * HOUR, hometask: '', attachments: [] };
  world.lessons = given.map((lesson, position) => ({ ...sample, ...plain, id: position + 1, ...lesson }));
  return { ...(await openScreen(Screen, { as: DARIA, width: 390, sandbox })), world };
};

const scrollerOf = (element: Element | null): Element => {
  if (!element) throw new Error('Nothing scrolls');
  return getComputedStyle(element).overflowY === 'auto' ? element : scrollerOf(element.parentElement);
};

const nextFrame = () => new Promise(requestAnimationFrame);

it.each([390, 1300])('grows in both directions, %i wide, while what is in sight stays where it is', async (width) => {
  const { sandbox } = await openScreen(ClientLessons, { as: DARIA, width, sandbox: createSandbox({ now: NOW }) });
  const days = page.getByText(/ 2026 г\., /);
  await expect.element(days.first()).toBeVisible();
  const list = scrollerOf(days.first().element());
  // The list listens to the reader once its opening has settled.
  await pause(400);

  for (const edge of ['top', 'bottom']) {
    const { clientHeight, scrollHeight } = list;
    sandbox.next(SEARCH, { delay: 200 });
    list.scrollTop = edge === 'top' ? clientHeight / 2 : scrollHeight - clientHeight * 1.5;
    await nextFrame();
    await nextFrame();
    const placeOf = (element: Element) => element.getBoundingClientRect().top - list.getBoundingClientRect().top;
    const lesson = days.elements().find((element) => placeOf(element) > 50);
    if (!lesson) throw new Error('No lesson is in sight');

    const places = new Set<number>();
    while (list.scrollHeight < scrollHeight + 1000) {
      places.add(placeOf(lesson));
      await nextFrame();
    }
    await nextFrame();
    places.add(placeOf(lesson));
    expect([...places]).toEqual([placeOf(lesson)]);
    expect(lesson.isConnected).toBe(true);
  }
});

it('shows who comes back what was paid, and doesn’t follow the lesson in sight to where it was moved', async () => {
  const days = Array.from({ length: 20 }, (_, day) => ({ date: `2026-03-${day + 10}` }));
  const { world } = await openWith(ClientLessons, ...days);
  const topOf = (day: number) => page.getByText(`${day}`, { exact: true }).element().getBoundingClientRect().top;
  await expect.element(button('оплатить 1000 ₽').first()).toBeVisible();
  const { top } = scrollerOf(page.getByText('марта').first().element()).getBoundingClientRect();
  const second = topOf(11);

  const [moved, ...others] = world.lessons;
  Object.assign(moved ?? {}, { date: '2026-03-18' });
  for (const lesson of others) lesson.paymentStatus = LessonPaymentStatus.Paid;
  emit(AppEvents.FOREGROUND_STATE);
  await expect.element(page.getByText('оплачено').first()).toBeVisible();
  expect(topOf(11)).toBeLessThan(second);
  expect(topOf(11)).toBeGreaterThanOrEqual(top);
});

it('leads to the payment of what is to be paid, and shows what is', async () => {
  const { ToBePaid, Paid, Free } = LessonPaymentStatus;
  const { navigate, world } = await openWith(
    ClientLessons,
    { paymentStatus: Paid, price: 700 },
    { paymentStatus: Free, price: 0 },
    { paymentStatus: ToBePaid, price: 900 },
  );
  await expect.element(page.getByText('700 ₽')).toBeVisible();
  expect(page.getByText('₽').elements()).toHaveLength(2);
  await button('оплатить 900 ₽').click();
  const [, , lesson] = world.lessons;
  expect(navigate).toHaveBeenLastCalledWith(Screens.ClientLessonsPayment, {
    lesson: lesson && toClientLesson(world, lesson),
  });
});

it('shows the homework, where there is any', async () => {
  const file = { id: 7, name: 'Задание.txt', url: '/sandbox/files/homework.txt', mimeType: 'text/plain' };
  const hometask = 'Параграф 5 (см. https://example.com/урок?id=5).';
  await openWith(ClientLessons, { hometask }, {}, { attachments: [file] });
  await expect.element(button('домашнее задание').nth(1)).toBeVisible();
  expect(button('домашнее задание').elements()).toHaveLength(2);

  await button('домашнее задание').first().click();
  await expect.element(page.getByText(hometask)).toBeVisible();
  const link = page.getByRole('link', { name: 'https://example.com/урок?id=5', exact: true });
  await expect.element(link).toHaveAttribute('href', 'https://example.com/урок?id=5');
  await expect.element(page.getByText('Вложения')).not.toBeInTheDocument();
  await button('Закрыть').last().click();
  await expect.element(page.getByText('Параграф 5')).not.toBeInTheDocument();

  await button('домашнее задание').last().click();
  await expect.element(button('Задание.txt')).toBeVisible();
});

/** The tab and a way to close it and open it again. */
const Visits = () => {
  const [visit, setVisit] = useState(1);
  return (
    <>
      <Button onPress={() => setVisit(visit + 1)}>Открыть снова</Button>
      <ClientLessons key={visit} />
    </>
  );
};

it('shows at a later visit that the lessons could not be loaded, though the very first one is known', async () => {
  const { sandbox } = await openWith(Visits, {});
  await expect.element(page.getByText('10:00 - 11:00')).toBeVisible();
  sandbox.next(SEARCH, { status: 500 });
  await button('Открыть снова').click();
  await expect.element(page.getByText('Ошибка загрузки занятий')).toBeVisible();
  await button('Повторить попытку').click();
  await expect.element(page.getByText('10:00 - 11:00')).toBeVisible();
});

it('tells who has no lessons so', async () => {
  await openScreen(ClientLessons, { as: EGOR, width: 390 });
  await expect.element(page.getByText('Нет занятий')).toBeVisible();
});
