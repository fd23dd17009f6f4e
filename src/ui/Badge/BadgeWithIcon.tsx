/*
 * Draws an icon and one line of text on a `Pill` of fixed height. The caller's styles follow the
 * defaults in each array, so they win where both set the same property.
 */
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import { Palette } from '../../app/theme';
import { Icon } from '../Icon';
import { Text } from '../Text';
import { Pill } from './Pill';

type BadgeWithIconProps = {
  icon: string;
  text?: string | number;
  style?: StyleProp<ViewStyle>;
  iconStyle?: StyleProp<TextStyle>;
  textStyle?: StyleProp<TextStyle>;
};

/**
 * The height has room for a single line, hence `numberOfLines={1}` on the text, which is cut short
 * when the pill can't grow wider.
 */
const look: ViewStyle = {
  height: 30,
  paddingLeft: 7,
  paddingRight: 12,
  backgroundColor: Palette.PrimaryLight(0.15),
};

export const BadgeWithIcon = ({ icon, text, style, iconStyle, textStyle }: BadgeWithIconProps) => (
  <Pill style={[look, style]}>
    <Icon path={icon} size={20} color={Palette.Primary()} style={[{ marginRight: 5 }, iconStyle]} />
    <Text fontSize={13} numberOfLines={1} style={[{ flexShrink: 1 }, textStyle]}>
      {text}
    </Text>
  </Pill>
);
