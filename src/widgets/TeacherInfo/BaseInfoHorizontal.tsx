/*
 * Lays out the head of a profile: the avatar, then name, status, age, experience, features and
 * area. The desktop flag sets both the direction of the layout and the alignment of the text, so
 * the two change together: a row with text to the left, or a column with everything centred. It
 * keeps no state; all that it shows comes from the teacher handed in.
 */
import { StyleSheet, View } from 'react-native';
import type { TeacherShort } from '../../api';
import { mediaQueries } from '../../app/theme';
import { Text, useMediaQuery } from '../../ui';
import { Avatar } from '../Avatar';
import { getAgeText, getExperienceText, TeacherFeatures } from '../TeacherCardShort';

/**
 * The fields read below, together with those that TeacherFeatures gets, since it is handed the
 * same narrowed teacher. A field newly read here must join this list, or the code won't compile.
 */
type HeaderField =
  | 'id'
  | 'firstName'
  | 'patrName'
  | 'photoPathSquareLarge'
  | 'presentationVimeoLink'
  | 'statusName'
  | 'age'
  | 'experience'
  | 'starRating'
  | 'reviewCount'
  | 'isVerified'
  | 'area';

type BaseInfoHorizontalProps = {
  teacher: Pick<TeacherShort, HeaderField>;
  /** Before the teacher's id in the id by which his video is called. */
  videoIdPrefix?: string;
};

/** The teacher himself, above all that there is to tell of him. */
export const BaseInfoHorizontal = ({ teacher, videoIdPrefix = '' }: BaseInfoHorizontalProps) => {
  const { desktop } = useMediaQuery(mediaQueries);
  const textAlign = desktop ? 'left' : 'center';
  // Shared by the secondary lines through a spread. Without "as const" the values would widen to
  // plain string and no longer match props that take only certain words.
  const line = { appearance: 'secondary', fontSize: 15, lineHeight: 22, textAlign } as const;
  return (
    <View style={desktop ? styles.row : styles.column}>
      <View style={styles.avatar}>
        <Avatar
          size={200}
          imageSrc={teacher.photoPathSquareLarge}
          videoSrc={teacher.presentationVimeoLink || undefined}
          avatarVideoId={`${videoIdPrefix}${teacher.id}`}
        />
      </View>
      <View style={[styles.text, !desktop && styles.centred]}>
        <Text role="heading" fontSize={24} fontStyle="medium" textAlign={textAlign}>
          {`${teacher.firstName} ${teacher.patrName}`.trim()}
        </Text>
        <View style={styles.apart}>
          {!!teacher.statusName && <Text {...line}>{`${teacher.statusName}, `}</Text>}
          <Text {...line}>{`${getAgeText(teacher.age)}, ${getExperienceText(teacher.experience)}`}</Text>
        </View>
        <TeacherFeatures teacher={teacher} />
        <Text {...line} style={styles.apart}>
          {teacher.area?.name}
        </Text>
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 20 },
  column: { alignItems: 'center', gap: 15 },
  avatar: { padding: 10 },
  text: { flexShrink: 1 },
  centred: { alignItems: 'center' },
  apart: { marginVertical: 15 },
});
