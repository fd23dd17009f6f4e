import { mdiMenu } from '@mdi/js';
import { StyleSheet, View } from 'react-native';
import { Palette } from '../../app/theme';
import { BottomTabButton } from '../chrome/BottomTabButton';
import { FullScreenButton } from '../chrome/FullScreenButton';
import type { CabinetTab } from './options';

export const BottomBar = ({ tabs, onMenuPress }: { tabs: CabinetTab[]; onMenuPress: () => void }) => (
  <View role="navigation" aria-label="Разделы кабинета" style={styles.bar}>
    <FullScreenButton />
    <BottomTabButton title="Меню" icon={mdiMenu} onPress={onMenuPress} />
    {tabs.map(({ key, options, isFocused, jump }) => (
      <BottomTabButton key={key} title={options.title} icon={options.icon} active={isFocused} onPress={jump} />
    ))}
  </View>
);

const styles = StyleSheet.create({
  bar: {
    alignItems: 'center',
    backgroundColor: Palette.White(),
    borderTopColor: Palette.Gray240(),
    borderTopWidth: 1,
    flexDirection: 'row',
    height: 60,
  },
});
