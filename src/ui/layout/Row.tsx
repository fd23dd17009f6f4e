/*
 * Lays out its children in a wrapping line, or in a column in the narrowest range of windows.
 */
import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { mediaQueries } from '../../app/theme';
import { type StyleSets, useMediaQuery } from '../responsive';

type RowProps = { children?: ReactNode; style?: StyleProp<ViewStyle> };

/**
 * The side margins of -15 cancel the padding of 15 in `Cell`, so the content of the outer cells
 * lines up with what stands above and below the row. Change both together.
 */
const rows: StyleSets<ViewStyle> = {
  common: {
    flex: 1,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignContent: 'flex-start',
    marginHorizontal: -15,
    marginBottom: 15,
  },
  sm: { flexDirection: 'column', flexWrap: 'nowrap' },
};

/** Holds cells beside each other, on phones one under another. */
export const Row = ({ children, style }: RowProps) => {
  const { select } = useMediaQuery(mediaQueries);
  return <View style={[select(rows), style]}>{children}</View>;
};
