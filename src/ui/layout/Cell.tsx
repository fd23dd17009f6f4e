import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { mediaQueries } from '../../app/theme';
import { useMediaQuery } from '../responsive';

type CellProps = {
  children?: ReactNode;
  /** Width in per cent of the row: one for all windows, or one for each range of widths (100 where left out). */
  size?: number | { sm?: number; md?: number; lg?: number; xlg?: number };
  style?: StyleProp<ViewStyle>;
};

export const Cell = ({ children, size = 100, style }: CellProps) => {
  const { select } = useMediaQuery(mediaQueries);
  const { sm = 100, md = 100, lg = 100, xlg = 100 } = typeof size === 'number' ? {} : size;
  const width = typeof size === 'number' ? size : select({ sm, md, lg, xlg, xxlg: xlg });
  return <View style={[{ paddingHorizontal: 15, marginBottom: 20, width: `${width}%` }, style]}>{children}</View>;
};
