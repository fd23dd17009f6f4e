import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Palette } from '../../app/theme';
import { Icon, Text, Touchable } from '../../ui';

type HeaderButtonProps = {
  icon: string;
  iconColor?: string;
  title?: string;
  /** A number at the icon; none for zero. */
  badgeText?: string | number;
  onPress: () => void;
  /** Names a button without a title. */
  'aria-label'?: string;
  style?: StyleProp<ViewStyle>;
};

const Badge = ({ count }: { count: number }) => (
  <View style={styles.badge}>
    <Text fontSize={9} fontStyle="medium" color={Palette.White()}>
      {Math.min(count, 99)}
      {count > 99 && (
        <Text fontSize={8} color={Palette.White()}>
          +
        </Text>
      )}
    </Text>
  </View>
);

export const HeaderButton = ({
  icon,
  iconColor = Palette.Primary(),
  title,
  badgeText = 0,
  style,
  ...props
}: HeaderButtonProps) => {
  const count = Number(badgeText);
  return (
    <Touchable {...props} style={[styles.button, style]}>
      <View style={styles.reach} />
      <Icon path={icon} color={iconColor} />
      {title && (
        <Text fontSize={14} numberOfLines={1} style={styles.title}>
          {title}
        </Text>
      )}
      {count ? <Badge count={count} /> : null}
    </Touchable>
  );
};

const styles = StyleSheet.create({
  button: { alignItems: 'center', flexDirection: 'row', flexShrink: 1, height: 50 },
  /** A finger needs more room than the icon takes. */
  reach: { bottom: 0, left: -7, position: 'absolute', right: -7, top: 0 },
  title: { flexShrink: 1, marginLeft: 10 },
  badge: {
    alignItems: 'center',
    backgroundColor: Palette.Danger(),
    borderRadius: 7.5,
    bottom: 9,
    height: 15,
    justifyContent: 'center',
    left: 9,
    minWidth: 15,
    paddingHorizontal: 5,
    position: 'absolute',
  },
});
