import { Suspense } from 'react';
import { StyleSheet, View } from 'react-native';
import { mediaQueries } from '../../app/theme';
import { Spinner, Text } from '../../ui';
import type { CabinetTab } from './options';

/** The screen of the focused tab. Give it the tab's key: each visit mounts the screen anew. */
export const OpenTab = ({ tab }: { tab: CabinetTab }) => (
  <View role="main" style={styles.area}>
    {/* The menus show which tab is open; who listens to the page needs its title. */}
    <Text role="heading" headingLevel={1} style={styles.title}>
      {tab.options.title}
    </Text>
    <View style={[styles.screen, !tab.options.fullWidth && styles.column]}>
      <Suspense fallback={<Spinner style={styles.area} />}>{tab.render()}</Suspense>
    </View>
  </View>
);

const styles = StyleSheet.create({
  area: { flex: 1 },
  title: { opacity: 0, pointerEvents: 'none', position: 'absolute' },
  screen: { flex: 1, width: '100%' },
  column: { marginHorizontal: 'auto', maxWidth: mediaQueries.lg.minWidth },
});
