import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Palette } from '../../app/theme';
import { Text } from '../Text';
import type { PickerProps } from './types';
import { ITEM_HEIGHT } from './useTurning';
import { Wheel } from './Wheel';

const numbers = (count: number, step = 1) =>
  Array.from({ length: Math.ceil(count / step) }, (_, index) => index * step);

/** A number of one or two digits. */
const isWithin = (text: string, last: number) => /^\d\d?$/.test(text) && Number(text) <= last;

type ClockProps = Pick<PickerProps, 'value' | 'minuteInterval' | 'onMove' | 'onChoose'>;

export const Clock = ({ value, minuteInterval = 1, onMove, onChoose }: ClockProps) => {
  const hours = useRef<View>(null);
  const minuteWheel = useRef<View>(null);
  useEffect(() => hours.current?.focus(), []);
  const [minutes, setMinutes] = useState(() => numbers(60, minuteInterval));
  // A time between the steps, given or a bound, stays on offer: the wheel must show what is chosen.
  if (!minutes.includes(value.minute())) {
    setMinutes([...minutes, value.minute()].sort((one, other) => one - other));
  }

  const typed = useRef('');
  const forgetTyped = () => {
    typed.current = '';
  };
  const typeMinute = (key: string) => {
    const digits = [typed.current + key, key].find((text) => isWithin(text, 59));
    if (!digits) return;
    typed.current = digits;
    const number = Number(digits);
    // On a wheel of fives "3" can only begin "30".
    const isWhole = digits.length > 1 || number > 5 || minutes.includes(number);
    onMove(value.minute(isWhole ? number : number * 10));
  };
  /** "1630" is typed at one go: what no longer fits into the hours are minutes. */
  const typeHour = (key: string) => {
    const digits = typed.current + key;
    if (isWithin(digits, 24)) {
      typed.current = digits;
      onMove(value.hour(Number(digits) % 24));
    } else if (typed.current) {
      minuteWheel.current?.focus();
      typeMinute(key);
    }
  };

  return (
    <View style={styles.clock}>
      <View style={styles.band} />
      <Wheel
        ref={hours}
        label="Часы"
        numbers={numbers(24)}
        value={value.hour()}
        onChange={(hour) => onMove(value.hour(hour))}
        onEnter={() => onChoose(value)}
        onType={typeHour}
        onBlur={forgetTyped}
      />
      <Text fontStyle="medium" fontSize={22}>
        :
      </Text>
      <Wheel
        ref={minuteWheel}
        label="Минуты"
        numbers={minutes}
        value={value.minute()}
        onChange={(minute) => onMove(value.minute(minute))}
        onEnter={() => onChoose(value)}
        onType={typeMinute}
        onBlur={forgetTyped}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  clock: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', margin: 10, minWidth: 240 },
  band: {
    position: 'absolute',
    left: 0,
    right: 0,
    height: ITEM_HEIGHT,
    borderRadius: 9,
    backgroundColor: Palette.Gray240(),
  },
});
