/*
 * Draws a small label with an optional icon on a `Pill`, which sorts the styles into those that
 * place the badge and those that paint it. `wrapperStyle` comes last and so overrides the padding
 * and the background given here.
 */
import type { StyleProp, ViewStyle } from 'react-native';
import { Palette } from '../../app/theme';
import { Icon } from '../Icon';
import { Text } from '../Text';
import { Pill } from './Pill';

type BadgeProps = {
  text?: string | number;
  /** Of the background. */
  color?: string;
  textColor?: string;
  icon?: string;
  wrapperStyle?: StyleProp<ViewStyle>;
};

export const Badge = ({ text, color, textColor = Palette.White(), icon, wrapperStyle }: BadgeProps) => (
  <Pill style={[{ paddingVertical: 3, paddingHorizontal: 8, backgroundColor: color }, wrapperStyle]}>
    {icon && <Icon path={icon} size={12} color={textColor} style={{ marginLeft: -3, marginRight: 3 }} />}
    <Text fontSize={10} color={textColor} style={{ flexShrink: 1 }}>
      {text}
    </Text>
  </Pill>
);
