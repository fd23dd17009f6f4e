/*
 * Shows the picker of a date with start and end times: empty, filled, in the wrong order and with
 * error messages.
 */
import { dayjs } from '../../src/app/dates';
import { EventDateTimeSelect } from '../../src/widgets/EventDateTimeSelect';
import { Kept, nothing, type States } from '../exhibit';

type Props = Parameters<typeof EventDateTimeSelect>[0];

/**
 * Each handler replaces one field and spreads the rest, so a new date leaves the chosen times
 * untouched.
 */
const select = (given: Partial<Props>) => (
  <Kept from={given}>
    {(value, change) => (
      <EventDateTimeSelect
        {...value}
        onDateChange={(date) => change({ ...value, date })}
        onTimeFromChange={(timeFrom) => change({ ...value, timeFrom })}
        onTimeToChange={(timeTo) => change({ ...value, timeTo })}
      />
    )}
  </Kept>
);

/**
 * hour() and minute() return new dayjs objects, so one date serves all: 9:00 to 10:30 in one
 * state, 12:00 to 10:00 in another.
 */
const date = dayjs('2026-03-05');

export const states: States = {
  empty: select({}),
  chosen: select({ date, timeFrom: date.hour(9), timeTo: date.hour(10).minute(30) }),
  'ends before it starts': select({ date, timeFrom: date.hour(12), timeTo: date.hour(10) }),
  invalid: (
    <EventDateTimeSelect
      onDateChange={nothing}
      onTimeFromChange={nothing}
      onTimeToChange={nothing}
      dateInvalidMessage="Укажите дату"
      timeInvalidMessage="Укажите время начала и окончания"
    />
  ),
};

export const size = { width: 600 };
