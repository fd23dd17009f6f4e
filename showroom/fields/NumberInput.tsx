/*
 * Shows the field for numbers, whole and decimal, with and without bounds.
 */
import { NumberInput } from '../../src/ui';
import { Kept, type States } from '../exhibit';

/**
 * The kept value is a number, or undefined when there is none, and it wins over the props.
 */
const field = (props: Parameters<typeof NumberInput>[0], from?: number) => (
  <Kept from={from}>{(value, change) => <NumberInput {...props} value={value} onChange={change} />}</Kept>
);

export const states: States = {
  'whole numbers': field({ label: 'Стоимость занятия' }, 1500),
  'decimal numbers': field({ label: 'Оценка', type: 'decimal' }, 4.5),
  'from 1 to 10': field({ label: 'Занятий', minValue: 1, maxValue: 10 }, 3),
  disabled: field({ label: 'Стоимость занятия', disabled: true }, 1500),
};
