/*
 * Edits one time range as a draft: a mode and, for "between", two times. The draft starts from the
 * given range, and "Готово" checks it, turns it into a range, reports it and only then closes the
 * dialog.
 */
import type { Dayjs } from 'dayjs';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { TimeRange } from '../../../../features/settings/settings';
import { Button, DateTimePicker, DateTimePickerDisplayType, FormFieldInvalidMessage } from '../../../../ui';
import { RadioGroup } from '../../RadioGroup';
import { aroundTheClock, isAroundTheClock, notSending } from './timeRanges';

type Mode = 'never' | 'always' | 'between';

const modes: { value: Mode; text: string }[] = [
  { value: 'never', text: 'Не присылать' },
  { value: 'always', text: 'Круглосуточно' },
  { value: 'between', text: 'В определенное время' },
];

const MIDNIGHT = '00:00:00';

/**
 * Drops the seconds: '23:59:59' becomes '23:59:00'. An empty time becomes ':00', which does no
 * harm, as the mode "never" ignores both times.
 */
const toWholeMinutes = (time: string) => `${time.slice(0, 5)}:00`;

const modeOf = (range: TimeRange): Mode => {
  if (!range.send) return 'never';
  return isAroundTheClock(range) ? 'always' : 'between';
};

type SetTimeRangeModalProps = {
  /** "в рабочие дни" */
  days: string;
  range: TimeRange;
  onChange: (range: TimeRange) => void;
  onRequestClose: () => void;
};

/** Nothing of it counts before "Готово". */
export const SetTimeRangeModal = ({ days, range, onChange, onRequestClose }: SetTimeRangeModalProps) => {
  const [mode, setMode] = useState(() => modeOf(range));
  const [from, setFrom] = useState(range.sendFrom);
  const [to, setTo] = useState(range.sendTo);
  const [invalidMessage, setInvalidMessage] = useState('');

  // Both times go back to midnight, so a range entered under another mode is lost. "В определенное
  // время" then starts as 00:00 to 00:00, which `apply` refuses until a later end is chosen.
  const chooseMode = (chosen: Mode) => {
    setMode(chosen);
    setFrom(MIDNIGHT);
    setTo(MIDNIGHT);
    setInvalidMessage('');
  };
  const apply = () => {
    const [sendFrom, sendTo] = [toWholeMinutes(from), toWholeMinutes(to)];
    // Zero-padded times of one length sort as strings just as they do as times. Equal ends are
    // refused, and so is a range over midnight: '22:00:00' is not before '06:00:00'.
    if (mode === 'between' && sendFrom >= sendTo) {
      setInvalidMessage('Некорректно указан временной интервал');
      return;
    }
    // The mode picks the result, so the two times matter only for "between".
    onChange({ never: notSending, always: aroundTheClock, between: { send: true, sendFrom, sendTo } }[mode]);
    onRequestClose();
  };

  const isBetween = mode === 'between';
  // Shared by both pickers: they are disabled together outside "between", and one message marks
  // both as invalid.
  const common = {
    mode: 'time',
    minuteInterval: 5,
    displayType: DateTimePickerDisplayType.Clock_android,
    disabled: !isBetween,
    invalid: Boolean(invalidMessage),
  } as const;
  // Makes the handler of either picker. A new time clears the message, and the range is checked
  // again only on "Готово".
  const choose = (setTime: (time: string) => void) => (time: Dayjs) => {
    setTime(time.format('HH:mm:ss'));
    setInvalidMessage('');
  };
  return (
    <View style={styles.form}>
      <RadioGroup
        question={`В какое время можно присылать уведомления ${days}?`}
        options={modes}
        chosen={mode}
        onChoose={chooseMode}
      />
      <View>
        <View style={styles.times}>
          <View style={styles.time}>
            <DateTimePicker {...common} label="с" value={isBetween ? from : null} onChange={choose(setFrom)} />
          </View>
          <View style={styles.time}>
            <DateTimePicker {...common} label="до" value={isBetween ? to : null} onChange={choose(setTo)} />
          </View>
        </View>
        <FormFieldInvalidMessage>{invalidMessage}</FormFieldInvalidMessage>
      </View>
      <Button onPress={apply}>Готово</Button>
    </View>
  );
};

const styles = StyleSheet.create({
  form: { gap: 20 },
  times: { flexDirection: 'row', gap: 15 },
  time: { flex: 1 },
});
