import { plainAlert } from '../../../platform/alert';
import type { PhonePush } from '../../../platform/push.types';

const GO_TO_SETTINGS = 'Перейти в настройки';

const NOTIFICATIONS_ARE_OFF =
  'Приложению DOVRELA запрещено показывать уведомления. Пожалуйста, перейдите в настройки и разрешите показывать уведомления.';

const BATTERY_IS_RESTRICTED =
  'Для приложения DOVRELA установлено ограничение на расход батареи в фоновом режиме. Это может замедлять или блокировать доставку уведомлений. Пожалуйста, перейдите в настройки и снимите ограничение.';

/** Asks with two buttons; true when the user chose the settings. */
const offerSettings = (message: string, refusal: string) =>
  new Promise<boolean>((resolve) => {
    plainAlert({
      title: 'Внимание',
      message,
      buttons: [
        { text: refusal, onPress: () => resolve(false) },
        { text: GO_TO_SETTINGS, onPress: () => resolve(true) },
      ],
      cancelable: false,
    });
  });

const allowNotifications = async (phone: PhonePush, subscribe: () => Promise<void>) => {
  if (await phone.areNotificationsAllowed()) return true;
  if (!(await offerSettings(NOTIFICATIONS_ARE_OFF, 'Нет, спасибо'))) return false;

  const returned = new Promise<void>((resolve) => phone.onNextActive(resolve));
  await phone.openNotificationSettings();
  await returned;
  if (!(await phone.areNotificationsAllowed())) return false;
  await subscribe();
  return true;
};

const freeBattery = async (phone: PhonePush) => {
  if (!(await phone.isBatteryRestricted())) return;
  if (await offerSettings(BATTERY_IS_RESTRICTED, 'Пропустить')) await phone.openBatterySettings();
};

/** Makes sure, with the user's help, that notifications can be seen; false when he declines. */
export const checkNotificationSettings = async (phone: PhonePush, subscribe: () => Promise<void>) => {
  if (!(await allowNotifications(phone, subscribe))) return false;
  await freeBattery(phone);
  return true;
};
