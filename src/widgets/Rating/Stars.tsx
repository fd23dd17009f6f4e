import { mdiStar } from '@mdi/js';
import { StyleSheet, View } from 'react-native';
import { Palette } from '../../app/theme';
import { Icon } from '../../ui';

export type StarsProps = {
  rating: number;
  starSize?: number;
  /** The number of stars. */
  scale?: number;
  frontColor?: string;
  backColor?: string;
};

/** A rating as stars filled in proportion. */
export const Stars = ({
  rating,
  starSize = 15,
  scale = 5,
  frontColor = Palette.Primary(),
  backColor = Palette.Gray210(),
}: StarsProps) => {
  const stars = (color: string) =>
    // biome-ignore lint/suspicious/noArrayIndexKey: a star is its place in the row
    Array.from({ length: scale }, (_, index) => <Icon key={index} path={mdiStar} size={starSize} color={color} />);
  return (
    <View style={styles.row}>
      {stars(backColor)}
      <View style={[styles.row, styles.front, { width: `${(100 * rating) / scale}%` }]}>{stars(frontColor)}</View>
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  front: { position: 'absolute', top: 0, bottom: 0, left: 0, overflow: 'hidden' },
});
