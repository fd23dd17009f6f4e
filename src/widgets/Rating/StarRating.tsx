import { Palette } from '../../app/theme';
import { Box, type BoxProps, Text } from '../../ui';
import { Stars, type StarsProps } from './Stars';

type StarRatingProps = Omit<StarsProps, 'starSize'> & { iconSize?: number; containerBoxProps?: BoxProps };

/** A rating as stars, with its number beside them. */
export const StarRating = ({
  iconSize = 17,
  backColor = Palette.Primary(0.3),
  containerBoxProps,
  ...stars
}: StarRatingProps) => (
  <Box flexDirection="row" alignItems="center" justifyContent="center" {...containerBoxProps}>
    <Stars {...stars} starSize={iconSize} backColor={backColor} />
    <Text style={{ marginLeft: 10 }}>{stars.rating.toFixed(1)}</Text>
  </Box>
);
