import { StyleSheet, View } from 'react-native';
import type { TeacherRatingData } from '../../../../api';
import { Screens, useNavigation } from '../../../../app/navigation';
import { mediaQueries, Palette } from '../../../../app/theme';
import { Progress, Text, useMediaQuery } from '../../../../ui';
import { getRatingColorAndDescription, toFixed } from './verdict';

const Gauge = ({ rating }: { rating: TeacherRatingData }) => {
  const { ratingColor } = getRatingColorAndDescription(rating);
  const { totalRating, topValue } = rating;
  return (
    <View>
      <Progress
        aria-label="Рейтинг"
        percentage={Math.min((totalRating / topValue) * 100, 100)}
        radius={110}
        strokeWidth={28}
        duration={600}
        color={ratingColor}
        scaleColor={Palette.White()}
        showPercentage={false}
      />
      <View style={[StyleSheet.absoluteFill, styles.centre]}>
        <Text fontSize={31} fontStyle="extra-bold" color={ratingColor}>
          {toFixed(totalRating)}
        </Text>
      </View>
    </View>
  );
};

/** How good the teacher's rating is. */
export const RatingShort = ({ rating }: { rating: TeacherRatingData }) => {
  const { navigate } = useNavigation();
  const { desktop } = useMediaQuery(mediaQueries);
  const { ratingDescription } = getRatingColorAndDescription(rating);
  const textAlign = desktop ? 'left' : 'center';
  return (
    <View style={desktop ? styles.row : styles.column}>
      <Gauge rating={rating} />
      <View style={desktop && styles.beside}>
        <Text role="heading" fontSize={25} fontStyle="medium" textAlign={textAlign}>
          {`У вас ${ratingDescription} рейтинг`}
        </Text>
        <Text appearance="secondary" lineHeight={25} textAlign={textAlign} style={styles.hint}>
          {'О том, как рассчитывается и на что влияет рейтинг, можно почитать в нашей '}
          <Text onPress={() => navigate(Screens.Teacher, { screen: Screens.KnowledgeBase })} style={styles.link}>
            базе знаний
          </Text>
        </Text>
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  centre: { alignItems: 'center', justifyContent: 'center' },
  row: { flexDirection: 'row', alignItems: 'center', gap: 30 },
  column: { alignItems: 'center', gap: 20 },
  beside: { flex: 1 },
  hint: { marginTop: 10 },
  link: { textDecorationLine: 'underline' },
});
