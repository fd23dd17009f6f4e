import { memo, useDeferredValue } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from '../../../../app/store';
import { selectSwitchTableMode } from '../../../../features/schedule/schedule';
import { scrollsUnderFab } from '../../../../ui';
import { scrollBarRoom } from './geometry';
import { Now } from './Now';
import { TimeTableBody } from './TimeTableBody';
import { TimeTableDays } from './TimeTableDays';
import { TimeTableHeader } from './TimeTableHeader';
import { TimeTableHours } from './TimeTableHours';
import { TimeTableLessonsAndOneTimeThings } from './TimeTableLessonsAndOneTimeThings';
import { TimeTableScrollView } from './TimeTableScrollView';

type TimeTableProps = {
  /** The page's first day. Another page is another component: give this as its key. */
  pageDate: string;
  /** Of one hour, in points. */
  cellHeight: number;
};

/** One page of the schedule: the hours of its days with lessons and affairs. */
export const TimeTable = memo(({ pageDate, cellHeight }: TimeTableProps) => {
  const switchTableMode = useSelector(selectSwitchTableMode);
  const isInSight = useSelector(({ schedule: { state } }) => state.pageDates[state.index] === pageDate);
  // What has been loaded is drawn in small steps, so that a busy week doesn't hold up the swipe to it.
  const page = useDeferredValue(useSelector(({ schedule }) => schedule.state.pages.get(pageDate)));
  if (!page) return null;
  return (
    <View style={{ flex: 1 }}>
      <TimeTableHeader page={page} />
      <TimeTableDays page={page} onPressDay={switchTableMode} />
      <TimeTableScrollView
        isInSight={isInSight}
        overScrollMode="never"
        bounces={false}
        style={[scrollBarRoom, scrollsUnderFab]}
        contentContainerStyle={styles.hours}
      >
        <TimeTableBody page={page} cellHeight={cellHeight} />
        <TimeTableLessonsAndOneTimeThings page={page} cellHeight={cellHeight} isInSight={isInSight} />
        <TimeTableHours cellHeight={cellHeight} />
        <Now page={page} cellHeight={cellHeight} />
      </TimeTableScrollView>
    </View>
  );
});

/** Below the last hour there is room for the floating button. */
const styles = StyleSheet.create({ hours: { paddingBottom: 95 } });
