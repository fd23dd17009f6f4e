import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Palette } from '../../app/theme';
import { Text } from '../Text';
import type { PickerProps } from './types';
import { ITEM_HEIGHT, Wheel } from './Wheel';

const numbers = (count: number, step = 1) =>
  Array.from({ length: Math.ceil(count / step) }, (_, index) => index * step);

/** A time that lies between the steps stays on offer, or opening the picker would change it. */
const minutesOnOffer = (interval: number, current: number) =>
  [...new Set([...numbers(60, interval), current])].sort((one, other) => one - other);

type ClockProps = Pick<PickerProps, 'value' | 'minuteInterval' | 'onMove'>;

export const Clock = ({ value, minuteInterval = 1, onMove }: ClockProps) => {
  const hours = useRef<View>(null);
  useEffect(() => hours.current?.focus(), []);
  const [minutes] = useState(() => minutesOnOffer(minuteInterval, value.minute()));
  return (
    <View style={styles.clock}>
      <View style={styles.band} />
      <Wheel
        ref={hours}
        label="Часы"
        numbers={numbers(24)}
        value={value.hour()}
        onChange={(hour) => onMove(value.hour(hour))}
      />
      <Text fontStyle="medium" fontSize={22}>
        :
      </Text>
      <Wheel
        label="Минуты"
        numbers={minutes}
        value={value.minute()}
        onChange={(minute) => onMove(value.minute(minute))}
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
