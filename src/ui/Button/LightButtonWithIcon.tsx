/*
 * Draws a pressable row of an icon and an optional text on no background of its own. While
 * loading, a spinner takes the icon's place and the row is marked busy.
 */
import type { PressableProps, StyleProp, TextStyle, ViewStyle } from 'react-native';
import { Palette } from '../../app/theme';
import { Box } from '../Box';
import { AnimateIcon } from '../FormField';
import { Icon } from '../Icon';
import { Spinner } from '../Spinner';
import { Text } from '../Text';
import { Touchable } from '../Touchable';

/**
 * Role, state and presses are left to the Touchable, which gets the name and the handler through
 * the remaining props.
 */
type LightButtonWithIconProps = Pick<PressableProps, 'onPress' | 'aria-label'> & {
  text?: string;
  icon: string;
  iconSize?: number;
  iconColor?: string;
  loading?: boolean;
  disabled?: boolean;
  textStyle?: StyleProp<TextStyle>;
  wrapperStyle?: StyleProp<ViewStyle>;
  /**
   * Goes to the icon and to the spinner that replaces it.
   */
  iconStyle?: StyleProp<TextStyle>;
  numberOfLines?: number;
};

const wrapper: ViewStyle = { flexDirection: 'row', alignItems: 'center', minHeight: 48, paddingVertical: 10 };

/**
 * Disabled fades the whole row to 0.5, loading only the text, so a text that is both shows at
 * 0.25. The box around the icon has a fixed size, which keeps the text in place when the spinner
 * comes. The wrapper's style is applied last and can override the fading.
 */
export const LightButtonWithIcon = ({
  text,
  icon,
  iconSize = 24,
  iconColor = Palette.Primary(),
  loading = false,
  disabled = false,
  textStyle,
  wrapperStyle,
  iconStyle,
  numberOfLines,
  ...props
}: LightButtonWithIconProps) => (
  <Touchable
    {...props}
    disabled={disabled}
    busy={loading}
    style={[wrapper, { opacity: disabled ? 0.5 : 1 }, wrapperStyle]}
  >
    <Box width={iconSize} height={iconSize} alignItems="center" justifyContent="center">
      {loading ? (
        <Spinner size="small" style={iconStyle} />
      ) : (
        <AnimateIcon>
          <Icon path={icon} size={iconSize} color={iconColor} style={iconStyle} />
        </AnimateIcon>
      )}
    </Box>
    {text ? (
      <Text
        numberOfLines={numberOfLines}
        style={[{ flexShrink: 1, marginLeft: 10, opacity: loading ? 0.5 : 1 }, textStyle]}
      >
        {text}
      </Text>
    ) : null}
  </Touchable>
);
