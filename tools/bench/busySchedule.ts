import type { Page } from 'playwright';
import type { World } from '../../sandbox/world';
import { HOUR, pick, repeat, toDay } from '../../sandbox/world/sample';
import { dayjs } from '../../src/app/dates';
import type { Stage } from './stage';

const TEACHER = 2;
const LESSONS_A_WEEK = 40;
const WEEKS = 30;

/** Forty lessons in each week around the present, some of them at the same time. */
const fillWeeks = (world: World) => {
  const courses = world.courses.filter(({ teacherId, isActive }) => teacherId === TEACHER && isActive);
  const sample = world.lessons.find(({ courseId }) => courses.some(({ id }) => id === courseId));
  if (!sample) throw new Error('The sample teacher has no lessons');
  const monday = dayjs()
    .startOf('week')
    .subtract(WEEKS / 2, 'week');
  world.lessons = repeat(WEEKS * LESSONS_A_WEEK, (position) => {
    const day = Math.floor(position / LESSONS_A_WEEK) * 7 + (position % 7);
    const timeFrom = (8 + Math.floor((position % LESSONS_A_WEEK) / 7) * 1.5 * (1 + (position % 2))) * HOUR;
    return {
      ...sample,
      id: world.newId(),
      courseId: pick(courses, position).id,
      date: toDay(monday.add(day, 'day')),
      timeFrom,
      timeTo: timeFrom + 1.5 * HOUR,
    };
  });
};

/** The schedule of a busy teacher. */
export const openBusySchedule = async (stage: Stage): Promise<Page> => {
  const page = await stage.letIn({ as: TEACHER, fill: fillWeeks });
  await page.goto('/teacher/schedule');
  await page
    .getByRole('button', { name: /\d:\d\d–/ })
    .first()
    .waitFor();
  await page.waitForLoadState('networkidle');
  return page;
};

/** As long as it takes a phone whose processor is four times slower. The browser's own brake misleads on a busy machine. */
export const onSlowPhone = ({ value, total }: { value: number; total: number }) => ({
  value: value * 4,
  total: total * 4,
});
