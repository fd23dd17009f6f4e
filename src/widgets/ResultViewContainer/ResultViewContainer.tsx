import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { mediaQueries } from '../../app/theme';
import { type StyleSets, useMediaQuery } from '../../ui';

type ResultViewContainerProps = { children?: ReactNode; style?: StyleProp<ViewStyle> };

/** Where a `ResultView` stands when it is all that a screen shows. */
export const ResultViewContainer = ({ children, style }: ResultViewContainerProps) => (
  <View style={[useMediaQuery(mediaQueries).select(places), style]}>{children}</View>
);

const places: StyleSets<ViewStyle> = { common: { flex: 1 }, desktop: { maxHeight: '55%', marginTop: '20%' } };
