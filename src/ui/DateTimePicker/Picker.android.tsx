import { DateTimePickerAndroid } from '@react-native-community/datetimepicker';
import { useEffect, useEffectEvent } from 'react';
import { dayjs } from '../../app/dates';
import type { PickerProps } from './types';

/** Android has a dialog of its own; a confirmed choice applies at once. */
export const Picker = ({ isOpen, mode, displayType, ...props }: PickerProps) => {
  const open = useEffectEvent(() =>
    DateTimePickerAndroid.open({
      mode,
      value: props.value.toDate(),
      minimumDate: props.minimum?.toDate(),
      maximumDate: props.maximum?.toDate(),
      minuteInterval: props.minuteInterval,
      display: displayType,
      is24Hour: true,
      onValueChange: (_event, date) => props.onChoose(dayjs(date)),
      onDismiss: props.onClose,
    }),
  );
  useEffect(() => {
    if (!isOpen) return;
    open();
    return () => void DateTimePickerAndroid.dismiss(mode);
  }, [isOpen, mode]);
  return null;
};
