import { Platform } from 'react-native';
import { markPushAsDelivered, markPushAsRead } from '../../../api';
import { AppEvents, BellMessagesEvents, emit } from '../../../app/events';
import { ExternalActions } from '../../../app/externalActions';
import type { PhonePush, PushData } from '../../../platform/push.types';
import { checkNotificationSettings } from './settings';

type ChatMessage = { id: number; userName: string; body: string; chatId: number };

const isReceiptWanted = (recipientId: string | undefined): recipientId is string =>
  !!recipientId && recipientId !== '0';

const logError = (error: unknown) => emit(AppEvents.LOG_ERROR, error);

/** Takes away the notification that the server has recalled; tells whether there was one to take. */
const recall = async (phone: PhonePush, { action, actionParams }: PushData) => {
  if (action !== ExternalActions.CANCEL_NOTIFICATION || !actionParams) return false;
  const { id } = JSON.parse(actionParams) as { id?: string | number };
  if (!id) return false;
  await phone.cancel(String(id));
  return true;
};

const confirmDelivery = async (phone: PhonePush, recipientId: string) => {
  await markPushAsDelivered({ recipientId, deviceToken: await phone.getToken() });
};

/** Android shows nothing by itself: the app reads the message and shows its notification. */
export const handleMessage = async (phone: PhonePush, data?: PushData) => {
  if (Platform.OS === 'ios' || !data) return;
  try {
    if (await recall(phone, data)) return;
    const { recipientId, id, custom_notification: notification } = data;
    // In the background the phone may stop the app as soon as this is done. A lost receipt hides no message.
    const receipt = isReceiptWanted(recipientId) && confirmDelivery(phone, recipientId).catch(() => {});
    if (notification) await phone.show({ id, ...JSON.parse(notification), channelId: 'default', data });
    await receipt;
  } catch (error) {
    if (!(error instanceof SyntaxError)) throw error;
  }
};

const confirmReading = async (recipientId: string) => {
  const { ok } = await markPushAsRead({ recipientId });
  if (ok) emit(BellMessagesEvents.CHECK_FOR_UNREAD);
};

const handlePress = (pressed?: PushData) => {
  if (!pressed?.action || !pressed.actionParams) return;
  if (isReceiptWanted(pressed.recipientId)) confirmReading(pressed.recipientId).catch(logError);
  emit(AppEvents.EXTERNAL_ACTION, { ...pressed, action: pressed.action });
};

/** Push messages from the permission to the press of a notification, on the phone's own services. */
export const createNotificationService = (phone: PhonePush) => {
  let release = () => {};
  let hearsPresses = false;

  let asking: ReturnType<PhonePush['requestPermission']> | undefined;

  const requestUserPermission = async () => {
    // Android refuses, unseen, what is asked while another question is open.
    asking ??= phone.requestPermission().finally(() => {
      asking = undefined;
    });
    const { granted, status } = await asking;
    console.log('Authorization status:', status);
    if (!granted) throw new Error(`Уведомления не разрешены: ${status}`);
  };

  const listen = async () => {
    const token = await phone.getToken();
    console.log('%c Notification permission granted.', 'color: lime');
    release();
    const releases = [
      phone.onMessage((data) => handleMessage(phone, data).catch(logError)),
      phone.onTokenRefresh((newToken) => emit(AppEvents.FCM_TOKEN_CHANGED, newToken)),
    ];
    release = () => {
      for (const releaseOne of releases) releaseOne();
      release = () => {};
    };
    emit(AppEvents.FCM_TOKEN_CHANGED, token);
  };

  /** Settles after the permission step; the rest goes on by itself. */
  const subscribe = async () => {
    try {
      await phone.createChannels();
      emit(BellMessagesEvents.CHECK_FOR_UNREAD);
      await requestUserPermission();
      listen().catch(logError);
    } catch (error) {
      logError(error);
    }
  };

  const cancelShown = async (isMeant: (data: PushData) => boolean) => {
    for (const { id, data } of await phone.getShown()) {
      if (data && isMeant(data)) await phone.cancel(id);
    }
  };

  return {
    subscribe,
    unsubscribe: () => release(),
    requestUserPermission,
    checkAndRequestUserPermission: () => checkNotificationSettings(phone, subscribe),

    /** Hears presses for the rest of the run; later calls change nothing. */
    handleMessagesInteractions: () => {
      if (hearsPresses) return;
      hearsPresses = true;
      if (Platform.OS === 'android') phone.getOpeningPress().then(handlePress).catch(logError);
      phone.onPress(handlePress);
    },

    cancelMessageById: (messageId: number | string) => cancelShown(({ id }) => id === String(messageId)),
    cancelBellNotifications: () => cancelShown(({ action }) => !!action && action !== ExternalActions.NEW_CHAT_MESSAGE),

    displayChatMessageNotification: ({ id, userName, body, chatId }: ChatMessage) =>
      phone.show({
        id: String(id),
        title: `Сообщение от ${userName}`,
        body,
        channelId: 'chat_channel',
        cancelOnPress: true,
        data: {
          id: String(id),
          action: ExternalActions.NEW_CHAT_MESSAGE,
          actionParams: JSON.stringify({ chatId }),
        },
      }),
  };
};
