import { Platform, type TextStyle } from 'react-native';

export type FontStyleName =
  'thin' | 'light' | 'regular' | 'medium' | 'bold' | 'extra-bold' | 'condensed' | 'condensed-light' | 'condensed-bold';

export type FontStyle = Pick<TextStyle, 'fontFamily' | 'fontWeight'>;

const roboto = 'Roboto';
const condensed = 'Roboto Condensed';

/** A browser picks the file by family and weight. */
const browserFonts: Record<FontStyleName, FontStyle> = {
  thin: { fontFamily: roboto, fontWeight: '100' },
  light: { fontFamily: roboto, fontWeight: '300' },
  regular: { fontFamily: roboto, fontWeight: '400' },
  medium: { fontFamily: roboto, fontWeight: '500' },
  bold: { fontFamily: roboto, fontWeight: '700' },
  'extra-bold': { fontFamily: roboto, fontWeight: '900' },
  condensed: { fontFamily: condensed, fontWeight: '400' },
  'condensed-light': { fontFamily: condensed, fontWeight: '300' },
  'condensed-bold': { fontFamily: condensed, fontWeight: '700' },
};

/** On a phone every style is a font file of its own; a weight beside it would thicken it once more. */
const phoneFonts: Record<FontStyleName, FontStyle> = {
  thin: { fontFamily: 'Roboto-Thin' },
  light: { fontFamily: 'Roboto-Light' },
  regular: { fontFamily: 'Roboto' },
  medium: { fontFamily: 'Roboto-Medium' },
  bold: { fontFamily: 'Roboto-Bold' },
  'extra-bold': { fontFamily: 'Roboto-Black' },
  condensed: { fontFamily: 'RobotoCondensed-Regular' },
  'condensed-light': { fontFamily: 'RobotoCondensed-Light' },
  'condensed-bold': { fontFamily: 'RobotoCondensed-Bold' },
};

export const fontStyleFor = (platform: string) => (platform === 'web' ? browserFonts : phoneFonts);

export const fontStyle = fontStyleFor(Platform.OS);
