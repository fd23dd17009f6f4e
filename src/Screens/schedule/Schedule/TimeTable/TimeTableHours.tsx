import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { mediaQueries, Palette } from '../../../../app/theme';
import { Text, useMediaQuery } from '../../../../ui';
import { HOURS_COLUMN } from './geometry';

const names = Array.from({ length: 23 }, (_, position) => position + 1);

/** Each name stands on the line where its hour begins. */
export const TimeTableHours = memo(({ cellHeight }: { cellHeight: number }) => {
  const { desktop } = useMediaQuery(mediaQueries);
  return (
    <View aria-hidden style={[styles.column, desktop && styles.wide]}>
      {names.map((hour) => (
        <Text
          key={hour}
          fontSize={desktop ? 12 : 10}
          lineHeight={HEIGHT}
          textAlign="center"
          appearance="secondary"
          style={[styles.name, { top: hour * cellHeight - HEIGHT / 2 }]}
        >
          {`${hour}:00`}
        </Text>
      ))}
    </View>
  );
});

const HEIGHT = 12;

const styles = StyleSheet.create({
  // It covers the edge of the first column and must not take its presses.
  column: { position: 'absolute', left: 0, top: 0, bottom: 0, width: 30, pointerEvents: 'none' },
  wide: { width: HOURS_COLUMN },
  name: { position: 'absolute', left: 0, right: 0, backgroundColor: Palette.White() },
});
