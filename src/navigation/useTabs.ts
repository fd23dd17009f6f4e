import {
  CommonActions,
  type ParamListBase,
  type TabActionHelpers,
  type TabNavigationState,
  type TabRouterOptions,
  useNavigationBuilder,
} from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import type { NavigatorProps } from './createNavigator';
import { PlaceKeepingTabRouter } from './tabRouter';

/** Tabs, whatever they look like. */
export const useTabs = <Options extends object>(props: NavigatorProps<Options>) => {
  const { state, descriptors, navigation, render } = useNavigationBuilder<
    TabNavigationState<ParamListBase>,
    TabRouterOptions,
    TabActionHelpers<ParamListBase>,
    Options,
    Record<never, never>
  >(PlaceKeepingTabRouter, props);

  // Where these tabs open later than the screen that holds them, as when the browser leads back to it, its address has
  // been noted without the open tab.
  const noteAddress = useEffectEvent(() =>
    navigation.dispatch({ ...CommonActions.reset({ ...state }), target: state.key }),
  );
  useEffect(() => noteAddress(), []);

  const tabs = state.routes.map((route, index) => ({
    key: route.key,
    options: descriptors[route.key]?.options ?? ({} as Options),
    isFocused: index === state.index,
    render: () => descriptors[route.key]?.render(),
    jump: () => {
      if (index === state.index) return;
      // Addressed to these tabs themselves, so that tabs nested in them never answer.
      navigation.dispatch({ ...CommonActions.navigate(route.name, route.params), target: state.key });
    },
  }));
  return { tabs, render };
};

export type Tab<Options extends object> = ReturnType<typeof useTabs<Options>>['tabs'][number];
