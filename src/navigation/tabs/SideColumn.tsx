import { ScrollView, StyleSheet, View } from 'react-native';
import { desktopSideMenuColWidth } from '../../app/navigation/sizes';
import { AvatarAndName } from '../chrome/AvatarAndName';
import { SideBarDivider } from '../chrome/SideBarDivider';
import { MenuItem } from './MenuItem';
import type { CabinetTab } from './options';

/** The menu of wide windows. */
export const SideColumn = ({ main, secondary }: { main: CabinetTab[]; secondary: CabinetTab[] }) => {
  const toItem = (tab: CabinetTab) => <MenuItem key={tab.key} tab={tab} active={tab.isFocused} />;
  return (
    <View role="navigation" aria-label="Разделы кабинета" style={styles.column}>
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.items}>
        <View style={styles.person}>
          <AvatarAndName />
        </View>
        {main.map(toItem)}
        {secondary.length > 0 && <SideBarDivider />}
        {secondary.map(toItem)}
      </ScrollView>
    </View>
  );
};

const styles = StyleSheet.create({
  column: { width: desktopSideMenuColWidth },
  items: { paddingBottom: 15, paddingLeft: 10, paddingRight: 30, paddingTop: 15 },
  person: { marginBottom: 15 },
});
