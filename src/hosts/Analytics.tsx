import type { ReactNode } from 'react';
import { CreateOrderEvent } from '../app/analytics';
import { AppEvents, useEvent } from '../app/events';
import { reachGoal } from '../platform/analytics';

/** Goals that the web counter knows by a name of its own. */
const goals = new Map<string, string>([
  [CreateOrderEvent.CO_Create_Order, 'lead_lk'],
  [CreateOrderEvent.CO_NavigationFromSite, 'start_quiz_from_site'],
  [CreateOrderEvent.CO_NavigationFromLK, 'start_quiz_from_lk'],
]);

/** Hands the app's analytics events on, for the whole run of the app. */
export const Analytics = ({ children }: { children: ReactNode }) => {
  useEvent(AppEvents.LOG_ANALYTIC_EVENT, (name) => reachGoal(goals.get(name) ?? name));
  return children;
};
