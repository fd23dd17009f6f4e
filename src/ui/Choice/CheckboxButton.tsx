/*
 * Shows a choice as a filled, rounded button whose colours change with the checked prop. It
 * reports presses and leaves the change to its owner.
 */
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Palette } from '../../app/theme';
import { Text } from '../Text';
import { Touchable } from '../Touchable';

export type CheckboxButtonProps = {
  text: string;
  checked: boolean;
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
};

/** A pill that stands for one option of a choice. */
export const CheckboxButton = ({ text, checked, onPress, style }: CheckboxButtonProps) => (
  <Touchable
    aria-pressed={checked}
    accessibilityState={{ selected: checked }}
    onPress={onPress}
    style={[styles.pill, { backgroundColor: checked ? Palette.Primary() : Palette.Gray240() }, style]}
  >
    <Text
      selectable={false}
      lineHeight={22}
      color={checked ? Palette.White() : Palette.PrimaryTextColor()}
      style={styles.text}
    >
      {text}
    </Text>
  </Touchable>
);

/**
 * One line is 22 + 2 × 10 = 42 high, so a radius of 24 rounds the ends fully. The maximum width,
 * with a text that may shrink, makes long wording wrap instead of leaving the parent.
 */
const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    maxWidth: '100%',
    paddingVertical: 10,
    paddingHorizontal: 20,
    borderRadius: 24,
  },
  text: { flexShrink: 1 },
});
