/*
 * Lays out a teacher's card from top to bottom: avatar, basic facts and buttons, then one subject,
 * the latest review, an education and the button to the whole profile. It keeps no state and takes
 * everything from the teacher object and the props. Blocks without data are left out, and the
 * card's gap spaces those that remain.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { TeacherShort } from '../../api';
import { mediaQueries, Palette } from '../../app/theme';
import { Text, useMediaQuery } from '../../ui';
import { Avatar } from '../Avatar';
import { StarRating } from '../Rating';
import { ShowFullCardButton } from './ShowFullCardButton';
import { TeacherCardShortBaseInfo } from './TeacherCardShortBaseInfo';
import { TeacherCardSubject } from './TeacherCardSubject';

type TeacherCardShortProps = {
  teacher: TeacherShort;
  /** Of the order. Without one the teacher's first subject is shown. */
  subjectId?: number | null;
  subjectDivisionIds?: readonly number[];
  subjectAdditionIds?: readonly number[];
  /** What the catalogue offers to do with the teacher. */
  actionsButtons?: ReactNode;
  /** Before the teacher's id in the id by which his video is called. */
  videoIdPrefix: string;
  onPressShowFullCard: () => void;
};

/**
 * Needs an existing review: the card tests lastClientReview before spreading it into these props.
 */
const Review = ({ grade, review }: { grade: number; review: string }) => (
  <View style={styles.block}>
    <Text fontStyle="medium">Отзыв</Text>
    <StarRating rating={grade} containerBoxProps={{ justifyContent: 'flex-start' }} />
    <Text appearance="secondary" lineHeight={22}>
      {review}
    </Text>
  </View>
);

/**
 * Shows only the first education and lets the number tell of the others: three give "Образование
 * репетитора (3)", one gives no number, and an empty list draws nothing.
 */
const Educations = ({ educations }: Pick<TeacherShort, 'educations'>) => {
  const [first] = educations;
  if (!first) return null;
  const count = educations.length > 1 ? ` (${educations.length})` : '';
  return (
    <View style={styles.block}>
      <Text fontStyle="medium">{`Образование репетитора${count}`}</Text>
      <Text appearance="secondary" lineHeight={22}>
        {`${first.graduationYear} г. - ${first.institution?.name ?? ''}`}
      </Text>
      {first.institutionDivision && (
        <Text appearance="secondary" lineHeight={22}>
          {first.institutionDivision.name}
        </Text>
      )}
    </View>
  );
};

/** A teacher in a catalogue. */
export const TeacherCardShort = ({
  teacher,
  subjectId,
  subjectDivisionIds,
  subjectAdditionIds,
  actionsButtons,
  videoIdPrefix,
  onPressShowFullCard,
}: TeacherCardShortProps) => {
  const { desktop } = useMediaQuery(mediaQueries);
  const { teachingSubjects, lastClientReview } = teacher;
  // Null, undefined and 0 all fall back to the first subject. An id that the teacher doesn't teach
  // finds nothing and doesn't fall back, so the subject block is left out, as it is for an empty
  // list.
  const teachingSubject = subjectId
    ? teachingSubjects.find(({ subject }) => subject.id === subjectId)
    : teachingSubjects[0];
  // An empty or null video link becomes undefined for Avatar. The video id is the prefix followed
  // by the teacher's id, so "a-" and 12 give "a-12". TeacherCatalogue builds the same string when
  // it emits PLAY, so both must change together.
  return (
    <View style={styles.card}>
      <View style={desktop ? styles.row : styles.column}>
        <Avatar
          size={desktop ? 170 : 190}
          imageSrc={teacher.photoPathSquareLarge}
          videoSrc={teacher.presentationVimeoLink || undefined}
          avatarVideoId={`${videoIdPrefix}${teacher.id}`}
        />
        <View style={desktop ? styles.remainingWidth : styles.fullWidth}>
          <TeacherCardShortBaseInfo teacher={teacher} />
        </View>
        {actionsButtons && <View style={!desktop && styles.fullWidth}>{actionsButtons}</View>}
      </View>
      {teachingSubject && (
        <TeacherCardSubject
          short
          teachingSubject={teachingSubject}
          lessonDuration={teacher.lessonDuration}
          subjectDivisionIds={subjectDivisionIds}
          subjectAdditionIds={subjectAdditionIds}
        />
      )}
      {lastClientReview && <Review {...lastClientReview} />}
      <Educations educations={teacher.educations} />
      <View style={{ alignItems: desktop ? 'flex-end' : 'center' }}>
        <ShowFullCardButton onPress={onPressShowFullCard} />
      </View>
    </View>
  );
};

/**
 * In a row, flex: 1 gives the facts the width left between avatar and buttons. In a column it
 * would act on the height, and centred children are only as wide as their content, so fullWidth is
 * used there.
 */
const styles = StyleSheet.create({
  card: { gap: 20, paddingVertical: 25, borderBottomWidth: 1, borderBottomColor: Palette.Gray240() },
  row: { flexDirection: 'row', alignItems: 'center', gap: 25 },
  column: { alignItems: 'center', gap: 20 },
  remainingWidth: { flex: 1 },
  fullWidth: { width: '100%' },
  block: { gap: 5 },
});
