import { Calendar } from './Calendar';
import { Clock } from './Clock';
import { PickerDialog } from './PickerDialog';
import type { PickerProps } from './types';

export const Picker = (props: PickerProps) => (
  <PickerDialog {...props}>{props.mode === 'date' ? <Calendar {...props} /> : <Clock {...props} />}</PickerDialog>
);
