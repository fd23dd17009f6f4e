import type { Lesson, TinyLesson } from '../../../api';
import { dayjs } from '../../../app/dates';
import { toDayText } from '../../../app/utils';

/** Starts are written so that their order as texts is the order of time. */
export const sortLessons = (lessons: readonly TinyLesson[]) =>
  [...lessons].sort((one, other) => (one.dateFrom < other.dateFrom ? -1 : Number(one.dateFrom > other.dateFrom)));

/** The next lesson; the first of all when none is to come. */
export const getInitialLessonIndex = (lessons: readonly TinyLesson[]) => {
  const now = dayjs().format('YYYY-MM-DD[T]HH:mm:ss');
  return Math.max(
    lessons.findIndex(({ dateFrom }) => dateFrom > now),
    0,
  );
};

/** What the clock shows when a lesson begins: its times count from midnight by the clock. */
export const getLessonStart = ({ date, timeFrom }: Pick<Lesson, 'date' | 'timeFrom'>) =>
  `${toDayText(date)}T${dayjs.utc(timeFrom).format('HH:mm:ss')}`;

/** The lessons around a position whose whole records are held. */
export const getLessonsAround = (lessons: readonly TinyLesson[], index: number) =>
  lessons.slice(Math.max(index - 2, 0), index + 3);
