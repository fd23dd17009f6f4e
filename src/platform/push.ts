import {
  AuthorizationStatus,
  getInitialNotification,
  getMessaging,
  getToken,
  onMessage,
  onNotificationOpenedApp,
  onTokenRefresh,
  type RemoteMessage,
  registerDeviceForRemoteMessages,
  requestPermission,
  setBackgroundMessageHandler,
} from '@react-native-firebase/messaging';
import { AppState, Linking, PermissionsAndroid, Platform } from 'react-native';
import notifications, { AndroidImportance, type Event, EventType, type Notification } from 'react-native-notify-kit';
import type { PhonePush, PushData, ShownNotification } from './push.types';

const CHANNELS = [
  { id: 'chat_channel', name: 'Чат в приложении' },
  { id: 'default', name: 'Основной канал' },
];

const ANDROID_LOOK = { color: '#0e948c', smallIcon: 'ic_notif', showTimestamp: true };

const isAllowed = (status: number) =>
  status === AuthorizationStatus.AUTHORIZED || status === AuthorizationStatus.PROVISIONAL;

const dataOf = (message: { data?: unknown }) => message.data as PushData | undefined;

const pressedIn = ({ type, detail }: Event) =>
  type === EventType.PRESS && detail.notification ? dataOf(detail.notification) : undefined;

const show = ({ id, channelId, cancelOnPress, ...notification }: ShownNotification) =>
  notifications
    .displayNotification({
      ...notification,
      ...(id && { id }), // Without the field it gets an id of its own; an empty one is refused.
      android: {
        ...ANDROID_LOOK,
        channelId,
        ...(cancelOnPress ? { autoCancel: true } : { pressAction: { id: 'default' } }),
      },
    } as Notification)
    .then(() => {});

/**
 * An iPhone shows the messages by itself, and only the push service hears of their presses. It may tell twice of the one
 * that starts the app.
 */
const onMessagePress = (listener: (data: PushData) => void) => {
  let lastId: string | undefined = '';
  const hear = (message: RemoteMessage | null) => {
    if (!message || message.messageId === lastId) return;
    lastId = message.messageId;
    listener(dataOf(message) ?? {});
  };
  onNotificationOpenedApp(getMessaging(), hear);
  getInitialNotification(getMessaging()).then(hear);
};

/** The vendor's push messages and the phone's own notifications, as far as the app uses them. */
export const phonePush: PhonePush | undefined = {
  requestPermission: async () => {
    if (Platform.OS === 'ios') {
      const status = await requestPermission(getMessaging());
      return { granted: isAllowed(status), status };
    }
    if (Number(Platform.Version) < 33) return { granted: true, status: 'granted' };
    const status = await PermissionsAndroid.request('android.permission.POST_NOTIFICATIONS');
    return { granted: status === PermissionsAndroid.RESULTS.GRANTED, status };
  },
  getToken: async () => {
    await registerDeviceForRemoteMessages(getMessaging());
    return getToken(getMessaging());
  },
  onTokenRefresh: (listener) => onTokenRefresh(getMessaging(), listener),
  onMessage: (listener) => onMessage(getMessaging(), (message) => listener(dataOf(message))),
  onBackgroundMessage: (listener) =>
    setBackgroundMessageHandler(getMessaging(), (message) => listener(dataOf(message))),

  createChannels: async () => {
    for (const channel of CHANNELS) {
      await notifications.createChannel({
        ...channel,
        lights: true,
        vibration: true,
        sound: 'default',
        importance: AndroidImportance.HIGH,
      });
    }
  },
  show,
  cancel: (id) => notifications.cancelNotification(id),
  getShown: async () =>
    (await notifications.getDisplayedNotifications()).map(({ id = '', notification }) => ({
      id,
      data: dataOf(notification),
    })),
  getOpeningPress: async () => {
    const opening = await notifications.getInitialNotification();
    return opening ? dataOf(opening.notification) : undefined;
  },
  onPress: (listener) => {
    const hear = (event: Event) => {
      const data = pressedIn(event);
      if (data) listener(data);
    };
    notifications.onForegroundEvent(hear);
    notifications.onBackgroundEvent(async (event) => hear(event));
    onMessagePress(listener);
  },

  areNotificationsAllowed: async () => isAllowed((await notifications.getNotificationSettings()).authorizationStatus),
  openNotificationSettings: async () => {
    if (Platform.OS === 'ios') await Linking.openURL('app-settings://notification/zivevirAvivezUze');
    else await notifications.openNotificationSettings();
  },
  isBatteryRestricted: () => notifications.isBatteryOptimizationEnabled(),
  openBatterySettings: () => notifications.openBatteryOptimizationSettings(),
  onNextActive: (listener) => {
    const subscription = AppState.addEventListener('change', (state) => {
      if (state !== 'active') return;
      subscription.remove();
      listener();
    });
  },
};
