export { DateTimePicker } from './DateTimePicker';
export { getValidValue } from './moments';
export { DateTimePickerDisplayType } from './types';
