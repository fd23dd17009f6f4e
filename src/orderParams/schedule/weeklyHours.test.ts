/*
 * Checks presses on hours and whole days of a weekly schedule: first the resulting hours of one
 * day, then days that are missing or not pressed, and last several days at once. The inputs are
 * frozen or compared with a snapshot, because the functions must return new objects.
 */
import { expect, it } from 'vitest';
import { DayOfWeek } from '../../enums';
import { DEFAULT_ORDER_PARAMS_ADDITIONAL_PROPERTY_DAYS_OF_WEEKS_AND_HOURS as EMPTY_WEEK } from '../constants';
import { getUpdatedDay, getUpdatedDays } from './weeklyHours';

const { MONDAY, TUESDAY, SUNDAY } = DayOfWeek;

/**
 * Both ends are included: 7 to 23 gives 17 hours.
 */
const range = (first: number, last: number) => Array.from({ length: last - first + 1 }, (_, index) => first + index);

/** A press on a day's name, which fills the day or empties it. */
const WHOLE_DAY = { dayHours: range(7, 23), keepDayHourIfPresent: true };

// New hours are appended, not sorted, hence 7 and 8 after 9. The range from 6 to 22 also has 17
// hours but lacks 23, so a press on the day leaves it alone. Pressing 10 and 12 on 9, 10, 11
// removes 10 and adds 12. Midnight is the number 0 and must still count as an hour.
it.each([
  { name: 'an hour of an empty day', stored: [], press: { dayHour: 9 }, hours: [9] },
  { name: 'a present hour', stored: [9, 10, 9], press: { dayHour: 9 }, hours: [10] },
  {
    name: 'a present hour to keep',
    stored: [9, 10],
    press: { dayHour: 9, keepDayHourIfPresent: true },
    hours: [9, 10],
  },
  { name: 'midnight', stored: [9], press: { dayHour: 0, dayHours: [9] }, hours: [9, 0] },
  { name: 'the day', stored: [9], press: WHOLE_DAY, hours: [9, 7, 8, ...range(10, 23)] },
  { name: 'the full day', stored: range(7, 23).reverse(), press: WHOLE_DAY, hours: [] },
  { name: 'the day, full but for an early hour', stored: range(6, 22), press: WHOLE_DAY, hours: range(6, 22) },
  { name: 'some hours', stored: [9, 10, 11], press: { dayHours: [10, 12] }, hours: [9, 11, 12] },
])('a press on $name', ({ stored, press, hours }) => {
  // Modules run in strict mode, so a write to the frozen day or its hours would throw.
  const dayForUpdating = Object.freeze({ name: '', value: MONDAY, hours: Object.freeze(stored) });
  expect(getUpdatedDay({ dayForUpdating, dayValue: MONDAY, ...press })).toEqual({
    name: 'Понедельник',
    value: MONDAY,
    hours,
  });
});

it('makes a day that the schedule lacks, and leaves a day as it is when nothing is pressed', () => {
  const sunday = { name: 'Воскресенье', value: SUNDAY };
  expect(getUpdatedDay({ dayForUpdating: null, dayValue: SUNDAY, ...WHOLE_DAY })).toEqual({
    ...sunday,
    hours: range(7, 23),
  });
  expect(getUpdatedDay({ dayValue: SUNDAY, dayName: '' })).toEqual({ ...sunday, name: '', hours: [] });
  const stored = { name: 'вс', value: SUNDAY, hours: [9] };
  // Without a press the stored name stays, even though another is passed.
  expect(getUpdatedDay({ dayForUpdating: stored, dayValue: SUNDAY, dayName: 'Воскресенье' })).toEqual(stored);
});

it('changes the named days only, and never the schedule that it was given', () => {
  // The empty week is a shared constant, so a deep copy is taken to reveal a change made at any
  // depth.
  const before = structuredClone(EMPTY_WEEK);
  const week = getUpdatedDays({ daysValues: [MONDAY, TUESDAY], daysOfWeeksAndHours: EMPTY_WEEK, dayHour: 9 });
  expect(week).toEqual({
    ...before,
    [MONDAY]: { name: 'Понедельник', value: MONDAY, hours: [9] },
    [TUESDAY]: { name: 'Вторник', value: TUESDAY, hours: [9] },
  });
  expect(EMPTY_WEEK).toEqual(before);

  // The first press removes 9 from Monday and the second adds it again, so the week ends as it
  // began.
  const pressedTwice = getUpdatedDays({ daysValues: [MONDAY, MONDAY], daysOfWeeksAndHours: week, dayHour: 9 });
  expect(pressedTwice).toEqual(week);
});
