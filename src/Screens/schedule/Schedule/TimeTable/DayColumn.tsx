/*
 * Draws one day of the grid as a single pressable surface and works out the hour from the height
 * of the pointer. Mouse moves set the pointed hour, which shows a highlight; a press is turned
 * into an hour the same way and goes to onPressHour with the day. The keyboard's button is drawn
 * just in the column that is given hourForKeyboard, and its presses end in the same callback.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ScheduleDay } from '../../../../features/schedule/schedule';
import { Touchable } from '../../../../ui';
import type { KeyPress } from '../../../../ui/Touchable/keyboard';
import { HAIRLINE, LINE_COLOR, TODAY } from './geometry';
import { HourForKeyboard } from './HourForKeyboard';
import { TimeTableHour } from './TimeTableHour';

type DayColumnProps = {
  day: ScheduleDay;
  isLastColumn: boolean;
  cellHeight: number;
  /** The hour that the keyboard can press, if it is one of this day, and whether it was led there. */
  hourForKeyboard?: number;
  takesFocus: boolean;
  onKeyDown: (event: KeyPress) => void;
  onPressHour: (day: ScheduleDay, hour: number) => void;
};

type PointerEvent = { nativeEvent: object };

/** How far below the top of its view something was pressed: browsers and phones have different names for it. */
const heightOf = ({ nativeEvent }: PointerEvent) => {
  // In browsers this counts from the view under the pointer, so what is drawn over the surface
  // must let the pointer through. An event with neither name counts as pressed at the top, in hour
  // 0.
  if ('offsetY' in nativeEvent) return Number(nativeEvent.offsetY);
  return 'locationY' in nativeEvent ? Number(nativeEvent.locationY) : 0;
};

export const DayColumn = ({
  day,
  isLastColumn,
  cellHeight,
  hourForKeyboard,
  takesFocus,
  onKeyDown,
  onPressHour,
}: DayColumnProps) => {
  const [pointedHour, setPointedHour] = useState<number>();
  // With cells 60 high, 615 / 60 = 10.25 gives hour 10. The limits keep a press on the very bottom
  // edge, 1440 / 60 = 24, in hour 23.
  const hourAt = (event: PointerEvent) => Math.min(23, Math.max(0, Math.floor(heightOf(event) / cellHeight)));
  const mouse: object = {
    onMouseMove: (event: PointerEvent) => setPointedHour(hourAt(event)),
    onMouseLeave: () => setPointedHour(undefined),
  };
  const cell = { day, cellHeight, isLastColumn };
  return (
    <View style={[styles.column, isLastColumn && styles.last, day.isToday && TODAY]}>
      <Touchable
        role="presentation"
        tabIndex={-1}
        accessible={false}
        pressedOpacity={1}
        onPress={(event) => onPressHour(day, hourAt(event))}
        style={StyleSheet.absoluteFill}
        {...mouse}
      />
      {pointedHour !== undefined && <TimeTableHour key={`pointed ${pointedHour}`} {...cell} index={pointedHour} />}
      {hourForKeyboard !== undefined && (
        <HourForKeyboard
          key={hourForKeyboard}
          {...cell}
          index={hourForKeyboard}
          takesFocus={takesFocus}
          onPress={() => onPressHour(day, hourForKeyboard)}
          onKeyDown={onKeyDown}
        />
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  column: { flex: 1, borderRightWidth: HAIRLINE, borderColor: LINE_COLOR },
  last: { borderRightColor: 'transparent' },
});
