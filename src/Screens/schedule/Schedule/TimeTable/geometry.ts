import { StyleSheet, type ViewStyle } from 'react-native';
import { Palette } from '../../../../app/theme';

/** The column of the hours' names on wide windows. Narrow ones have no room for it: there the names lie on the grid. */
export const HOURS_COLUMN = 40;

export const besideHours: ViewStyle = { marginLeft: HOURS_COLUMN };

/** The days leave as much room for a scroll bar as their hours do, and so stand above their columns; browsers only. */
export const scrollBarRoom = { scrollbarGutter: 'stable' } as ViewStyle;

export const HAIRLINE = StyleSheet.hairlineWidth;
export const LINE_COLOR = Palette.Gray210();

export const TODAY: ViewStyle = { backgroundColor: Palette.PrimaryLight(0.1) };
