import type { Dayjs } from 'dayjs';
import { dayjs } from '../../app/dates';

/** Tells when something happened: by the day's word for today and yesterday, else by the date. */
export const getTodayRelativeDate = (date: string | Date | Dayjs, now: Dayjs): string => {
  const moment = dayjs(date);

  if (moment.isSame(now, 'day')) return moment.format('сегодня H:mm');
  if (moment.isSame(now.subtract(1, 'day'), 'day')) return moment.format('вчера H:mm');
  return moment.format(moment.isSame(now, 'year') ? 'D MMM H:mm' : 'DD.MM.YY H:mm');
};
