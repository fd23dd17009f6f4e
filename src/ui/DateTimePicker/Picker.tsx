import SystemPicker from '@react-native-community/datetimepicker';
import { dayjs } from '../../app/dates';
import { PickerDialog } from './PickerDialog';
import type { PickerProps } from './types';

/** The wheels of iOS. Their language also decides that the day has 24 hours. */
export const Picker = (props: PickerProps) => (
  <PickerDialog {...props}>
    <SystemPicker
      mode={props.mode}
      display="spinner"
      locale="ru-RU"
      themeVariant="light"
      value={props.value.toDate()}
      minimumDate={props.minimum?.toDate()}
      maximumDate={props.maximum?.toDate()}
      minuteInterval={props.minuteInterval}
      onValueChange={(_event, date) => props.onMove(dayjs(date))}
    />
  </PickerDialog>
);
