/*
 * Draws one lesson as a checkbox row with its day, hours and price. Whether it is ticked comes
 * from the parent, which learns of a press by the lesson's id.
 */
import { StyleSheet, View } from 'react-native';
import { useClock } from '../../app/useClock';
import { getLessonTime } from '../../app/utils';
import { Checkbox, Text } from '../../ui';
import type { PayableLesson } from './PayableLesson';

type UnpaidLessonListItemProps = { lesson: PayableLesson; selected: boolean; onPress: (id: number) => void };

/** One of the lessons that can be paid for. */
export const UnpaidLessonListItem = ({ lesson, selected, onPress }: UnpaidLessonListItemProps) => {
  const { year, hours } = getLessonTime(lesson);
  // Of the parts shown, the day alone is worked out from the clock's `now`; the year and hours
  // come from the call above.
  const day = useClock((now) => getLessonTime(lesson, now).day);
  return (
    <Checkbox checked={selected} onPress={() => onPress(lesson.id)} style={styles.row}>
      <View style={styles.label}>
        <View style={styles.time}>
          <Text fontStyle="medium">{`${day} ${year}`}</Text>
          <Text appearance="secondary" fontSize={14}>
            {hours}
          </Text>
        </View>
        <Text appearance="secondary">{`${lesson.price} ₽`}</Text>
      </View>
    </Checkbox>
  );
};

/**
 * The height has to equal the `itemHeight` that `UnpaidLessonsChoice` gives to its list.
 */
const styles = StyleSheet.create({
  row: { height: 60, outlineOffset: -2 },
  label: { alignItems: 'center', flex: 1, flexDirection: 'row', gap: 10, justifyContent: 'space-between' },
  time: { flexShrink: 1, gap: 3 },
});
