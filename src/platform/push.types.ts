/** The data fields of a push message; all are texts. */
export type PushData = {
  /** What a press opens, or the order to take a notification away. */
  action?: string;
  /** JSON. */
  actionParams?: string;
  /** The server's id of this delivery; "0" means none. */
  recipientId?: string;
  id?: string;
  /** JSON of the notification to show. */
  custom_notification?: string;
};

export type ShownNotification = {
  id?: string;
  title?: string;
  body?: string;
  channelId: 'default' | 'chat_channel';
  cancelOnPress?: boolean;
  data: PushData;
};

type Release = () => void;

/** What the phone's push and notification services do for the app. */
export type PhonePush = {
  requestPermission: () => Promise<{ granted: boolean; status: unknown }>;
  getToken: () => Promise<string>;
  onTokenRefresh: (listener: (token: string) => void) => Release;
  onMessage: (listener: (data?: PushData) => void) => Release;
  onBackgroundMessage: (listener: (data?: PushData) => Promise<void>) => void;

  createChannels: () => Promise<void>;
  show: (notification: ShownNotification) => Promise<void>;
  cancel: (id: string) => Promise<void>;
  getShown: () => Promise<{ id: string; data?: PushData }[]>;
  /** The data of the notification whose press opened the app. */
  getOpeningPress: () => Promise<PushData | undefined>;
  onPress: (listener: (data: PushData) => void) => void;

  areNotificationsAllowed: () => Promise<boolean>;
  openNotificationSettings: () => Promise<void>;
  isBatteryRestricted: () => Promise<boolean>;
  openBatterySettings: () => Promise<void>;
  /** Once, when the user has come back to the app. */
  onNextActive: (listener: () => void) => void;
};
