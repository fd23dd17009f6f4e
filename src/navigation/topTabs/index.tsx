import { NavigationRouteContext } from '@react-navigation/native';
import { type ComponentType, Suspense, use, useEffect, useEffectEvent } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import type { InnerScreen, Screens } from '../../app/navigation';
import { mediaQueries, Palette } from '../../app/theme';
import { Spinner, type StyleSets, Text, Touchable, useMediaQuery } from '../../ui';
import { createNavigator, type NavigatorProps } from '../createNavigator';
import { useTabs } from '../useTabs';

export type TopTabOptions = {
  title?: string;
  windowTitle?: string;
  tabHeaderButtonDisabled?: boolean;
  /** The tab stays mounted, hidden, while another is open. */
  preventDetachIfUnfocused?: boolean;
};

type TabHeaderButtonProps = { title?: string; active: boolean; disabled?: boolean; onPress: () => void };

const TabHeaderButton = ({ title, active, disabled = false, onPress }: TabHeaderButtonProps) => {
  const { select, sm, md } = useMediaQuery(mediaQueries);
  return (
    <Touchable
      role="tab"
      aria-selected={active}
      disabled={disabled}
      onPress={onPress}
      style={[select(buttonSizes), active && styles.active, disabled && styles.disabled]}
    >
      <Text
        fontStyle="medium"
        fontSize={sm ? 14 : undefined}
        textAlign={sm || md ? 'center' : undefined}
        style={styles.title}
      >
        {title}
      </Text>
    </Touchable>
  );
};

const TopTabNavigator = (props: NavigatorProps<TopTabOptions>) => {
  const { tabs, noteAddress, render } = useTabs(props);
  // Where the browser has led back to the page that holds them, they open later, and its address lacks the open tab.
  const noteOnce = useEffectEvent(noteAddress);
  useEffect(() => noteOnce(), []);
  const focused = tabs.find(({ isFocused }) => isFocused);
  // An address may name a tab that can't be opened any more.
  const open = focused?.options.tabHeaderButtonDisabled
    ? tabs.find(({ options }) => !options.tabHeaderButtonDisabled)
    : focused;
  return render(
    <View style={styles.column}>
      <View role="tablist" style={styles.buttons}>
        {tabs.map((tab) => (
          <TabHeaderButton
            key={tab.key}
            title={tab.options.title}
            active={tab === open}
            disabled={tab.options.tabHeaderButtonDisabled}
            onPress={tab.jump}
          />
        ))}
      </View>
      <View style={styles.column}>
        {tabs
          .filter((tab) => tab === open || tab.options.preventDetachIfUnfocused)
          .map((tab) => (
            <View key={tab.key} role="tabpanel" style={tab === open ? styles.column : styles.hidden}>
              <Suspense fallback={<Spinner style={styles.column} />}>{tab.render()}</Suspense>
            </View>
          ))}
      </View>
    </View>,
  );
};

type TopTabRoute = { name: Screens; component: ComponentType; options?: TopTabOptions };

type TopTabsProps = {
  /** These can't be opened. */
  disabled?: readonly Screens[];
  /** Of the browser's window; without it that of the open tab. */
  windowTitle?: string;
};

/** A screen with sections: a row of tab buttons above the open one. */
export const createTopTabs = (routes: readonly TopTabRoute[]) => {
  const Tabs = createNavigator(TopTabNavigator);
  return ({ disabled = [], windowTitle }: TopTabsProps) => {
    // The router gives a screen its wanted tab once. When the browser leads back to a page that has just closed, the tab
    // that was open can be lost with the closed one.
    const wanted = use(NavigationRouteContext)?.params as InnerScreen<Screens> | undefined;
    return (
      <Tabs.Navigator initialRouteName={wanted?.screen}>
        {routes.map(({ options, ...route }) => (
          <Tabs.Screen
            key={route.name}
            {...route}
            options={{ tabHeaderButtonDisabled: disabled.includes(route.name), windowTitle, ...options }}
          />
        ))}
      </Tabs.Navigator>
    );
  };
};

const buttonSizes: StyleSets<ViewStyle> = {
  common: {
    borderBottomColor: Palette.White(),
    borderBottomWidth: 4,
    height: 55,
    justifyContent: 'center',
    paddingHorizontal: 25,
  },
  sm: { flex: 1, height: 50, paddingHorizontal: 5 },
  md: { flex: 1 },
};

const styles = StyleSheet.create({
  column: { flex: 1 },
  hidden: { display: 'none' },
  buttons: { borderBottomColor: Palette.Gray240(), borderBottomWidth: 1, flexDirection: 'row' },
  active: { borderBottomColor: Palette.Primary() },
  disabled: { opacity: 0.5 },
  title: { marginBottom: -4 },
});
