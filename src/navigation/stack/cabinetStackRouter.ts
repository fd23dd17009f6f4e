import {
  type ParamListBase,
  type StackNavigationState,
  StackRouter,
  type StackRouterOptions,
} from '@react-navigation/native';
import { Screens } from '../../app/navigation';

type State = StackNavigationState<ParamListBase>;

/** Going to one of these again returns to it: what lay above it goes. */
const HOMES: readonly string[] = [
  Screens.Teacher,
  Screens.Client,
  Screens.MobileAppMainScreen,
  Screens.LoginWithShortCode,
  Screens.LoginWithPassword,
];

/**
 * The library only compares its lengths: a longer one is a new entry for the browser's Back. It is as long as the stack,
 * except that a return to a home makes it longer, too, so that Back leads to the page that was left. And longer by two:
 * with one more, the library would take Back for the closing of the top page.
 */
const getHistory = (before: State, after: State, hasReturned: boolean) => {
  const length = before.history?.length ?? before.routes.length;
  return Array.from({ length: length + (hasReturned ? 2 : after.routes.length - before.routes.length) }, () => null);
};

/** A stack in which each screen exists once, as its slice holds one state: going there again brings it to the front. */
export const CabinetStackRouter = (options: StackRouterOptions) => {
  const router = StackRouter(options);

  const getStateForAction: typeof router.getStateForAction = (state, action, config) => {
    if (action.type === 'RESET') return router.getStateForAction(state, action, config);

    // Replacing a page is going elsewhere from a stack without it.
    const source = state.routes.find(({ key }) => key === action.source) ?? state.routes[state.index];
    const routes = action.type === 'REPLACE' ? state.routes.filter((route) => route !== source) : state.routes;
    const next = router.getStateForAction(
      { ...state, routes, index: routes.length - 1 },
      action.type === 'REPLACE' || action.type === 'NAVIGATE'
        ? { type: 'NAVIGATE', payload: { ...action.payload, pop: HOMES.includes(action.payload.name) } }
        : action,
      { ...config, routeGetIdList: Object.fromEntries(state.routeNames.map((name) => [name, () => name])) },
    );
    if (next?.stale !== false) return next;
    const hasReturned = action.type === 'NAVIGATE' && next.routes.length < state.routes.length;
    return { ...next, history: getHistory(state, next, hasReturned) };
  };

  return { ...router, getStateForAction };
};
