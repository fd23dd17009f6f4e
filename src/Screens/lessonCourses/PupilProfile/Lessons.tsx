/*
 * Puts the counters, the swiper and the course state under one heading. The course comes from the
 * store and is passed down to the course state together with the resume control, while the swiper
 * reads its own data and reports back the pressed lesson. The lesson editor is opened from here
 * with an existing lesson.
 */
import { StyleSheet, View } from 'react-native';
import { Screens, useNavigation } from '../../../app/navigation';
import { useSelector } from '../../../app/store';
import { mediaQueries, Palette } from '../../../app/theme';
import { selectLessons } from '../../../features/lessonCourses/pupilProfile';
import { Text, useMediaQuery } from '../../../ui';
import { CourseState } from './CourseState';
import { LessonsSwiper } from './LessonsSwiper';
import { SectionHeader } from './SectionHeader';

const Counter = ({ label, count }: { label: string; count: number }) => {
  // On a phone each counter takes 45% of the row, so the counters of both rows line up as two
  // columns.
  const { mobile } = useMediaQuery(mediaQueries);
  return (
    <Text appearance="secondary" style={mobile && styles.narrow}>
      {`${label} `}
      <Text color={Palette.Primary()}>{String(count)}</Text>
    </Text>
  );
};

/** The pupil's lessons and how things stand with them. */
export const Lessons = () => {
  const { navigate } = useNavigation();
  const { lessonCourse, resuming, controls } = useSelector(selectLessons);
  // The parts below need a course, so without one the section is left out, heading included.
  if (!lessonCourse) return null;
  // Prepaid and unpaid counts are shown for a course with an order; any other gets the first row
  // alone.
  const { orderId, stats } = lessonCourse;
  return (
    <View style={styles.section}>
      <SectionHeader title="Занятия" />
      <View style={styles.counters}>
        <View style={styles.row}>
          <Counter label="Всего" count={stats.totalLessonsCount} />
          <Counter label="Проведено" count={stats.conductedLessonsCount} />
        </View>
        {!!orderId && (
          <View style={styles.row}>
            <Counter label="Предоплачено" count={stats.prepaidLessonsCount} />
            <Counter label="Не оплачено" count={stats.unpaidLessonsCount} />
          </View>
        )}
      </View>
      <LessonsSwiper onLessonPress={(lesson) => navigate(Screens.EditLesson, { lesson })} />
      <CourseState lessonCourse={lessonCourse} resuming={resuming} onResume={controls.resumeLessons} />
    </View>
  );
};

const styles = StyleSheet.create({
  section: { gap: 20 },
  counters: { gap: 8 },
  row: { flexDirection: 'row', gap: 25 },
  narrow: { width: '45%' },
});
