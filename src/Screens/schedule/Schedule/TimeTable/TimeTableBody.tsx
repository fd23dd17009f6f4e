import { memo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Screens, useNavigation } from '../../../../app/navigation';
import { mediaQueries } from '../../../../app/theme';
import { HOUR } from '../../../../app/utils';
import type { ScheduleDay, SchedulePage } from '../../../../features/schedule/schedule';
import { useMediaQuery } from '../../../../ui';
import type { KeyPress } from '../../../../ui/Touchable/keyboard';
import { DayColumn } from './DayColumn';
import { besideHours, HAIRLINE, LINE_COLOR } from './geometry';

const hours = Array.from({ length: 24 }, (_, hour) => hour);

/** What a key does to the chosen hour: days across, hours down. */
const movesByKey: Record<string, [days: number, hours: number]> = {
  ArrowLeft: [-1, 0],
  ArrowRight: [1, 0],
  ArrowUp: [0, -1],
  ArrowDown: [0, 1],
};

const HourLines = memo(({ cellHeight }: { cellHeight: number }) => (
  <View style={StyleSheet.absoluteFill}>
    {hours.map((hour) => (
      <View key={hour} style={[styles.line, { height: cellHeight }]} />
    ))}
  </View>
));

type TimeTableBodyProps = { page: SchedulePage; cellHeight: number };

/**
 * The hours of the page's days; a press on one opens a new lesson. A week has 168: drawn as so many buttons they would
 * cost more than all else here, and the Tab key would stop at each. So a column tells by its height which hour was
 * pressed, and the keyboard has one button, which the arrow keys move.
 */
export const TimeTableBody = memo(({ page: { days }, cellHeight }: TimeTableBodyProps) => {
  const { navigate } = useNavigation();
  const { desktop } = useMediaQuery(mediaQueries);
  const [chosen, setChosen] = useState(() => {
    const today = days.findIndex(({ isToday }) => isToday);
    return { column: Math.max(0, today), hour: 9, byKey: false };
  });

  const openHour = ({ date }: ScheduleDay, hour: number) =>
    navigate(Screens.EditLesson, { lesson: { date, timeFrom: hour * HOUR, timeTo: (hour + 1) * HOUR } });

  const handleKey = (event: KeyPress) => {
    const [across, down] = movesByKey[event.key] ?? [0, 0];
    const column = chosen.column + across;
    const hour = chosen.hour + down;
    // Beyond the first and the last day the pager turns the page.
    if ((!across && !down) || !days[column]) return;
    event.preventDefault();
    if (hour in hours) setChosen({ column, hour, byKey: true });
  };

  return (
    <View style={[styles.grid, { height: hours.length * cellHeight }, desktop && besideHours]}>
      <HourLines cellHeight={cellHeight} />
      {days.map((day, column) => (
        <DayColumn
          key={day.date}
          day={day}
          isLastColumn={column === days.length - 1}
          cellHeight={cellHeight}
          hourForKeyboard={column === chosen.column ? chosen.hour : undefined}
          takesFocus={chosen.byKey}
          onKeyDown={handleKey}
          onPressHour={openHour}
        />
      ))}
    </View>
  );
});

const styles = StyleSheet.create({
  grid: { flexDirection: 'row' },
  line: { borderBottomWidth: HAIRLINE, borderColor: LINE_COLOR },
});
