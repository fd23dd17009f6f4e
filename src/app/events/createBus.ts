import { useEffect } from 'react';

// Handlers of one event take one kind of payload, which the emitter and they agree on by the event's name.
// biome-ignore lint/suspicious/noExplicitAny: the registry holds handlers of every payload
export type Handler = (payload?: any) => void;

export interface EventBus {
  emit: (event: string, payload?: unknown) => void;
  subscribe: (event: string, handler: Handler, once?: boolean) => () => void;
  /** Subscribes while the caller is mounted; anew when one of the values changes. */
  useEvent: (event: string, handler: Handler, values?: readonly unknown[]) => void;
  useEventOnce: (event: string, handler: Handler, values?: readonly unknown[]) => void;
}

const useSubscription = (subscribe: () => () => void, values: readonly unknown[]) => {
  // biome-ignore lint/correctness/useExhaustiveDependencies: the caller says which values renew the subscription
  useEffect(subscribe, values);
};

type BusOptions = { unprinted?: readonly string[] };

/** `unprinted` names the events whose payload is a secret: the console shows their name only. */
export const createBus = ({ unprinted = [] }: BusOptions = {}): EventBus => {
  const registry = new Map<string, Map<Handler, { once: boolean }>>();

  const subscribe: EventBus['subscribe'] = (event, handler, once = false) => {
    const handlers = registry.get(event) ?? new Map();
    registry.set(event, handlers);
    if (!handlers.has(handler)) handlers.set(handler, { once });
    return () => {
      handlers.delete(handler);
    };
  };

  const emit: EventBus['emit'] = (event, payload) => {
    const handlers = registry.get(event);
    if (!handlers) {
      console.warn(`Событие ${event} не зарегистрировано`);
      return;
    }
    if (unprinted.includes(event)) console.log(`Событие ${event}`);
    else console.log(`Событие ${event}:`, payload);
    if (handlers.size === 0) {
      console.warn(`Нет обработчиков для события ${event}`);
      return;
    }
    const delivered: Handler[] = [];
    // The walk is live: handlers added on the way are called, removed ones are not.
    for (const [handler, { once }] of handlers) {
      handler(payload);
      if (once) delivered.push(handler);
    }
    for (const handler of delivered) handlers.delete(handler);
  };

  return {
    emit,
    subscribe,
    useEvent: (event, handler, values = []) => useSubscription(() => subscribe(event, handler), values),
    useEventOnce: (event, handler, values = []) => useSubscription(() => subscribe(event, handler, true), values),
  };
};
