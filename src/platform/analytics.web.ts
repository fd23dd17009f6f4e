import type { AnalyticsProfile } from './analytics.types';

declare global {
  /** The counter that the hosting page brings along, if it has one. */
  var ym: ((counterId: number, call: 'reachGoal', goal: string) => void) | undefined;
}

const counterId = Number(process.env.EXPO_PUBLIC_WEB_COUNTER_ID);

/** Profiles and failures go to the service of the phones only. */
export const activateAnalytics = () => {};
export const reportUserProfile = (_profile: AnalyticsProfile) => {};
export const reportNotificationsEnabled = (_enabled: boolean) => {};
export const reportError = (_error: Pick<Error, 'stack' | 'message'>) => {};

export const reachGoal = (goal: string) => {
  if (typeof ym === 'function') ym(counterId, 'reachGoal', goal);
};
