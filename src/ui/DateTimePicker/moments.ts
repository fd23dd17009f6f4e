import { dayjs } from '../../app/dates';

export type Moment = ReturnType<typeof dayjs>;

/** A text is an ISO date, or a time of day such as "14:30" where times are picked; an empty one is no value. */
export type MomentValue = Moment | Date | string | null;

export type PickerMode = 'date' | 'time';

const toMoment = (value: MomentValue | undefined, mode: PickerMode): Moment => {
  if (!value) return dayjs();
  if (mode === 'date' || typeof value !== 'string') return dayjs(value);
  const [hour, minute] = value.split(':').map(Number);
  return dayjs()
    .hour(hour ?? 0)
    .minute(minute ?? 0)
    .startOf('minute');
};

/** The present on a picker's steps: where it begins without a value. */
export const getPresentStep = (minuteInterval = 1) => {
  const now = dayjs();
  return now.subtract(now.minute() % minuteInterval, 'minute');
};

export const toBound = (value: MomentValue | undefined, mode: PickerMode) =>
  value ? toMoment(value, mode) : undefined;

type Bounds = { minimum?: MomentValue; maximum?: MomentValue; mode: PickerMode };

/** The value held within its bounds and cut to the day or the minute; the present where there is none. */
export const getValidValue = ({ value, minimum, maximum, mode }: Bounds & { value?: MomentValue }): Moment => {
  let valid = toMoment(value, mode);
  const lowest = toBound(minimum, mode);
  const highest = toBound(maximum, mode);
  if (lowest?.isAfter(valid)) valid = lowest;
  if (highest?.isBefore(valid)) valid = highest;
  return valid.startOf(mode === 'date' ? 'day' : 'minute');
};
