import { Fragment } from 'react';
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
    <View style={[styles.row, style]}>
      {places.map(({ word }, index) => (
        <Fragment key={word}>
          {index > 0 && <View style={styles.divider} />}
          <Text appearance="secondary" fontSize={14} style={textStyle}>
            {word}
          </Text>
        </Fragment>
      ))}
    </View>
  );
};

const styles = StyleSheet.create({
  row: { alignItems: 'center', flexDirection: 'row' },
  divider: { backgroundColor: Palette.Gray210(0.5), height: 14, marginHorizontal: 10, width: 1 },
});
