/*
 * Draws one lesson as a coloured block with the pupil and the subject, and a small rouble mark in
 * the corner that tells by its colour whether the lesson is paid. The same values make up the
 * visible text and the label for screen readers, which adds the period and the payment in words.
 */
import { StyleSheet } from 'react-native';
import type { Lesson } from '../../../../api';
import { Palette } from '../../../../app/theme';
import { LessonPaymentStatus } from '../../../../enums';
import { Text, Touchable } from '../../../../ui';
import { gradientStyle } from '../../../../ui/Gradient/gradientStyle';
import { block, blockText, periodOf } from './block';

type TimeTableLessonProps = { lesson: Lesson; isNarrow: boolean; onPress: () => void };

/** At an opacity of 0.7. That of a view would fade the text too. */
const faded = (hex: string) => (hex.length === 7 ? `${hex}b3` : hex);

export const TimeTableLesson = ({ lesson, isNarrow, onPress }: TimeTableLessonProps) => {
  const { course, subjectName, paymentStatus } = lesson;
  const { color } = course;
  // With || an empty comment gives way to the student's name as well, which ?? wouldn't do.
  const pupil = course.teacherComments || course.studentName;
  const isPaid = paymentStatus === LessonPaymentStatus.Paid;
  const hasMark = paymentStatus !== LessonPaymentStatus.None && paymentStatus !== LessonPaymentStatus.Free;
  // False when there is no mark; filter(Boolean) then drops it from the label, so no stray comma
  // is left.
  const payment = hasMark && (isPaid ? 'оплачено' : 'не оплачено');
  // "#rrggbb" has 7 characters and gets b3 added, 179 of 255 or about 0.7. A colour of another
  // length, such as "#fff", is left as it is.
  const colours = [faded(color.lighterColorHex), faded(color.hex)];
  return (
    <Touchable
      aria-label={[pupil, subjectName, periodOf(lesson), payment].filter(Boolean).join(', ')}
      onPress={onPress}
      style={[block, styles.lesson, gradientStyle({ useAngle: true, angle: 150, colors: colours })]}
    >
      <Text fontSize={12} fontStyle="medium" {...blockText(isNarrow)}>
        {pupil}
        {'\n'}
        <Text fontSize={11} fontStyle="regular" color={Palette.Black()}>
          {subjectName}
        </Text>
      </Text>
      {hasMark && (
        <Text
          fontSize={9}
          lineHeight={12}
          fontStyle="bold"
          textAlign="center"
          color={Palette.White()}
          style={[styles.payment, { backgroundColor: isPaid ? Palette.Success() : Palette.Danger() }]}
        >
          ₽
        </Text>
      )}
    </Touchable>
  );
};

const styles = StyleSheet.create({
  lesson: { padding: 3 },
  payment: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    width: 10,
    borderTopLeftRadius: 4,
    borderBottomRightRadius: 6,
  },
});
