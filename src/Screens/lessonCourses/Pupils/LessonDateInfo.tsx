/*
 * Picks one label and value for the state of a course and draws them with an optional small icon.
 * The dates arrive as finished texts, so nothing is formatted here.
 */
import { mdiClockAlertOutline, mdiPauseCircleOutline } from '@mdi/js';
import { StyleSheet, View } from 'react-native';
import { Palette } from '../../../app/theme';
import { Icon, Text } from '../../../ui';
import type { MappedLessonCourse } from './getMappedLessonCourse';

type DateInfo = { label: string; value: string; icon?: string; iconColor?: string };

const getDateInfo = (course: MappedLessonCourse): DateInfo => {
  const { isActive, isSuspended, nextLessonDate, lastLessonDate, suspendTillDate } = course;
  // Being finished outweighs the rest: neither a pause nor a next date is looked at for an
  // inactive course.
  if (!isActive) return { label: 'последнее занятие', value: lastLessonDate ?? 'не было запланировано' };
  if (isSuspended) {
    const icon = { icon: mdiPauseCircleOutline, iconColor: Palette.PrimaryLight() };
    return { label: 'занятия приостановлены', value: `до ${suspendTillDate}`, ...icon };
  }
  const label = 'следующее занятие';
  if (nextLessonDate) return { label, value: nextLessonDate };
  // An active course with nothing planned is the one case with a warning, since the teacher may
  // want to act on it.
  return { label, value: 'не запланировано', icon: mdiClockAlertOutline, iconColor: Palette.Warning() };
};

/** When the pupil is taught next, or was taught last. */
export const LessonDateInfo = ({ lessonCourse }: { lessonCourse: MappedLessonCourse }) => {
  const { label, value, icon, iconColor } = getDateInfo(lessonCourse);
  return (
    <View style={styles.info}>
      <Text appearance="secondary" fontSize={13}>
        {label}
      </Text>
      <View style={styles.value}>
        {icon && <Icon path={icon} size={14} color={iconColor} />}
        <Text fontSize={14} style={styles.text}>
          {value}
        </Text>
      </View>
    </View>
  );
};

/**
 * The 65% leaves room for the order number, which takes the other 35% of the card's bottom row.
 */
const styles = StyleSheet.create({
  info: { gap: 3, width: '65%' },
  value: { alignItems: 'center', flexDirection: 'row', gap: 5 },
  text: { flexShrink: 1 },
});
