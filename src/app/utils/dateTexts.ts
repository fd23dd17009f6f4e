import type { ConfigType } from 'dayjs';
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
export const getRelativeDateString = (date: ConfigType, format = DEFAULT_DATE_FORMAT) => {
  const written = dayjs(date);
  const day = written.format(DAY);
  const today = dayjs();
  if (day === today.format(DAY)) return 'сегодня';
  if (day === today.add(1, 'day').format(DAY)) return 'завтра';
  if (day === today.subtract(1, 'day').format(DAY)) return 'вчера';
  return written.format(format);
};

export const getRelativeDateAndTimeString = (
  date: ConfigType,
  { dateFormat = DEFAULT_DATE_FORMAT, timeFormat = 'H:mm' } = {},
) => `${getRelativeDateString(date, dateFormat)} ${dayjs(date).format(timeFormat)}`;

/** The next or the last lesson of a course: a local moment, whatever zone it is written with. */
export const getLessonMomentText = (written: string) =>
  getRelativeDateAndTimeString(written.replace(/Z$/, ''), { timeFormat: 'в H:mm' });

/** "01.02.2026" with its month in words; a day that can't be read as it came. */
export const toLongDate = (written: string) => {
  const date = dayjs(written, 'DD.MM.YYYY', true);
  return date.isValid() ? date.format('LL') : written;
};

type LessonMoment = { date: string; timeFrom: number; timeTo: number };

/** A lesson's day carries a "Z" and is read as written, in every time zone; its times count from midnight. */
export const getLessonTime = ({ date, timeFrom, timeTo }: LessonMoment) => {
  const lessonDay = dayjs.utc(date);
  const day = getRelativeDateString(lessonDay);
  const from = dayjs.utc(timeFrom).format('H:mm');
  const to = dayjs.utc(timeTo).format('H:mm');
  const dayAndMonth = lessonDay.format('D MMMM');
  return {
    day,
    time: `${day} ${from}-${to}`,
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
