import type { StyleProp, ViewStyle } from 'react-native';

export type CabinetStackOptions = {
  title?: string;
  /** A role root or a sign-in route: no header, never placed in a column. */
  rootScreen?: boolean;
  /** Fills the window where other routes stand in a column. */
  fullWidth?: boolean;
  /** Opens as a dialog over the cabinet on desktop widths. */
  asModalOnDesktop?: boolean;
  modalProps?: { style?: StyleProp<ViewStyle>; contentContainerStyle?: StyleProp<ViewStyle>; scrollable?: boolean };
  /** The greatest width of the column. */
  innerContainerMaxWidth?: number;
  headerShown?: boolean;
};

type Window = { mobile: boolean; desktop: boolean; xlg: boolean; xxlg: boolean };

/** How a route is laid out in the window: a dialog, a column beside the side menu, or the whole width. */
export const getFrame = (options: CabinetStackOptions, { mobile, desktop, xlg, xxlg }: Window) => {
  const isWide = xlg || xxlg;
  const fullWidth = !isWide || !!options.fullWidth;
  const isModal = desktop && !!options.asModalOnDesktop;
  return {
    mobile,
    isModal,
    fullWidth,
    inColumn: !fullWidth && !isModal && !options.rootScreen,
    hasHeader: !isModal && !options.rootScreen && options.headerShown !== false,
  };
};

export type Frame = ReturnType<typeof getFrame>;
