/*
 * Shows the wizard's routes as tabs that stay mounted together. `useTabs` turns the navigator's
 * props into tabs; each tab's `jump` goes to its button, and its `isFocused` decides both how that
 * button is marked and whether its screen is displayed or hidden. A script that is still loading
 * suspends inside its own tab, so the other tab and the buttons stay usable.
 */
import { type ComponentType, Suspense } from 'react';
import { StyleSheet, View } from 'react-native';
import { desktopSideMenuColWidth } from '../../app/navigation/sizes';
import { mediaQueries, Palette } from '../../app/theme';
import { Spinner, useMediaQuery } from '../../ui';
import { createNavigator, type NavigatorProps } from '../createNavigator';
import { useTabs } from '../useTabs';

type OrderCreationOptions = {
  title?: string;
  /** A route without it has no button. */
  ButtonComponent?: ComponentType<{ onPress: () => void }>;
};

/** The questions and the teachers side by side: each stays as it is while the other is looked at. */
const OrderCreationNavigator = (props: NavigatorProps<OrderCreationOptions>) => {
  const { tabs, render } = useTabs(props);
  // Changes styles alone: the tree of views is the same for both values, so crossing the
  // breakpoint doesn't remount the screens or lose their answers.
  const { desktop } = useMediaQuery(mediaQueries);
  return render(
    <View style={[styles.fill, desktop && styles.row]}>
      <View style={desktop ? styles.column : styles.bar}>
        {tabs.map(
          ({ key, options: { ButtonComponent }, isFocused, jump }) =>
            ButtonComponent && (
              <View
                key={key}
                style={desktop ? isFocused && styles.focusedRow : [styles.cell, isFocused && styles.focusedCell]}
              >
                <ButtonComponent onPress={jump} />
              </View>
            ),
        )}
      </View>
      <View style={[styles.fill, desktop && styles.content]}>
        {tabs.map((tab) => (
          <View key={tab.key} style={tab.isFocused ? styles.fill : styles.hidden}>
            <Suspense fallback={<Spinner style={styles.fill} />}>{tab.render()}</Suspense>
          </View>
        ))}
      </View>
    </View>,
  );
};

export const createOrderCreationNavigator = () => createNavigator(OrderCreationNavigator);

/**
 * An unfocused `cell` already has a transparent border 4 wide, so `focusedCell` just recolours it
 * and the bar keeps its height when the focus moves.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  hidden: { display: 'none' },
  row: { flexDirection: 'row' },
  bar: { borderBottomColor: Palette.Gray240(), borderBottomWidth: 1, flexDirection: 'row' },
  column: { width: desktopSideMenuColWidth },
  cell: { borderBottomColor: 'transparent', borderBottomWidth: 4, flex: 1 },
  focusedCell: { borderBottomColor: Palette.Primary() },
  focusedRow: { backgroundColor: Palette.Gray240() },
  content: { marginHorizontal: 'auto', maxWidth: mediaQueries.desktop.minWidth },
});
