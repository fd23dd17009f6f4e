/*
 * Draws a small red text with the role of an alert, and nothing at all when the message is empty
 * or missing.
 */
import { Palette } from '../../app/theme';
import { Text, type TextProps } from '../Text';

export const FormFieldInvalidMessage = ({ children, style, ...props }: TextProps) =>
  children ? (
    <Text role="alert" fontSize={12} color={Palette.Danger()} {...props} style={[{ marginTop: 3 }, style]}>
      {children}
    </Text>
  ) : null;
