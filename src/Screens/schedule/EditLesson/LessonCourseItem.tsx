import type { Dayjs } from 'dayjs';
import { StyleSheet, View } from 'react-native';
import type { LessonCourse } from '../../../api';
import { Palette } from '../../../app/theme';
import { useClock } from '../../../app/useClock';
import { getLessonMomentText } from '../../../app/utils';
import { getPupilName } from '../../../features/lessonCourses/teacherLessonCourses';
import { Text } from '../../../ui';

const getLastLesson = ({ lastLessonDate }: LessonCourse, now: Dayjs) =>
  lastLessonDate ? `последнее занятие - ${getLessonMomentText(lastLessonDate, now)}` : 'занятий еще не было';

/** A pupil in the list, and in the field once he is chosen. */
export const LessonCourseItem = ({ lessonCourse }: { lessonCourse: LessonCourse }) => (
  <View style={styles.row}>
    <View style={[styles.spot, { backgroundColor: lessonCourse.color.lighterColorHex }]} />
    <View style={styles.texts}>
      <Text numberOfLines={1}>{getPupilName(lessonCourse)}</Text>
      <Text numberOfLines={1} fontSize={14}>
        {String(lessonCourse.studentPhone ?? '')}
      </Text>
      <Text appearance="secondary" fontSize={14}>
        {useClock((now) => getLastLesson(lessonCourse, now))}
      </Text>
    </View>
  </View>
);

const styles = StyleSheet.create({
  row: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 15, paddingVertical: 10, paddingLeft: 15 },
  spot: { width: 24, height: 24, borderRadius: 12, borderWidth: 1, borderColor: Palette.Black(0.1) },
  texts: { flex: 1, gap: 2 },
});
