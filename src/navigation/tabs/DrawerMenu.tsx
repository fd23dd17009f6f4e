import { mdiLogout } from '@mdi/js';
import { Platform, ScrollView, StyleSheet, View } from 'react-native';
import { getAppInfo } from '../../app/config';
import { Palette } from '../../app/theme';
import { Gradient, Text } from '../../ui';
import { AvatarAndName } from '../chrome/AvatarAndName';
import { LegalInfo } from '../chrome/LegalInfo';
import { RoleSwitch } from '../chrome/RoleSwitch';
import { SideBarButton } from '../chrome/SideBarButton';
import { useSignOut } from '../chrome/useSignOut';
import { MenuItem } from './MenuItem';
import type { CabinetTab } from './options';

/** The menu of narrow windows: all that the bottom bar has no room for. */
export const DrawerMenu = ({ tabs, onClose }: { tabs: CabinetTab[]; onClose: () => void }) => {
  const signOut = useSignOut();
  return (
    <View style={styles.menu}>
      <View style={styles.person}>
        <AvatarAndName />
      </View>
      <RoleSwitch onPress={onClose} />
      <View style={styles.list}>
        <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.items}>
          {tabs.map((tab) => (
            <MenuItem key={tab.key} tab={tab} onLeave={onClose} />
          ))}
          <SideBarButton title="Выход" icon={mdiLogout} onPress={signOut} />
        </ScrollView>
        <Gradient colors={[Palette.Primary(), Palette.Primary(0)]} pointerEvents="none" style={styles.topEdge} />
        <Gradient colors={[Palette.Primary(0), Palette.Primary()]} pointerEvents="none" style={styles.bottomEdge} />
      </View>
      <LegalInfo />
      {Platform.OS !== 'web' && (
        <Text fontSize={12} color={Palette.White(0.5)} style={styles.appInfo}>
          {getAppInfo()}
        </Text>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  menu: { flex: 1, paddingHorizontal: 35, paddingTop: 35 },
  person: { height: 75 },
  // Wider than its items, or it would cut off the ring of the keyboard's focus.
  list: { flex: 1, marginHorizontal: -15 },
  items: { paddingHorizontal: 15, paddingVertical: 25 },
  topEdge: { height: 35, left: 0, position: 'absolute', right: 0, top: 0 },
  bottomEdge: { bottom: 0, height: 65, left: 0, position: 'absolute', right: 0 },
  appInfo: { marginBottom: 20 },
});
