import type { Dayjs } from 'dayjs';
import { readDay, writeDay } from '../../../app/utils';
import type { LessonTime } from '../../../features/schedule/editLesson';

/** The longest time that a weekly lesson is planned for. */
const getLastDay = (day: Dayjs) => day.add(1, 'year');

/** The lesson on another day. The end of its series stays where it is still possible. */
export const moveToDay = (time: LessonTime, day: Dayjs): LessonTime => {
  const date = writeDay(day);
  const { isRegular, regularTill } = time;
  if (regularTill && readDay(regularTill).isBetween(readDay(date), getLastDay(readDay(date)), 'day', '[]')) {
    return { ...time, date };
  }
  return { ...time, date, regularTill: isRegular ? writeDay(getLastDay(day)) : '' };
};

export const toggleWeekly = (time: LessonTime): LessonTime => ({
  ...time,
  isRegular: !time.isRegular,
  regularTill: time.isRegular ? '' : writeDay(getLastDay(readDay(time.date))),
});
