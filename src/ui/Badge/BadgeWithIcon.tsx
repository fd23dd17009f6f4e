import { type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';
import { Palette } from '../../app/theme';
import { Icon } from '../Icon';
import { Text } from '../Text';

type BadgeWithIconProps = {
  icon: string;
  text?: string | number;
  style?: StyleProp<ViewStyle>;
  iconStyle?: StyleProp<TextStyle>;
  textStyle?: StyleProp<TextStyle>;
};

const wrapper: ViewStyle = {
  flexDirection: 'row',
  alignItems: 'center',
  alignSelf: 'flex-start',
  maxWidth: '100%',
  height: 30,
  borderRadius: 15,
  paddingLeft: 7,
  paddingRight: 12,
  backgroundColor: Palette.PrimaryLight(0.15),
};

export const BadgeWithIcon = ({ icon, text, style, iconStyle, textStyle }: BadgeWithIconProps) => (
  <View style={[wrapper, style]}>
    <Icon path={icon} size={20} color={Palette.Primary()} style={[{ marginRight: 5 }, iconStyle]} />
    <Text fontSize={13} numberOfLines={1} style={[{ flexShrink: 1 }, textStyle]}>
      {text}
    </Text>
  </View>
);
