import { StyleSheet, View } from 'react-native';
import type { Lesson } from '../../../../api';
import { Palette } from '../../../../app/theme';
import { LessonPaymentStatus } from '../../../../enums';
import { Gradient, Text, Touchable } from '../../../../ui';
import { balanced, block, periodOf } from './block';

type TimeTableLessonProps = { lesson: Lesson; onPress: () => void };

export const TimeTableLesson = ({ lesson, onPress }: TimeTableLessonProps) => {
  const { course, subjectName, paymentStatus } = lesson;
  const { color } = course;
  const pupil = course.teacherComments || course.studentName;
  const isPaid = paymentStatus === LessonPaymentStatus.Paid;
  const hasMark = paymentStatus !== LessonPaymentStatus.None && paymentStatus !== LessonPaymentStatus.Free;
  const payment = hasMark && (isPaid ? 'оплачено' : 'не оплачено');
  return (
    <Touchable
      aria-label={[pupil, subjectName, periodOf(lesson), payment].filter(Boolean).join(', ')}
      onPress={onPress}
      style={[block, styles.lesson]}
    >
      <Gradient useAngle angle={150} colors={[color.lighterColorHex, color.hex]} style={styles.colours} />
      <Text fontSize={12} fontStyle="medium" style={balanced}>
        {pupil}
      </Text>
      <Text fontSize={11} color={Palette.Black()} style={balanced}>
        {subjectName}
      </Text>
      {hasMark && (
        <View style={[styles.payment, { backgroundColor: isPaid ? Palette.Success() : Palette.Danger() }]}>
          <Text fontSize={9} lineHeight={12} fontStyle="bold" color={Palette.White()}>
            ₽
          </Text>
        </View>
      )}
    </Touchable>
  );
};

const styles = StyleSheet.create({
  lesson: { padding: 3 },
  colours: { ...StyleSheet.absoluteFill, opacity: 0.7 },
  payment: { position: 'absolute', right: 0, bottom: 0, width: 10, alignItems: 'center', borderTopLeftRadius: 4 },
});
