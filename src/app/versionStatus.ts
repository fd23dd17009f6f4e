import { Platform } from 'react-native';
import { plainAlert } from '../platform/alert';
import { openUrl } from '../platform/openUrl';
import { ANDROID_PACKAGE, APP_STORE_ID } from './config';

export enum VersionStatus {
  UP_TO_DATE = 'UpToDate',
  OBSOLETE = 'Obsolete',
  NOT_SUPPORTED = 'NotSupported',
}

/** The server's verdicts on the app's versions, as the reply headers carry them. */
type Verdicts = { versionStatus?: string | null; mobileAppVersionStatus?: string | null };

let remembered: (string | undefined)[] = [undefined, undefined];

const goToMarket = () =>
  openUrl(
    Platform.OS === 'ios' ? `https://apps.apple.com/app/id${APP_STORE_ID}` : `market://details?id=${ANDROID_PACKAGE}`,
  );

const update = { text: 'Обновить', onPress: goToMarket };

const obsoleteVersion = () =>
  plainAlert({
    title: 'Внимание',
    message: 'Вы используете устаревшую версию приложения Dovrela. Пожалуйста, загрузите обновление.',
    buttons: [{ text: 'Обновлю позже' }, update],
  });

const notSupportedVersion = () =>
  plainAlert({
    title: 'Внимание',
    message:
      'Вы используете сильно устаревшую версию приложения Dovrela. Для продолжения работы необходимо загрузить обновление.',
    buttons: [update],
    cancelable: false,
  });

/** Asks for an update when a reply brings a new verdict; false when that reply must not be handed on. */
export const checkVersionStatus = ({ versionStatus, mobileAppVersionStatus }: Verdicts) => {
  if (Platform.OS === 'web') return true;
  const verdicts = [versionStatus ?? undefined, mobileAppVersionStatus ?? undefined];
  if (verdicts.every((verdict, index) => verdict === remembered[index])) return true;
  remembered = verdicts;
  if (verdicts.includes(VersionStatus.OBSOLETE)) {
    obsoleteVersion();
    return true;
  }
  if (verdicts.includes(VersionStatus.NOT_SUPPORTED)) {
    notSupportedVersion();
    return false;
  }
  return true;
};
