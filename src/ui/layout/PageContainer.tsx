/*
 * Sets the width of the page by the range the window falls in, and sees each touch before the
 * content does.
 */
import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { mediaQueries } from '../../app/theme';
import { type StyleSets, useMediaQuery } from '../responsive';
import { isSecondPress } from '../secondPress';
import { reportPress } from './usePressOutside';

type PageContainerProps = { children?: ReactNode; style?: StyleProp<ViewStyle> };

/**
 * A column is as wide as the narrowest window of its range, so it fits throughout that range.
 */
const frames: StyleSets<ViewStyle> = {
  sm: { flex: 1 },
  md: { width: mediaQueries.md.minWidth },
  lg: { width: mediaQueries.lg.minWidth },
  xlg: { width: mediaQueries.xlg.minWidth },
  xxlg: { width: mediaQueries.xxlg.minWidth },
};

/** Frames the whole app: all of a narrow window, a centred column in a wide one. */
export const PageContainer = ({ children, style }: PageContainerProps) => {
  const { select } = useMediaQuery(mediaQueries);
  // The capture phase asks this outer view before its children. A second press makes it the
  // responder, so the children don't get the touch, and `reportPress` isn't called for it.
  return (
    <View
      onStartShouldSetResponderCapture={(press) => isSecondPress(press) || reportPress(press)}
      style={{ flex: 1, flexDirection: 'row', justifyContent: 'center' }}
    >
      <View style={[select(frames), style]}>{children}</View>
    </View>
  );
};
