import {
  type ParamListBase,
  type TabNavigationState,
  TabRouter,
  type TabRouterOptions,
} from '@react-navigation/native';

type State = TabNavigationState<ParamListBase>;
type Route = State['routes'][number] & { place?: State['routes'][number]['state'] };

/**
 * Tabs that go back in the order in which they were visited. The screen of a tab goes when another opens, and with it the
 * state of the tabs within it: the router keeps that beside it and gives it back on the next visit.
 */
export const PlaceKeepingTabRouter = (options: TabRouterOptions) => {
  const router = TabRouter({ ...options, backBehavior: 'history' });

  const getStateForAction: typeof router.getStateForAction = (state, action, config) => {
    const next = router.getStateForAction(state, action, config);
    if (next?.stale !== false || next.index === state.index || action.type === 'RESET') return next;
    const routes = next.routes.map((route: Route, index): Route => {
      if (index === state.index) return { ...route, place: route.state };
      return index === next.index ? { ...route, state: route.state ?? route.place } : route;
    });
    return { ...next, routes };
  };

  return { ...router, getStateForAction };
};
