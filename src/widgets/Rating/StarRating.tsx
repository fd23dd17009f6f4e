import { mdiStar } from '@mdi/js';
import { StyleSheet, View } from 'react-native';
import { Palette } from '../../app/theme';
import { Box, type BoxProps, Icon, Text } from '../../ui';

type StarRatingProps = {
  rating: number;
  iconSize?: number;
  /** The number of stars. */
  scale?: number;
  frontColor?: string;
  backColor?: string;
  containerBoxProps?: BoxProps;
};

/** A rating as stars filled in proportion, with its number beside them. */
export const StarRating = ({
  rating,
  iconSize = 17,
  scale = 5,
  frontColor = Palette.Primary(),
  backColor = Palette.Primary(0.3),
  containerBoxProps,
}: StarRatingProps) => {
  const stars = (color: string) =>
    // biome-ignore lint/suspicious/noArrayIndexKey: a star is its place in the row
    Array.from({ length: scale }, (_, index) => <Icon key={index} path={mdiStar} size={iconSize} color={color} />);
  return (
    <Box flexDirection="row" alignItems="center" justifyContent="center" {...containerBoxProps}>
      <View style={styles.row}>
        {stars(backColor)}
        <View style={[styles.row, styles.front, { width: `${(100 * rating) / scale}%` }]}>{stars(frontColor)}</View>
      </View>
      <Text style={styles.number}>{rating.toFixed(1)}</Text>
    </Box>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  front: { position: 'absolute', top: 0, bottom: 0, left: 0, overflow: 'hidden' },
  number: { marginLeft: 10 },
});
