import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Palette } from '../../app/theme';
import { Text } from '../Text';
import type { PickerProps } from './types';
import { ITEM_HEIGHT } from './useTurning';
import { Wheel } from './Wheel';

const numbers = (count: number, step = 1) =>
  Array.from({ length: Math.ceil(count / step) }, (_, index) => index * step);

type ClockProps = Pick<PickerProps, 'value' | 'minuteInterval' | 'onMove' | 'onChoose'>;

export const Clock = ({ value, minuteInterval = 1, onMove, onChoose }: ClockProps) => {
  const hours = useRef<View>(null);
  useEffect(() => hours.current?.focus(), []);
  const [minutes, setMinutes] = useState(() => numbers(60, minuteInterval));
  // A time between the steps, given or a bound, stays on offer: the wheel must show what is chosen.
  if (!minutes.includes(value.minute())) {
    setMinutes([...minutes, value.minute()].sort((one, other) => one - other));
  }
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
      />
      <Text fontStyle="medium" fontSize={22}>
        :
      </Text>
      <Wheel
        label="Минуты"
        numbers={minutes}
        value={value.minute()}
        onChange={(minute) => onMove(value.minute(minute))}
        onEnter={() => onChoose(value)}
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
