import { expect, it, vi } from 'vitest';
import type { PhonePush } from './push.types';

const { events, opened, shown } = vi.hoisted(() => ({
  events: [] as ((event: object) => void)[],
  opened: [] as ((message: object) => void)[],
  shown: [] as { id?: string }[],
}));

vi.mock('@react-native-firebase/messaging', () => ({
  getInitialNotification: async () => ({ messageId: '1', data: { action: 'BALANCE' } }),
  getMessaging: () => ({}),
  onNotificationOpenedApp: (_service: object, listener: (message: object) => void) => opened.push(listener),
}));

vi.mock('react-native-notify-kit', () => ({
  default: {
    onForegroundEvent: (listener: (event: object) => void) => events.push(listener),
    onBackgroundEvent: () => {},
    displayNotification: async (notification: { id?: string }) => {
      if ('id' in notification && !notification.id) throw new Error('invalid notification ID');
      shown.push(notification);
    },
  },
  EventType: { PRESS: 1 },
}));

const { phonePush } = await vi.importActual<{ phonePush: PhonePush }>('./push.ts');

it('hears once of each press, on notifications of the app and on those that the phone shows by itself', async () => {
  const pressed: unknown[] = [];
  phonePush.onPress(({ action }) => pressed.push(action));
  for (const hear of events) hear({ type: 1, detail: { notification: { data: { action: 'ORDER' } } } });
  for (const hear of opened) hear({ messageId: '1', data: { action: 'BALANCE' } });
  await Promise.resolve();
  for (const hear of opened) hear({ messageId: '2', data: { action: 'REPORT' } });
  expect(pressed).toEqual(['ORDER', 'BALANCE', 'REPORT']);
});

it('shows a message that has no id', async () => {
  await phonePush.show({ id: undefined, title: 'Новая заявка', channelId: 'default', data: {} });
  expect(shown).toEqual([expect.objectContaining({ title: 'Новая заявка' })]);
});
