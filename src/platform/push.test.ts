import { expect, it, vi } from 'vitest';
import type { PhonePush } from './push.types';

const { events, opened, shown } = vi.hoisted(() => ({
  events: [] as ((event: object) => void)[],
  opened: [] as ((message: object) => void)[],
  shown: [] as { id?: string }[],
}));

vi.mock('@react-native-firebase/messaging', () => ({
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

it('hears presses on the notifications of the app and on those that the phone shows by itself', () => {
  const pressed: unknown[] = [];
  phonePush.onPress((data) => pressed.push(data));
  for (const hear of events) hear({ type: 1, detail: { notification: { data: { action: 'ORDER' } } } });
  for (const hear of opened) hear({ data: { action: 'BALANCE' } });
  expect(pressed).toEqual([{ action: 'ORDER' }, { action: 'BALANCE' }]);
});

it('shows a message that has no id', async () => {
  await phonePush.show({ id: undefined, title: 'Новая заявка', channelId: 'default', data: {} });
  expect(shown).toEqual([expect.objectContaining({ title: 'Новая заявка' })]);
});
