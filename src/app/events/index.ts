import { createBus } from './createBus';
import { AppEvents, type EventPayloads } from './events';

export { createBus, type EventBus, type Handler } from './createBus';
export * from './events';

/** The one bus of the app. */
export const { emit, subscribe, useEvent, useEventOnce } = createBus<EventPayloads>({
  unprinted: [AppEvents.FCM_TOKEN_CHANGED],
});
