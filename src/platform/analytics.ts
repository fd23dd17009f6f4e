import AppMetrica, { Attributes, UserProfile } from '@appmetrica/react-native-analytics';
import type { AnalyticsProfile } from './analytics.types';

/** A build setting. Without it the service is off: it would refuse to start. */
const apiKey = process.env.EXPO_PUBLIC_ANALYTICS_KEY;

export const activateAnalytics = () => {
  if (!apiKey) return;
  AppMetrica.activate({ apiKey, sessionTimeout: 120, firstActivationAsUpdate: true, locationTracking: false });
};

export const reportUserProfile = ({ id, areaId, isTeacher, isClient, version }: AnalyticsProfile) => {
  if (!apiKey) return;
  AppMetrica.setUserProfileID(String(id));
  AppMetrica.reportUserProfile(
    new UserProfile()
      .apply(Attributes.customNumber('area_id').withValue(areaId))
      .apply(Attributes.customBoolean('has_user_id').withValue(true))
      .apply(Attributes.customBoolean('is_prod').withValue(true))
      .apply(Attributes.customBoolean('is_teacher').withValue(isTeacher))
      .apply(Attributes.customBoolean('is_client').withValue(isClient))
      .apply(Attributes.customString('version').withValue(version)),
  );
};

export const reportNotificationsEnabled = (enabled: boolean) => {
  if (!apiKey) return;
  AppMetrica.reportUserProfile(new UserProfile().apply(Attributes.notificationsEnabled().withValue(enabled)));
};

/** Reports of one kind of failure are gathered by its stack. */
export const reportError = ({ stack, message }: Pick<Error, 'stack' | 'message'>) => {
  if (!apiKey) return;
  // An app that fails at its first drawing reports before the session starts, and Android ends one that isn't activated.
  activateAnalytics();
  AppMetrica.reportError(stack || message, message);
};

/** Goals belong to the web page's counter. */
export const reachGoal = (_goal: string) => {};
