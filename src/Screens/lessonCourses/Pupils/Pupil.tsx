/*
 * Draws a pupil's card, with a press that opens the profile and a separate button that calls him.
 * The raw course is first mapped to display texts for the current day, and the names, the date
 * block and the phone link all use that result. The card is memoized on the course object alone,
 * so a changed course must arrive as a new object; one changed in place would not be drawn again.
 */
import { mdiPhone } from '@mdi/js';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { LessonCourse } from '../../../api';
import { Animations, Palette } from '../../../app/theme';
import { useClock } from '../../../app/useClock';
import { readDay, toDayText } from '../../../app/utils';
import { linkTo } from '../../../platform/openUrl';
import { AnimatedView, Card, Icon, Text, Touchable, usePhoneRules } from '../../../ui';
import { CardAppearanceAnimation } from '../../../widgets/CardAppearanceAnimation';
import { getMappedLessonCourse } from './getMappedLessonCourse';
import { LessonDateInfo } from './LessonDateInfo';

/** The spots of a list come one after the other, but nobody waits for those of a long one. */
const getSpotDelay = (pupilIndex: number) => 100 + 100 * Math.min(pupilIndex, 10);

/**
 * The first spot starts after 100 ms, the fourth after 400, and from the eleventh on all start
 * after 1100.
 */
const ColorSpot = ({ color, pupilIndex }: { color: string; pupilIndex: number }) => (
  <AnimatedView
    style={[
      styles.spot,
      { backgroundColor: color },
      {
        animationName: Animations.zoomAndFadeIn,
        animationDuration: 400,
        animationDelay: getSpotDelay(pupilIndex),
      },
    ]}
  />
);

type PupilProps = {
  /**
   * Left out of the memo comparison, so it can be out of date after a search. It does no harm, as
   * it sets nothing but the delay of the spot.
   */
  pupilIndex: number;
  lessonCourse: LessonCourse;
  /**
   * Also not compared: a card may keep the function of an earlier render. It therefore gets the id
   * as an argument and should not rely on values that change between renders.
   */
  onPress: (id: number) => void;
};

const PupilCard = ({ pupilIndex, lessonCourse, onPress }: PupilProps) => {
  // Called for its effect alone, before the mapping formats the phone.
  usePhoneRules();
  // The clock is reduced to the day, so the mapping gets a day and not the exact moment.
  const course = getMappedLessonCourse(lessonCourse, readDay(useClock(toDayText)));
  // The phone is written with spaces for reading; the link below strips them.
  const { id, orderId, studentName, studentPhone, subject, color } = course;
  return (
    <CardAppearanceAnimation style={styles.item}>
      <Touchable onPress={() => onPress(id)}>
        <Card>
          <View style={styles.top}>
            <ColorSpot color={color.lighterColorHex} pupilIndex={pupilIndex} />
            <View style={styles.names}>
              <Text numberOfLines={1} fontStyle="medium" fontSize={17}>
                {studentName}
              </Text>
              <Text numberOfLines={1}>{subject.name}</Text>
              <Text numberOfLines={1} appearance="secondary">
                {studentPhone}
              </Text>
            </View>
          </View>
          <View style={styles.bottom}>
            <LessonDateInfo lessonCourse={course} />
            {!!orderId && (
              <View style={styles.order}>
                <Text appearance="secondary" fontSize={13}>
                  заявка
                </Text>
                <Text fontSize={14}>{`№ ${orderId}`}</Text>
              </View>
            )}
          </View>
        </Card>
      </Touchable>
      {/* Beside the card, not in it: one thing to press holds no other. */}
      <Touchable
        {...linkTo(`tel:${studentPhone.replaceAll(' ', '')}`)}
        aria-label={`Позвонить: ${studentName}`}
        style={styles.call}
      >
        <Icon path={mdiPhone} color={Palette.Primary()} />
      </Touchable>
    </CardAppearanceAnimation>
  );
};

/** A card of the list; drawn again only when its course has been replaced, or on another day. */
export const Pupil = memo(PupilCard, (before, after) => before.lessonCourse === after.lessonCourse);

/**
 * The size of the call button and also the padding that keeps the names from running beneath it.
 * Half of it, 24, as the radius makes a circle.
 */
const CALL = 48;

const styles = StyleSheet.create({
  item: { marginBottom: 15 },
  top: { flexDirection: 'row', gap: 15, paddingRight: CALL },
  spot: { borderColor: Palette.Black(0.1), borderRadius: 10, borderWidth: 3, height: 20, marginTop: 1, width: 20 },
  names: { flex: 1, gap: 5 },
  bottom: {
    borderTopColor: Palette.Black(0.08),
    borderTopWidth: 1,
    flexDirection: 'row',
    marginTop: 15,
    paddingTop: 15,
  },
  order: { gap: 3, width: '35%' },
  call: {
    alignItems: 'center',
    backgroundColor: Palette.White(0.7),
    borderRadius: CALL / 2,
    height: CALL,
    justifyContent: 'center',
    position: 'absolute',
    right: 20,
    top: 20,
    width: CALL,
  },
});
