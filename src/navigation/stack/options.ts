import type { StyleProp, ViewStyle } from 'react-native';

export type CabinetStackOptions = {
  title?: string;
  /** A role root or a sign-in route: no header, never placed in a column. */
  rootScreen?: boolean;
  /** A root screen that iPhones can leave, which have no Back button of their own. */
  canBeLeft?: boolean;
  /** Fills the window where other routes stand in a column. */
  fullWidth?: boolean;
  /** Opens as a dialog over the cabinet on desktop widths. */
  asModalOnDesktop?: boolean;
  modalProps?: { style?: StyleProp<ViewStyle>; contentContainerStyle?: StyleProp<ViewStyle>; scrollable?: boolean };
  /** The greatest width of the column. */
  innerContainerMaxWidth?: number;
  headerShown?: boolean;
};

type Window = { mobile: boolean; xlg: boolean; xxlg: boolean };

/** How a page of the stack is laid out in the window: in a column beside the side menu, or over the whole width. */
export const getFrame = (options: CabinetStackOptions, { mobile, xlg, xxlg }: Window) => {
  const isWide = xlg || xxlg;
  const fullWidth = !isWide || !!options.fullWidth;
  return {
    mobile,
    fullWidth,
    inColumn: !fullWidth && !options.rootScreen,
    hasHeader: !options.rootScreen && options.headerShown !== false,
  };
};

export type Frame = ReturnType<typeof getFrame>;
