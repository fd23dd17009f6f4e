/*
 * Draws one price tile: a title and the price for a lesson, such as "1500 ₽ за 60 мин". The same
 * media query decides the font size and which of the style sets below applies.
 */
import { View, type ViewStyle } from 'react-native';
import { mediaQueries, Palette } from '../../app/theme';
import { type StyleSets, Text, useMediaQuery } from '../../ui';

type PriceRowProps = { title: string; price: number; lessonDuration: number };

/** What a lesson costs at one place. */
export const PriceRow = ({ title, price, lessonDuration }: PriceRowProps) => {
  const { desktop, select } = useMediaQuery(mediaQueries);
  const fontSize = desktop ? 19 : 17;
  return (
    <View style={select(tiles)}>
      <Text>{title}</Text>
      <Text fontSize={fontSize} color={Palette.Primary()}>
        <Text fontSize={fontSize} fontStyle="bold" color={Palette.Primary()}>
          {price}
        </Text>
        {` ₽ за ${lessonDuration} мин`}
      </Text>
    </View>
  );
};

/**
 * React Native shrinks nothing by default. Three tiles of a third each plus the gaps are wider
 * than the row, so without flexShrink the last would stick out.
 */
const tiles: StyleSets<ViewStyle> = {
  common: { padding: 15, borderRadius: 10, backgroundColor: Palette.PrimaryLight(0.15) },
  // Of up to three beside each other. Three of them shrink by the gaps.
  desktop: { width: `${100 / 3}%`, flexShrink: 1, gap: 5 },
  mobile: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: 10,
  },
};
