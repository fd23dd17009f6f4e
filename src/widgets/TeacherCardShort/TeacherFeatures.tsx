/*
 * Draws a row of badges: the rating at all times, the number of reviews if there are some, and the
 * passport check if it was passed.
 */
import { mdiChatOutline, mdiCheckDecagramOutline, mdiStarOutline } from '@mdi/js';
import { StyleSheet, View } from 'react-native';
import type { TeacherShort } from '../../api';
import { mediaQueries } from '../../app/theme';
import { useMediaQuery } from '../../ui';
import { TeacherFeature } from './TeacherFeature';
import { getReviewCountText } from './texts';

/**
 * Asks for three fields only, so another kind of teacher object will do if it has them.
 */
type TeacherFeaturesProps = {
  teacher: Pick<TeacherShort, 'starRating' | 'reviewCount' | 'isVerified'>;
  /** In wide windows too. */
  centred?: boolean;
};

/** What speaks for the teacher. */
export const TeacherFeatures = ({ teacher, centred = false }: TeacherFeaturesProps) => {
  const { desktop } = useMediaQuery(mediaQueries);
  // The rating keeps one decimal even when it is zero: 4.96 becomes "5.0". The review count is
  // compared with 0 because a bare 0 would be drawn as text outside a Text.
  return (
    <View style={[styles.row, (centred || !desktop) && styles.centred]}>
      <TeacherFeature icon={mdiStarOutline} text={(Math.round(teacher.starRating * 10) / 10).toFixed(1)} />
      {teacher.reviewCount > 0 && (
        <TeacherFeature icon={mdiChatOutline} text={getReviewCountText(teacher.reviewCount)} />
      )}
      {teacher.isVerified && <TeacherFeature icon={mdiCheckDecagramOutline} text="Паспорт проверен" />}
    </View>
  );
};

/**
 * The negative margin cancels the outer halves, so the first badge lines up with the text above
 * it.
 */
const styles = StyleSheet.create({
  // Each badge has half of the gap around itself.
  row: { flexDirection: 'row', flexWrap: 'wrap', marginHorizontal: -2.5 },
  centred: { justifyContent: 'center' },
});
