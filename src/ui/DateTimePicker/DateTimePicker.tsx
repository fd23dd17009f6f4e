import { mdiCalendarOutline, mdiClockOutline } from '@mdi/js';
import { useState } from 'react';
import { Palette } from '../../app/theme';
import { FormFieldUnderlay } from '../FormField';
import { Text } from '../Text';
import { getPresentStep, getValidValue, type Moment, type MomentValue, type PickerMode, toBound } from './moments';
import { Picker } from './Picker';
import { DateTimePickerDisplayType, type PickerProps } from './types';

type DateTimePickerProps = Partial<Pick<PickerProps, 'minuteInterval' | 'displayType'>> & {
  value?: MomentValue;
  /** Gets the chosen moment, cut to the day or the minute. */
  onChange: (value: Moment) => void;
  mode?: PickerMode;
  /** Of a date; a time is always shown as "14:30". */
  displayFormat?: string;
  minimum?: MomentValue;
  maximum?: MomentValue;
  appearance?: 'dark' | 'light';
  label?: string;
  /** Its name where it has no label. */
  'aria-label'?: string;
  disabled?: boolean;
  invalid?: boolean;
  invalidMessage?: string;
};

const kinds = {
  date: { icon: mdiCalendarOutline, placeholder: 'укажите дату', name: 'Дата' },
  time: { icon: mdiClockOutline, placeholder: '--:--', name: 'Время' },
};

/** A field for one date or one time of day. */
export const DateTimePicker = ({
  value,
  onChange,
  mode = 'date',
  displayFormat = 'LL',
  minimum,
  maximum,
  minuteInterval,
  displayType = DateTimePickerDisplayType.Spinner,
  ...field
}: DateTimePickerProps) => {
  const validValue = (moment?: MomentValue) => getValidValue({ value: moment, minimum, maximum, mode });
  const [isOpen, setIsOpen] = useState(false);
  const [picked, setPicked] = useState(() => validValue(value));
  const { icon, placeholder, name: usualName } = kinds[mode];
  const name = field.label ?? field['aria-label'] ?? usualName;
  const shown = value ? validValue(value).format(mode === 'date' ? displayFormat : 'HH:mm') : placeholder;

  const open = () => {
    setPicked(validValue(value || getPresentStep(minuteInterval)));
    setIsOpen(true);
  };
  const choose = (moment: Moment) => {
    setIsOpen(false);
    onChange(validValue(moment));
  };
  return (
    <>
      <FormFieldUnderlay
        {...field}
        aria-haspopup="dialog"
        aria-label={`${name}, ${shown}`}
        leftIcon={icon}
        onPress={open}
        centerContentVertically
      >
        <Text numberOfLines={1} color={value ? undefined : Palette.Placeholder}>
          {shown}
        </Text>
      </FormFieldUnderlay>
      <Picker
        aria-label={name}
        isOpen={isOpen}
        mode={mode}
        value={picked}
        minimum={toBound(minimum, mode)}
        maximum={toBound(maximum, mode)}
        minuteInterval={minuteInterval}
        displayType={displayType}
        onMove={(moment) => setPicked(validValue(moment))}
        onChoose={choose}
        onClose={() => setIsOpen(false)}
      />
    </>
  );
};
