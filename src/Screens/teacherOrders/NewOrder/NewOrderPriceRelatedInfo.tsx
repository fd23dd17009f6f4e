import { StyleSheet, View } from 'react-native';
import type { NewOrderForTeacher } from '../../../api';
import { useSelector } from '../../../app/store';
import { Palette, uiProperties } from '../../../app/theme';
import { PlannedLessonNumber } from '../../../enums';
import { Text } from '../../../ui';
import { OrderPriceInfo } from '../../../widgets/OrderForTeacher';
import { ChangeCoef } from './ChangeCoef';

const SHORT_COURSES = [PlannedLessonNumber.ONE, PlannedLessonNumber.TWO];

/** What a course of one to three lessons costs the teacher. */
const LessThanFour = ({ order }: { order: NewOrderForTeacher }) => {
  const paysPerLesson = useSelector(({ session }) => session.userPerks.paysPerLesson);
  if (paysPerLesson || !SHORT_COURSES.includes(order.plannedLessonNumber)) return null;
  return (
    <View style={styles.shortCourse}>
      <Text fontSize={18} fontStyle="medium">
        Оплата заявки — 25% от стоимости проведенных занятий
      </Text>
      <Text appearance="secondary" fontSize={15}>
        Если вы проведете более 3 занятий, оплата будет производиться с учетом коэффициента
      </Text>
    </View>
  );
};

/** What the order pays, and what the teacher pays for it. */
export const NewOrderPriceRelatedInfo = ({ order }: { order: NewOrderForTeacher }) => (
  <View style={styles.panel}>
    <OrderPriceInfo order={order} />
    <LessThanFour order={order} />
    <ChangeCoef />
  </View>
);

const styles = StyleSheet.create({
  panel: { backgroundColor: Palette.PrimaryLight(0.15), borderRadius: uiProperties.roundness.card },
  shortCourse: { gap: 10, padding: 25 },
});
