import { useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppEvents, useEvent } from '../../app/events';
import { useFocusEffect } from '../../app/navigation';
import { mediaQueries } from '../../app/theme';
import { useMediaQuery } from '../../ui';
import { LegalInfo } from '../chrome/LegalInfo';
import { MainHeader } from '../chrome/MainHeader';
import type { NavigatorProps } from '../createNavigator';
import { useTabs } from '../useTabs';
import { BellPanel } from './BellPanel';
import { BottomBar } from './BottomBar';
import { DrawerMenu } from './DrawerMenu';
import { Drawers } from './Drawers';
import { LazyBellMessages } from './LazyBellMessages';
import { OpenTab } from './OpenTab';
import type { CabinetTabOptions } from './options';
import { SafeArea } from './SafeArea';
import { SideColumn } from './SideColumn';

/**
 * Narrow windows have a bottom bar and a drawer on either side, wide ones a side column and a panel. The open tab keeps
 * its place in the tree, so that a turned tablet or a resized window takes nothing of what was typed.
 */
export const CabinetTabNavigator = (props: NavigatorProps<CabinetTabOptions>) => {
  const { tabs, render } = useTabs(props);
  const { mobile } = useMediaQuery(mediaQueries);
  const [aside, setAside] = useState<'left' | 'right'>();
  const close = useCallback(() => setAside(undefined), []);
  // Whatever covers the cabinet, such as the order of a pressed push message, ends what was open in it.
  useFocusEffect(useCallback(() => close, [close]));
  // The same for what leads to a tab of this cabinet, such as a row of the profile's state.
  useEvent(AppEvents.EXTERNAL_ACTION, close);
  // Wide windows have no drawer with the menu, and it doesn't wait for a narrow one.
  if (!mobile && aside === 'left') close();

  const main = tabs.filter(({ options }) => options.menu === 'main');
  const secondary = tabs.filter(({ options }) => options.menu === 'secondary');
  const openTab = tabs.find(({ isFocused }) => isFocused);

  const bellMessages = (
    <SafeArea>
      <LazyBellMessages onClose={close} />
    </SafeArea>
  );
  const menu = (
    <SafeArea>
      <DrawerMenu tabs={secondary} onClose={close} />
    </SafeArea>
  );

  return render(
    <BellPanel isOpen={!mobile && aside === 'right'} onClose={close} content={bellMessages}>
      <Drawers
        open={mobile ? aside : undefined}
        drawers={{ left: { title: 'Меню', content: menu }, right: { title: 'Уведомления', content: bellMessages } }}
        onClose={close}
      >
        <SafeArea>
          <View style={[styles.fill, !mobile && styles.wide]}>
            <MainHeader onBellMessagesPress={() => setAside('right')} />
            <View style={styles.row}>
              {!mobile && <SideColumn main={main} secondary={secondary} />}
              {openTab && <OpenTab key={openTab.key} tab={openTab} />}
            </View>
            {mobile ? <BottomBar tabs={main} onMenuPress={() => setAside('left')} /> : <LegalInfo />}
          </View>
        </SafeArea>
      </Drawers>
    </BellPanel>,
  );
};

const styles = StyleSheet.create({
  fill: { flex: 1 },
  wide: { paddingHorizontal: 15 },
  row: { flex: 1, flexDirection: 'row' },
});
