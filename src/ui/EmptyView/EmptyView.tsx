/*
 * Draws an icon above a centred text, both in one colour, in the middle of a box 200 high.
 */
import { mdiPackageVariant } from '@mdi/js';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { Palette } from '../../app/theme';
import { Icon } from '../Icon';
import { Text } from '../Text';

/**
 * The caller's `style` comes after the built-in one, so it can replace the height or the centring.
 */
type EmptyViewProps = { text?: string; color?: string; icon?: string; style?: StyleProp<ViewStyle> };

/** Stands where a list has nothing to show. */
export const EmptyView = ({
  text,
  color = Palette.SecondaryTextColor(),
  icon = mdiPackageVariant,
  style,
}: EmptyViewProps) => (
  <View style={[{ height: 200, alignItems: 'center', justifyContent: 'center' }, style]}>
    <Icon path={icon} size={45} color={color} style={{ marginBottom: 20 }} />
    <Text textAlign="center" color={color}>
      {text}
    </Text>
  </View>
);
