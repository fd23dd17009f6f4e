/*
 * Describes the week in two separate numberings: `DayOfWeek` with single hours, and
 * `DayOfWeekValue` with times of day. Each has its own table of names and its own list for a
 * choice of days, and both take the names from `DayOfWeekName`. The order of the first list comes
 * from `WEEK_FROM_MONDAY`, that of the second from its numeric keys. A value of one enum must not
 * be used to look up a table of the other.
 */
import { DayOfWeek, DayOfWeekName, DayOfWeekValue, Hours, TimeOfDayName, TimeOfDayValue } from '../../enums';

export const DAYS_OF_WEEKS_NAMES_MAP: Readonly<Record<DayOfWeek, string>> = {
  [DayOfWeek.MONDAY]: DayOfWeekName.MONDAY,
  [DayOfWeek.TUESDAY]: DayOfWeekName.TUESDAY,
  [DayOfWeek.WEDNESDAY]: DayOfWeekName.WEDNESDAY,
  [DayOfWeek.THURSDAY]: DayOfWeekName.THURSDAY,
  [DayOfWeek.FRIDAY]: DayOfWeekName.FRIDAY,
  [DayOfWeek.SATURDAY]: DayOfWeekName.SATURDAY,
  [DayOfWeek.SUNDAY]: DayOfWeekName.SUNDAY,
};

/**
 * A second name for the same object, not a copy.
 */
export const DAYS_OF_WEEKS_MAP = DAYS_OF_WEEKS_NAMES_MAP;

/**
 * These begin the lines of the schedule text, as in "Пн: 9:00 - 11:00".
 */
export const DAYS_OF_WEEKS_SHORT_MAP: Readonly<Record<DayOfWeek, string>> = {
  [DayOfWeek.MONDAY]: 'Пн',
  [DayOfWeek.TUESDAY]: 'Вт',
  [DayOfWeek.WEDNESDAY]: 'Ср',
  [DayOfWeek.THURSDAY]: 'Чт',
  [DayOfWeek.FRIDAY]: 'Пт',
  [DayOfWeek.SATURDAY]: 'Сб',
  [DayOfWeek.SUNDAY]: 'Вс',
};

/** Walking a table by its keys would begin with Sunday. */
export const WEEK_FROM_MONDAY: readonly DayOfWeek[] = [
  DayOfWeek.MONDAY,
  DayOfWeek.TUESDAY,
  DayOfWeek.WEDNESDAY,
  DayOfWeek.THURSDAY,
  DayOfWeek.FRIDAY,
  DayOfWeek.SATURDAY,
  DayOfWeek.SUNDAY,
];

/** The hours that start within a day: 24 is none of them. */
const HOURS_OF_DAY: readonly Hours[] = Array.from({ length: Hours.TWENTY_FOUR }, (_, hour) => hour);

/**
 * All seven days refer to the same array of hours, so it must not be changed for one day.
 */
export const DAYS_OF_WEEK_AND_HOURS_SELECT_DATA = WEEK_FROM_MONDAY.map((value) => ({
  name: DAYS_OF_WEEKS_MAP[value],
  value,
  hours: HOURS_OF_DAY,
}));

// The same week by times of day, with the days numbered from 1 to 7.

export const DAYS_OF_WEEK_MAP: Readonly<Record<DayOfWeekValue, DayOfWeekName>> = {
  [DayOfWeekValue.MONDAY]: DayOfWeekName.MONDAY,
  [DayOfWeekValue.TUESDAY]: DayOfWeekName.TUESDAY,
  [DayOfWeekValue.WEDNESDAY]: DayOfWeekName.WEDNESDAY,
  [DayOfWeekValue.THURSDAY]: DayOfWeekName.THURSDAY,
  [DayOfWeekValue.FRIDAY]: DayOfWeekName.FRIDAY,
  [DayOfWeekValue.SATURDAY]: DayOfWeekName.SATURDAY,
  [DayOfWeekValue.SUNDAY]: DayOfWeekName.SUNDAY,
};

/**
 * Each call builds a new object, so that a flag set for one day cannot show up in another.
 */
const dayWithoutTimes = (value: DayOfWeekValue) => ({
  name: DAYS_OF_WEEK_MAP[value],
  value,
  morning: false,
  daytime: false,
  evening: false,
  allDay: false,
});

/**
 * `Readonly` covers the seven entries but not the flags inside them; a flag written in place would
 * change the initial state for every user of this table.
 */
export const DAYS_OF_WEEK_INITIAL_STATE: Readonly<Record<DayOfWeekValue, ReturnType<typeof dayWithoutTimes>>> = {
  [DayOfWeekValue.MONDAY]: dayWithoutTimes(DayOfWeekValue.MONDAY),
  [DayOfWeekValue.TUESDAY]: dayWithoutTimes(DayOfWeekValue.TUESDAY),
  [DayOfWeekValue.WEDNESDAY]: dayWithoutTimes(DayOfWeekValue.WEDNESDAY),
  [DayOfWeekValue.THURSDAY]: dayWithoutTimes(DayOfWeekValue.THURSDAY),
  [DayOfWeekValue.FRIDAY]: dayWithoutTimes(DayOfWeekValue.FRIDAY),
  [DayOfWeekValue.SATURDAY]: dayWithoutTimes(DayOfWeekValue.SATURDAY),
  [DayOfWeekValue.SUNDAY]: dayWithoutTimes(DayOfWeekValue.SUNDAY),
};

export const TIMES_OF_DAY_MAP: Readonly<Record<TimeOfDayValue, string>> = {
  [TimeOfDayValue.MORNING]: TimeOfDayName.MORNING,
  [TimeOfDayValue.DAYTIME]: TimeOfDayName.DAYTIME,
  [TimeOfDayValue.EVENING]: TimeOfDayName.EVENING,
  [TimeOfDayValue.ALL_DAY]: TimeOfDayName.ALL_DAY,
};

/**
 * The array order is the order of the choices, and the list is shared by all days below.
 */
const TIMES_OF_DAY = [
  { name: TimeOfDayName.MORNING, value: TimeOfDayValue.MORNING, id: 1 },
  { name: TimeOfDayName.DAYTIME, value: TimeOfDayValue.DAYTIME, id: 2 },
  { name: TimeOfDayName.EVENING, value: TimeOfDayValue.EVENING, id: 3 },
  { name: TimeOfDayName.ALL_DAY, value: TimeOfDayValue.ALL_DAY, id: 4 },
];

/**
 * `Object.values` visits integer keys in ascending order, however the table is written, so the
 * numbering from 1 to 7 puts Monday first. Only the name and value are taken over; the flags stay
 * behind.
 */
export const DAYS_OF_WEEK_SELECT_DATA = Object.values(DAYS_OF_WEEK_INITIAL_STATE).map(({ name, value }) => ({
  name,
  value,
  times: TIMES_OF_DAY,
  id: value,
}));
