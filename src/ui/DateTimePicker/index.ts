export { DateTimePicker } from './DateTimePicker';
export { DateTimePickerDisplayType } from './types';
