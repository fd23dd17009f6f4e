import type { ConfigType, Dayjs } from 'dayjs';
import { dayjs } from '../dates';

const MONTHS = {
  nominative: 'январь февраль март апрель май июнь июль август сентябрь октябрь ноябрь декабрь'.split(' '),
  genitive: 'января февраля марта апреля мая июня июля августа сентября октября ноября декабря'.split(' '),
  prepositional: 'январе феврале марте апреле мае июне июле августе сентябре октябре ноябре декабре'.split(' '),
};

export const getDeclinedMonthName = (month: number, grammaticalCase: keyof typeof MONTHS) =>
  MONTHS[grammaticalCase][month];

const DAY = 'YYYY-MM-DD';
const DEFAULT_DATE_FORMAT = 'dd, D MMMM';

/** The day as the date itself writes it, told by its distance from today on the user's calendar. */
export const getRelativeDateString = (date: ConfigType, now: Dayjs, format = DEFAULT_DATE_FORMAT) => {
  const written = dayjs(date);
  const day = written.format(DAY);
  if (day === now.format(DAY)) return 'сегодня';
  if (day === now.add(1, 'day').format(DAY)) return 'завтра';
  if (day === now.subtract(1, 'day').format(DAY)) return 'вчера';
  return written.format(format);
};

export const getRelativeDateAndTimeString = (
  date: ConfigType,
  now: Dayjs,
  { dateFormat = DEFAULT_DATE_FORMAT, timeFormat = 'H:mm' } = {},
) => `${getRelativeDateString(date, now, dateFormat)} ${dayjs(date).format(timeFormat)}`;

/** The next or the last lesson of a course: a local moment, whatever zone it is written with. */
export const getLessonMomentText = (written: string, now: Dayjs) =>
  getRelativeDateAndTimeString(written.replace(/Z$/, ''), now, { timeFormat: 'в H:mm' });

/** "01.02.2026" with its month in words; a day that can't be read as it came. */
export const toLongDate = (written: string) => {
  const date = dayjs(written, 'DD.MM.YYYY', true);
  return date.isValid() ? date.format('LL') : written;
};

type LessonMoment = { date: string; timeFrom: number; timeTo: number };

const getTimeParts = ({ date, timeFrom, timeTo }: LessonMoment) => {
  const lessonDay = dayjs.utc(date);
  const from = dayjs.utc(timeFrom).format('H:mm');
  const to = dayjs.utc(timeTo).format('H:mm');
  const dayAndMonth = lessonDay.format('D MMMM');
  return {
    hours: `${from} - ${to}`,
    dayOfWeek: lessonDay.format('dddd'),
    shortDayOfWeek: lessonDay.format('dd'),
    dayOfMonth: lessonDay.format('D'),
    dateWithMount: dayAndMonth,
    month: dayAndMonth.split(' ')[1] ?? '',
    montShort: lessonDay.format('MMM').replace('.', ''),
    year: lessonDay.format('YYYY'),
    timeFrom: from,
    timeTo: to,
  };
};

type TimeParts = ReturnType<typeof getTimeParts>;

/**
 * A lesson's day carries a "Z" and is read as written, in every time zone; its times count from midnight. Whoever names
 * the day by its distance from today says what is today.
 */
export function getLessonTime(lesson: LessonMoment): TimeParts;
export function getLessonTime(lesson: LessonMoment, now: Dayjs): TimeParts & { day: string; time: string };
export function getLessonTime(lesson: LessonMoment, now = dayjs()) {
  const parts = getTimeParts(lesson);
  const day = getRelativeDateString(dayjs.utc(lesson.date), now);
  return { ...parts, day, time: `${day} ${parts.timeFrom}-${parts.timeTo}` };
}
