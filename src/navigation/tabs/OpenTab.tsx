import { Suspense } from 'react';
import { StyleSheet, View } from 'react-native';
import { mediaQueries } from '../../app/theme';
import { Spinner } from '../../ui';
import type { CabinetTab } from './options';

/** The screen of the focused tab. Give it the tab's key: each visit mounts the screen anew. */
export const OpenTab = ({ tab }: { tab: CabinetTab }) => (
  <View role="main" style={styles.area}>
    <View style={[styles.screen, !tab.options.fullWidth && styles.column]}>
      <Suspense fallback={<Spinner style={styles.area} />}>{tab.render()}</Suspense>
    </View>
  </View>
);

const styles = StyleSheet.create({
  area: { flex: 1 },
  screen: { flex: 1, width: '100%' },
  column: { marginHorizontal: 'auto', maxWidth: mediaQueries.lg.minWidth },
});
