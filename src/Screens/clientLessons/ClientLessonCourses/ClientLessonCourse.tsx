/*
 * Draws a card for one teacher of the client, with the subject, a link that dials the phone and,
 * where allowed, a button for the review. Pressing the card anywhere else opens the course. The
 * pressable background and the visible content are siblings laid one over the other, and pointer
 * settings decide which of them takes a press. Both handlers receive the whole course.
 */
import { mdiMessageStarOutline, mdiPhone } from '@mdi/js';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ClientLessonCourseData } from '../../../api';
import { mediaQueries, Palette } from '../../../app/theme';
import { linkTo } from '../../../platform/openUrl';
import { Card, Icon, LightButtonWithIcon, Text, Touchable, useMediaQuery } from '../../../ui';
import { Avatar } from '../../../widgets';
import { CardAppearanceAnimation } from '../../../widgets/CardAppearanceAnimation';

type ClientLessonCourseProps = {
  clientLessonCourse: ClientLessonCourseData;
  /**
   * The memo below compares the course alone, so a new handler does not redraw the card and the
   * earlier one stays in use. Handlers should therefore rely on the course they are passed, not on
   * values captured while rendering the list.
   */
  onPress: (course: ClientLessonCourseData) => void;
  onPressReview: (course: ClientLessonCourseData) => void;
};

const Course = ({ clientLessonCourse, onPress, onPressReview }: ClientLessonCourseProps) => {
  const { desktop } = useMediaQuery(mediaQueries);
  const { teacherFullName, teacherPhone, teacherPhotoPath, subject, lessonDescription } = clientLessonCourse;
  const { orderId, review, reviewPermission } = clientLessonCourse;
  // Empty when there is no lesson description, even though the subject has a name. The filter in
  // the label then drops it, so a screen reader gets "Анна" and not "Анна, ", and the second line
  // is left out.
  const subjectName = lessonDescription ? subject.name : '';
  // The content lies over the pressable background. With box-none its empty space lets a press
  // through, while the review button and the phone still take theirs. The teacher block takes no
  // presses at all and is hidden from screen readers, because the label of the background already
  // says the same. The review button needs both an order id and the permission; an existing review
  // changes only its text.
  return (
    <CardAppearanceAnimation style={styles.item}>
      {/* Beneath the rest, not around it: one thing to press holds no other. */}
      <Touchable
        aria-label={[teacherFullName, subjectName].filter(Boolean).join(', ')}
        onPress={() => onPress(clientLessonCourse)}
        style={StyleSheet.absoluteFill}
      >
        <Card style={styles.background} />
      </Touchable>
      <View pointerEvents="box-none" style={[styles.content, desktop && styles.wide]}>
        <View aria-hidden pointerEvents="none" style={[styles.teacher, desktop && styles.rest]}>
          <Avatar imageSrc={teacherPhotoPath} size={40} />
          <View style={styles.rest}>
            <Text fontStyle="medium" numberOfLines={1}>
              {teacherFullName}
            </Text>
            {!!subjectName && (
              <Text appearance="secondary" fontSize={15} numberOfLines={1}>
                {subjectName}
              </Text>
            )}
          </View>
        </View>
        <View pointerEvents="box-none" style={styles.buttons}>
          {!!orderId && !!reviewPermission.permission && (
            <LightButtonWithIcon
              text={review ? 'Мой отзыв' : 'Оставить отзыв'}
              icon={mdiMessageStarOutline}
              onPress={() => onPressReview(clientLessonCourse)}
              wrapperStyle={desktop && styles.review}
            />
          )}
          <Touchable {...linkTo(`tel:${teacherPhone}`)} style={styles.phone}>
            <Icon path={mdiPhone} color={Palette.Primary()} />
            <Text>{teacherPhone}</Text>
          </Touchable>
        </View>
      </View>
    </CardAppearanceAnimation>
  );
};

/** A teacher of the client; drawn again only when the course has been replaced. */
export const ClientLessonCourse = memo(
  Course,
  (before, after) => before.clientLessonCourse === after.clientLessonCourse,
);

/**
 * The background fills the card by flex, so it grows with the content above it. The automatic left
 * margin pushes the phone to the right edge, with or without a review button beside it.
 */
const styles = StyleSheet.create({
  item: { marginBottom: 15 },
  background: { flex: 1 },
  content: { gap: 5, padding: 20, paddingBottom: 10 },
  wide: { alignItems: 'center', flexDirection: 'row', gap: 20, paddingVertical: 15 },
  teacher: { alignItems: 'center', flexDirection: 'row', gap: 15 },
  rest: { flex: 1, gap: 5 },
  buttons: { alignItems: 'center', columnGap: 15, flexDirection: 'row', flexWrap: 'wrap' },
  review: { width: 180 },
  phone: { alignItems: 'center', flexDirection: 'row', gap: 10, marginLeft: 'auto', minHeight: 48 },
});
