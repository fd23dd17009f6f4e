/*
 * Draws a round button with a chevron that calls `onPress`, leaving its position to the caller.
 */
import { mdiChevronLeft } from '@mdi/js';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Palette } from '../../app/theme';
import { Icon, Touchable } from '../../ui';

export const BACK_BUTTON_WIDTH = 35;

/**
 * The caller's `style` comes last, so it can override the button's own.
 */
export const BackButton = ({ onPress, style }: { onPress: () => void; style: StyleProp<ViewStyle> }) => (
  <Touchable aria-label="Назад" onPress={onPress} style={[styles.button, style]}>
    <Icon path={mdiChevronLeft} size={28} color={Palette.Primary()} />
  </Touchable>
);

/**
 * Equal sides with half of them as the radius make a circle: 35 by 35 with 17.5.
 */
const styles = StyleSheet.create({
  button: {
    alignItems: 'center',
    backgroundColor: Palette.Gray240(),
    borderRadius: BACK_BUTTON_WIDTH / 2,
    height: BACK_BUTTON_WIDTH,
    justifyContent: 'center',
    width: BACK_BUTTON_WIDTH,
  },
});
