import type { ViewStyle } from 'react-native';
import type { StyleSets } from '../ui';

/** For the bar of buttons on a teacher's card in a catalogue. */
export const responsiveStyles: Record<'buttonContainer' | 'button', StyleSets<ViewStyle>> = {
  buttonContainer: { common: { alignItems: 'center' }, mobile: { alignItems: 'stretch' } },
  button: { desktop: { height: 45, width: 140 }, lg: { height: 45, width: 110 } },
};
