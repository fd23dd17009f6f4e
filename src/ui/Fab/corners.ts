import type { ViewStyle } from 'react-native';

const indent = 25;

/** For what scrolls under a floating button: the keyboard's focus never stops beneath it. Browsers only. */
export const scrollsUnderFab = { scrollPaddingBottom: indent + 60 } as ViewStyle;

/** Places of a floating button in the area that holds it, normally the screen. */
export const corners = {
  bottomRight: { right: indent, bottom: indent },
  bottomLeft: { left: indent, bottom: indent },
  topLeft: { top: indent, left: indent },
  topRight: { top: indent, right: indent },
} satisfies Record<string, ViewStyle>;

export type Corner = keyof typeof corners;
