import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { Palette } from '../../app/theme';
import { LessonPlace } from '../../enums';
import { Text } from '../../ui';

const PLACES = [
  { bit: LessonPlace.AT_PUPIL, word: 'у ученика' },
  { bit: LessonPlace.AT_TEACHER, word: 'у репетитора' },
  { bit: LessonPlace.REMOTE, word: 'онлайн' },
];

type LessonPlaceInfoProps = {
  lessonPlace?: LessonPlace;
  textStyle?: StyleProp<TextStyle>;
  style?: StyleProp<ViewStyle>;
};

export const LessonPlaceInfo = ({ lessonPlace = 0, textStyle, style }: LessonPlaceInfoProps) => {
  const places = PLACES.filter(({ bit }) => lessonPlace & bit);
  if (!places.length) return null;
  return (
    <View style={[styles.frame, style]}>
      <View style={styles.places}>
        {places.map(({ word }) => (
          <View key={word} style={styles.place}>
            <View style={styles.divider} />
            <Text appearance="secondary" fontSize={14} style={textStyle}>
              {word}
            </Text>
          </View>
        ))}
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  // Each place has a divider before it. Those at the beginning of a line lie outside of the frame, which cuts them off.
  frame: { overflow: 'hidden' },
  places: { flexDirection: 'row', flexWrap: 'wrap', marginLeft: -21 },
  place: { alignItems: 'center', flexDirection: 'row' },
  divider: { backgroundColor: Palette.Gray210(0.5), height: 14, marginHorizontal: 10, width: 1 },
});
