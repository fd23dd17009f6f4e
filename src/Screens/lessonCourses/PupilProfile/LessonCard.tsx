/*
 * Draws a lesson as a pressable card: date and time at the top, a payment mark beside them, one
 * line of homework at the bottom. The payment status is looked up in a table, and a press returns
 * the whole lesson to the caller.
 */
import { mdiCurrencyRub } from '@mdi/js';
import { StyleSheet, View } from 'react-native';
import type { Lesson } from '../../../api';
import { mediaQueries, Palette } from '../../../app/theme';
import { getLessonTime } from '../../../app/utils';
import { LessonPaymentStatus } from '../../../enums';
import { Card, Icon, Text, Touchable, useMediaQuery } from '../../../ui';

/**
 * Shared with the swiper, which works out the height of its pager from it.
 */
export const LESSON_CARD_HEIGHT = 130;

/**
 * Built once, so that each render passes the same array.
 */
const COLORS = [Palette.PrimaryLight(0.15), Palette.PrimaryLight(0.15)];

/**
 * An undefined entry means that no mark is drawn. Paid and unpaid share one icon and differ in
 * colour, so the label tells them apart for a screen reader.
 */
const payments = {
  [LessonPaymentStatus.None]: undefined,
  [LessonPaymentStatus.Free]: undefined,
  [LessonPaymentStatus.ToBePaid]: { color: Palette.Danger(), label: 'Не оплачено' },
  [LessonPaymentStatus.Paid]: { color: Palette.Success(), label: 'Оплачено' },
};

type LessonCardProps = { lesson: Lesson; onPress: (lesson: Lesson) => void };

/** One lesson among the others of its pupil. */
export const LessonCard = ({ lesson, onPress }: LessonCardProps) => {
  // The width stays 12 below the swiper's slot, 248 of 260 or 218 of 230, which leaves the gap
  // between neighbours.
  const { desktop } = useMediaQuery(mediaQueries);
  const { shortDayOfWeek, dateWithMount, year, timeFrom, timeTo } = getLessonTime(lesson);
  const payment = payments[lesson.paymentStatus];
  return (
    <Touchable onPress={() => onPress(lesson)}>
      <Card colors={COLORS} style={[styles.card, { width: desktop ? 248 : 218 }]}>
        <View style={styles.top}>
          <View>
            <Text fontStyle="medium">{`${shortDayOfWeek.toUpperCase()} ${dateWithMount} ${year}`}</Text>
            <Text fontStyle="medium">{`${timeFrom}-${timeTo}`}</Text>
          </View>
          {payment && (
            <View role="img" aria-label={payment.label}>
              <Icon path={mdiCurrencyRub} size={20} color={payment.color} />
            </View>
          )}
        </View>
        <View>
          <Text numberOfLines={1} appearance="secondary" fontSize={12} lineHeight={16}>
            Домашнее задание:
          </Text>
          <Text numberOfLines={1} appearance="secondary" fontSize={12} lineHeight={16}>
            {lesson.hometask || 'не задано'}
          </Text>
        </View>
      </Card>
    </Touchable>
  );
};

const styles = StyleSheet.create({
  card: { height: LESSON_CARD_HEIGHT, justifyContent: 'space-between', padding: 15 },
  top: { flexDirection: 'row', justifyContent: 'space-between' },
});
