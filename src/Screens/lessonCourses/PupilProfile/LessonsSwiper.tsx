/*
 * Shows the lessons of a course as a row of cards to swipe or to turn with two arrows. The short
 * list gives the order and the number of slots, and a map of full lessons fills them by id. Each
 * change of index is reported to the controls, and a slot whose lesson is not in the map shows a
 * spinner.
 */
import { mdiChevronLeft, mdiChevronRight } from '@mdi/js';
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Lesson } from '../../../api';
import { useSelector } from '../../../app/store';
import { mediaQueries, Palette } from '../../../app/theme';
import { selectLessonsSwiper } from '../../../features/lessonCourses/pupilProfile';
import { EmptyView, Gradient, Icon, Spinner, Swiper, type SwiperHandle, Touchable, useMediaQuery } from '../../../ui';
import { LoadFailure } from '../../../widgets/LoadFailure';
import { LESSON_CARD_HEIGHT, LessonCard } from './LessonCard';

/** Around a focused card; the pager would cut it off. */
const RING = 4;

/**
 * The same white at both ends, opaque to transparent, so the cards dissolve into the page.
 */
const FADE = [Palette.White(), Palette.White(0)];

type Side = 'left' | 'right';

/**
 * The angles differ by 180 degrees, which mirrors one pair of colours for the two edges.
 */
const Fade = ({ side }: { side: Side }) => (
  <Gradient useAngle angle={side === 'left' ? 90 : 270} colors={FADE} style={[styles.fade, { [side]: 0 }]} />
);

type TurnProps = { side: Side; label: string; onPress: () => void };

const Turn = ({ side, label, onPress }: TurnProps) => {
  const { desktop } = useMediaQuery(mediaQueries);
  // With the hit slop of 9 on either side, the small button still answers over 30 + 18 = 48.
  const size = desktop ? 40 : 30;
  // Both sizes are centred in the pager's height of 138: 49 + 20 = 69 on the desktop, 54 + 15 = 69
  // elsewhere.
  const place = desktop ? { top: 45 + RING, [side]: 0 } : { top: 50 + RING, [side]: 15 };
  return (
    <Touchable
      aria-label={label}
      hitSlop={9}
      onPress={onPress}
      style={[styles.turn, { borderRadius: size / 2, height: size, width: size }, place]}
    >
      <Icon path={side === 'left' ? mdiChevronLeft : mdiChevronRight} color={Palette.White()} />
    </Touchable>
  );
};

/** The lessons side by side, beginning with the next one. */
export const LessonsSwiper = ({ onLessonPress }: { onLessonPress: (lesson: Lesson) => void }) => {
  // The arrows lie outside the swiper and turn it through this handle, which is null until it has
  // mounted.
  const pager = useRef<SwiperHandle>(null);
  const { desktop } = useMediaQuery(mediaQueries);
  const { lessonCourseId, tinyLessons, displayedLessons, initialLessonIndex, loadingError, controls } =
    useSelector(selectLessonsSwiper);

  // Checked before the empty list, or a failed load would be announced as having no lessons.
  if (loadingError) {
    // Without a course id there is nothing to load, and the press does nothing.
    const retry = () => lessonCourseId && controls.retry(lessonCourseId);
    return <LoadFailure message="Ошибка при загрузке занятий" onRetry={retry} />;
  }
  if (!tinyLessons.length) return <EmptyView text="Занятия не запланированы" style={styles.pager} />;

  // Also part of the key, so crossing the desktop width builds the swiper anew with the right
  // slots.
  const itemWidth = desktop ? 260 : 230;
  return (
    <View style={styles.pager}>
      <Swiper
        // Other lessons begin anew at the next one.
        key={`${itemWidth} ${initialLessonIndex} ${tinyLessons.length}`}
        ref={pager}
        aria-label="Занятия"
        items={tinyLessons}
        keyExtractor={({ id }) => String(id)}
        itemWidth={itemWidth}
        initialIndex={initialLessonIndex}
        onIndexChange={controls.handleLessonIndexChange}
        renderItem={({ id }) => {
          const lesson = displayedLessons.get(id);
          return (
            <View style={styles.item}>
              {lesson ? <LessonCard lesson={lesson} onPress={onLessonPress} /> : <Spinner />}
            </View>
          );
        }}
      />
      {desktop && (
        <View style={[StyleSheet.absoluteFill, styles.fades]}>
          <Fade side="left" />
          <Fade side="right" />
        </View>
      )}
      <Turn side="left" label="Предыдущее занятие" onPress={() => pager.current?.swipeToPrev()} />
      <Turn side="right" label="Следующее занятие" onPress={() => pager.current?.swipeToNext()} />
    </View>
  );
};

/**
 * The negative margin takes back the room for the ring: 138 - 8 leaves 130 in the layout. The
 * fades let presses and swipes through to the cards beneath.
 */
const styles = StyleSheet.create({
  pager: { height: LESSON_CARD_HEIGHT + 2 * RING, marginVertical: -RING },
  item: { alignItems: 'center', flex: 1, justifyContent: 'center' },
  fades: { pointerEvents: 'none' },
  fade: { bottom: 0, position: 'absolute', top: 0, width: 100 },
  turn: { alignItems: 'center', backgroundColor: Palette.Primary(), justifyContent: 'center', position: 'absolute' },
});
