import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ClientLesson } from '../../../api';
import { mediaQueries, Palette, uiProperties } from '../../../app/theme';
import { useClock } from '../../../app/useClock';
import { calcSumOfDateAndTime, getLessonTime } from '../../../app/utils';
import { LessonPaymentStatus } from '../../../enums';
import { Card, Text, Touchable, useMediaQuery } from '../../../ui';
import { LessonHomeTask } from './LessonHomeTask';

const MARGIN = 15;

/** Of a card with the margin below it. The list places the cards by it. */
export const itemHeights = { mobile: 153, desktop: 168 };

/** Here the month leaves the day of the week no room. */
const smallWindows = { small: { maxWidth: 345 } };

const coming = [Palette.Gray240(0.9), Palette.Gray240(0.3)];
const past = [Palette.Gray240(0.2), Palette.Gray240(0.05)];

type Pay = (lesson: ClientLesson) => void;
type PaymentProps = { lesson: ClientLesson; onPress?: Pay };

const Payment = ({ lesson, onPress }: PaymentProps) => {
  const { desktop } = useMediaQuery(mediaQueries);
  const { paymentStatus, price } = lesson;
  const isPaid = paymentStatus === LessonPaymentStatus.Paid;
  if (!isPaid && paymentStatus !== LessonPaymentStatus.ToBePaid) return null;

  const color = isPaid ? Palette.Success() : Palette.White();
  const backgroundColor = isPaid ? Palette.White() : Palette.Primary();
  const style = [styles.payment, desktop ? styles.sideBySide : styles.narrow, { backgroundColor }];
  const content = (
    <>
      <Text color={color} fontSize={desktop ? 15 : 13} lineHeight={17}>
        {isPaid ? 'оплачено' : 'оплатить'}
      </Text>
      <Text color={color} fontSize={desktop ? 16 : 14} lineHeight={17} fontStyle="medium">
        {`${price} ₽`}
      </Text>
    </>
  );
  if (isPaid) return <View style={style}>{content}</View>;
  return (
    <Touchable onPress={() => onPress?.(lesson)} style={style}>
      {content}
    </Touchable>
  );
};

type ClientLessonListItemProps = { lesson: ClientLesson; onPressPaymentButton?: Pay };

const Item = ({ lesson, onPressPaymentButton }: ClientLessonListItemProps) => {
  const { desktop, select } = useMediaQuery(mediaQueries);
  const { small } = useMediaQuery(smallWindows);
  const { dayOfMonth, month, year, shortDayOfWeek, hours } = getLessonTime(lesson);
  const hasBegun = useClock((now) => now.isAfter(calcSumOfDateAndTime(lesson.date, lesson.timeFrom), 'minute'));
  const hasHomework = !!lesson.hometask || lesson.attachments.length > 0;
  return (
    <Card colors={hasBegun ? past : coming} style={[styles.card, { height: select(itemHeights) - MARGIN }]}>
      <View style={styles.top}>
        <View style={styles.day}>
          <Text color={Palette.White()} fontStyle="bold" fontSize={desktop ? 22 : 20}>
            {dayOfMonth}
          </Text>
        </View>
        <View style={styles.texts}>
          <Text color={Palette.Primary()} fontSize={small ? 12 : 14} numberOfLines={1}>
            {`${month} ${year} г., ${shortDayOfWeek.toUpperCase()}`}
          </Text>
          <Text fontStyle="medium" fontSize={desktop ? 19 : 17} numberOfLines={1}>
            {hours}
          </Text>
        </View>
        <Payment lesson={lesson} onPress={onPressPaymentButton} />
      </View>
      <View style={[styles.bottom, { paddingTop: desktop ? 20 : 14 }]}>
        <View style={styles.texts}>
          <Text numberOfLines={1}>{lesson.subjectName}</Text>
          <Text appearance="secondary" fontSize={15} numberOfLines={1}>
            {`с ${lesson.teacherFullName}`}
          </Text>
        </View>
        {hasHomework && <LessonHomeTask lesson={lesson} />}
      </View>
    </Card>
  );
};

/** Drawn again only when its lesson has been replaced. */
export const ClientLessonListItem = memo(Item);

const styles = StyleSheet.create({
  card: { justifyContent: 'space-between', marginBottom: MARGIN, padding: 15 },
  top: { alignItems: 'center', flexDirection: 'row', gap: 8 },
  day: {
    alignItems: 'center',
    backgroundColor: Palette.Primary(),
    borderRadius: uiProperties.roundness.formItem,
    height: 40,
    justifyContent: 'center',
    width: 40,
  },
  texts: { flex: 1 },
  payment: {
    alignItems: 'center',
    borderRadius: uiProperties.roundness.formItem,
    height: 40,
    justifyContent: 'center',
  },
  narrow: { width: 77 },
  sideBySide: { flexDirection: 'row', gap: 8, paddingHorizontal: 15 },
  bottom: {
    alignItems: 'center',
    borderTopColor: Palette.Gray210(0.6),
    borderTopWidth: 1,
    flexDirection: 'row',
    gap: 10,
  },
});
