/*
 * Shows the picker for dates and times with a value that can be changed.
 */
import { DateTimePicker } from '../../src/ui';
import { Kept, type States } from '../exhibit';

/**
 * Taken from the component itself, so the examples follow its props.
 */
type Props = Parameters<typeof DateTimePicker>[0];

/**
 * The initial value is also among the props, so the kept one must come after the spread or changes
 * would not show.
 */
const field = (props: Omit<Props, 'onChange'>) => (
  <Kept from={props.value}>
    {(value, change) => <DateTimePicker label="Начало" {...props} value={value} onChange={change} />}
  </Kept>
);

const moment = '2026-03-05T14:30';

export const states: States = {
  'date, empty': field({}),
  date: field({ value: moment }),
  'within one month': field({ value: moment, minimum: '2026-03-01', maximum: '2026-03-31' }),
  time: field({ mode: 'time', value: '14:30' }),
  'each quarter of an hour': field({ mode: 'time', value: '14:30', minuteInterval: 15 }),
  invalid: field({ invalid: true, invalidMessage: 'Укажите дату' }),
  disabled: field({ value: moment, disabled: true }),
};
