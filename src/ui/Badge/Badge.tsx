import { type StyleProp, View, type ViewStyle } from 'react-native';
import { Palette } from '../../app/theme';
import { Icon } from '../Icon';
import { Text } from '../Text';

type BadgeProps = {
  text?: string | number;
  /** Of the background. */
  color?: string;
  textColor?: string;
  icon?: string;
  wrapperStyle?: StyleProp<ViewStyle>;
};

const wrapper: ViewStyle = {
  flexDirection: 'row',
  alignItems: 'center',
  alignSelf: 'flex-start',
  maxWidth: '100%',
  paddingVertical: 3,
  paddingHorizontal: 8,
  borderRadius: 15,
};

export const Badge = ({ text, color, textColor = Palette.White(), icon, wrapperStyle }: BadgeProps) => (
  <View style={[wrapper, { backgroundColor: color }, wrapperStyle]}>
    {icon && <Icon path={icon} size={12} color={textColor} style={{ marginLeft: -3, marginRight: 3 }} />}
    <Text fontSize={10} color={textColor} style={{ flexShrink: 1 }}>
      {text}
    </Text>
  </View>
);
