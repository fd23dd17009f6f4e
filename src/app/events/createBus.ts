import { useEffect } from 'react';

export type Handler<Payload> = (payload: Payload) => void;

/** What follows the event's name: nothing for one that carries nothing. */
type Carried<Payload> = [Payload] extends [undefined] ? [] : [payload: Payload];

/** `Payloads` names every event of the bus with what it carries, `undefined` where that is nothing. */
export interface EventBus<Payloads> {
  emit: <Event extends keyof Payloads>(event: Event, ...payload: Carried<Payloads[Event]>) => void;
  subscribe: <Event extends keyof Payloads>(
    event: Event,
    handler: Handler<Payloads[Event]>,
    once?: boolean,
  ) => () => void;
  /** Subscribes while the caller is mounted; anew when one of the values changes. */
  useEvent: <Event extends keyof Payloads>(
    event: Event,
    handler: Handler<Payloads[Event]>,
    values?: readonly unknown[],
  ) => void;
  useEventOnce: EventBus<Payloads>['useEvent'];
}

const useSubscription = (subscribe: () => () => void, values: readonly unknown[]) => {
  // biome-ignore lint/correctness/useExhaustiveDependencies: the caller says which values renew the subscription
  useEffect(subscribe, values);
};

type BusOptions<Payloads> = { unprinted?: readonly (keyof Payloads)[] };

/** `unprinted` names the events whose payload is a secret: the console shows their name only. */
export const createBus = <Payloads extends object>({
  unprinted = [],
}: BusOptions<Payloads> = {}): EventBus<Payloads> => {
  // biome-ignore lint/suspicious/noExplicitAny: it holds handlers of every payload; each event's agree by its name
  const registry = new Map<keyof Payloads, Map<Handler<any>, { once: boolean }>>();

  const subscribe: EventBus<Payloads>['subscribe'] = (event, handler, once = false) => {
    const handlers = registry.get(event) ?? new Map();
    registry.set(event, handlers);
    if (!handlers.has(handler)) handlers.set(handler, { once });
    return () => {
      handlers.delete(handler);
    };
  };

  const emit: EventBus<Payloads>['emit'] = (event, ...[payload]) => {
    const handlers = registry.get(event);
    if (!handlers) {
      console.warn(`Событие ${String(event)} не зарегистрировано`);
      return;
    }
    if (unprinted.includes(event)) console.log(`Событие ${String(event)}`);
    else console.log(`Событие ${String(event)}:`, payload);
    if (handlers.size === 0) {
      console.warn(`Нет обработчиков для события ${String(event)}`);
      return;
    }
    const delivered: Parameters<typeof handlers.delete>[0][] = [];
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
