/*
 * Supplies the pressable row that radio and checkbox share. Each of them gives its role and its
 * content as children; the row adds the checked state for assistive technology, the fading when
 * disabled and the common height.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, type ViewProps, type ViewStyle } from 'react-native';
import { uiProperties } from '../../app/theme';
import { Touchable, type TouchableProps } from '../Touchable';

export type ChoiceProps = {
  checked: boolean;
  onPress?: () => void;
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  disabled?: boolean;
  /** Its name where it has no text. */
  'aria-label'?: string;
};

/**
 * The text style is left out because the row draws no text: radio and checkbox apply it to their
 * own.
 */
export type ChoiceRowProps = Omit<ChoiceProps, 'textStyle'> &
  Pick<TouchableProps, 'leadsOn' | 'ref'> & {
    role: 'radio' | 'checkbox';
    onLayout?: ViewProps['onLayout'];
  };

/** A mark with its text beside it, pressed as one. */
export const ChoiceRow = ({ checked, disabled = false, style, ...props }: ChoiceRowProps) => (
  <Touchable
    {...props}
    aria-checked={checked}
    disabled={disabled}
    style={[styles.row, { opacity: disabled ? 0.5 : 1 }, style]}
  />
);

/**
 * A minimum, not a height, so a text of several lines can make the row grow.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 50, borderRadius: uiProperties.roundness.formItem },
});
