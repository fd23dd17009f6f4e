import { Platform } from 'react-native';
import { type FontStyleName, uiProperties } from '../../app/theme';

/** A font of the theme as text is drawn in it: until its file has come, a browser takes one of the same kind. */
export const drawnFont = (name: FontStyleName) => {
  const font = uiProperties.fontStyle[name];
  return Platform.OS === 'web' ? { ...font, fontFamily: `${font.fontFamily}, sans-serif` } : font;
};
