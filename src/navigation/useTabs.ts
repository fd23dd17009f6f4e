import {
  CommonActions,
  type ParamListBase,
  type TabActionHelpers,
  type TabNavigationState,
  type TabRouterOptions,
  useNavigationBuilder,
} from '@react-navigation/native';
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
  /** Changes nothing, which makes the library write the address again: it names the open tab now. */
  const noteAddress = () => navigation.dispatch({ ...CommonActions.reset({ ...state }), target: state.key });
  return { tabs, noteAddress, render };
};

export type Tab<Options extends object> = ReturnType<typeof useTabs<Options>>['tabs'][number];
