/*
 * Tests the list of active pupils in a browser: the search that finds nobody, and the wording of a
 * lesson's date as one day turns into the next.
 */
import { expect, it, onTestFinished, vi } from 'vitest';
import { page } from 'vitest/browser';
import { createSandbox } from '../../../../sandbox';
import { openScreen } from '../../../../sandbox/openScreen';
import { BORIS } from '../../../../sandbox/phones';
import { HOUR } from '../../../app/utils';
import ActivePupils from './ActivePupils';

it('says that the search finds nobody', async () => {
  await openScreen(ActivePupils, { as: BORIS });
  const nothing = page.getByText('Ничего не найдено');
  await page.getByLabelText('Поиск по имени ученика').fill('Эдуард');
  await expect.element(nothing).toBeVisible();
  await page.getByLabelText('Поиск по имени ученика').fill('');
  await expect.element(nothing).not.toBeInTheDocument();
});

it('says "сегодня" on the morning of a lesson, also when the list stayed open overnight', async () => {
  // Only the date is faked. Real timers keep running, which the page and the waiting assertions
  // need.
  vi.useFakeTimers({ toFake: ['Date'], now: new Date('2026-03-10T22:00:00') });
  onTestFinished(() => void vi.useRealTimers());
  const sandbox = createSandbox({ now: '2026-03-10T22:00:00' });
  const { lessons, courses } = sandbox.world;
  const pupil = courses.find(({ teacherId, isActive }) => teacherId === 2 && isActive);
  const lesson = lessons.find(({ courseId }) => courseId === pupil?.id);
  if (!lesson) throw new Error('The sample has no lessons');
  // One lesson is left, tomorrow from 7:00 to 8:00, so no other can be the next one.
  sandbox.world.lessons = [{ ...lesson, date: '2026-03-11', timeFrom: 7 * HOUR, timeTo: 8 * HOUR }];
  await openScreen(ActivePupils, { as: BORIS, sandbox });
  await expect.element(page.getByText('завтра в 7:00')).toBeVisible();
  // Midnight passes without reopening the screen, so the open card has to notice the new day by
  // itself.
  vi.setSystemTime(new Date('2026-03-11T06:00:00'));
  await expect.element(page.getByText('сегодня в 7:00')).toBeVisible();
});
