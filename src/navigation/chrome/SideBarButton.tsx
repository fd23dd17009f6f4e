import { StyleSheet, View } from 'react-native';
import { mediaQueries, Palette, uiProperties } from '../../app/theme';
import { Icon, Text, Touchable, useMediaQuery } from '../../ui';
import { currentPage } from './currentPage';

type SideBarButtonProps = { title?: string; icon?: string; active?: boolean; onPress: () => void };

/** An item of the menu: on the drawer's green, or in the side column of wide windows. */
export const SideBarButton = ({ title, icon, active = false, onPress }: SideBarButtonProps) => {
  const { mobile } = useMediaQuery(mediaQueries);
  return (
    <Touchable {...currentPage(active)} onPress={onPress} style={[styles.button, active && styles.active]}>
      <View style={styles.icon}>
        {icon && <Icon path={icon} color={mobile ? Palette.White(0.5) : Palette.Primary()} />}
      </View>
      <Text numberOfLines={1} color={mobile ? Palette.White() : undefined} style={styles.title}>
        {title}
      </Text>
    </Touchable>
  );
};

const styles = StyleSheet.create({
  button: { alignItems: 'center', flexDirection: 'row', height: 47 },
  active: {
    backgroundColor: Palette.Gray240(0.6),
    borderRadius: uiProperties.roundness.formItem,
    marginLeft: -10,
    paddingLeft: 10,
  },
  icon: { alignItems: 'center', height: 40, justifyContent: 'center', marginRight: 10, width: 40 },
  title: { flexShrink: 1 },
});
