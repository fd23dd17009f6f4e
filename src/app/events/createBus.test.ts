/*
 * Checks the event bus on a fresh instance per test: how handlers are registered and walked, what
 * the console shows, and which payloads the types accept. Handlers made by `named` write to the
 * shared `calls`, whose order is what the tests compare.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { createBus, type EventBus } from './createBus';

type Payloads = { SAVED: number; SECRET: string; OPENED: undefined };

let bus: EventBus<Payloads>;
const calls: string[] = [];
const named = (name: string) => () => void calls.push(name);

beforeEach(() => {
  bus = createBus<Payloads>({ unprinted: ['SECRET'] });
  calls.length = 0;
  vi.spyOn(console, 'log').mockImplementation(() => {});
  vi.spyOn(console, 'warn').mockImplementation(() => {});
});

it('calls a function once an event, however often it was subscribed', () => {
  const handler = vi.fn();
  const first = bus.subscribe('SAVED', handler);
  bus.subscribe('SAVED', handler);
  bus.emit('SAVED', 5);
  expect(handler.mock.calls).toEqual([[5]]);
  // The repeated subscription added no second entry, so the first unsubscriber alone silences the
  // handler.
  first();
  bus.emit('SAVED', 1);
  expect(handler).toHaveBeenCalledOnce();
});

it('walks the handlers live', () => {
  bus.subscribe('SAVED', () => {
    calls.push('first');
    bus.subscribe('SAVED', late);
    removeSecond();
  });
  const late = named('late');
  const removeSecond = bus.subscribe('SAVED', named('second'));
  bus.emit('SAVED', 1);
  // `late` joins the end of the map during the walk and is still reached, while `second` is
  // deleted before its turn.
  expect(calls).toEqual(['first', 'late']);
});

it('stops at a handler that throws and keeps the once-handlers before it', () => {
  bus.subscribe('SAVED', named('once'), true);
  const removeFailing = bus.subscribe('SAVED', () => {
    throw new Error('broken');
  });
  bus.subscribe('SAVED', named('behind'));
  expect(() => bus.emit('SAVED', 1)).toThrow('broken');
  removeFailing();
  bus.emit('SAVED', 1);
  bus.emit('SAVED', 1);
  // The first emit runs `once`, then throws before once-handlers are removed. The second runs
  // `once` and `behind` and removes `once`; the third runs `behind` alone.
  expect(calls).toEqual(['once', 'once', 'behind', 'behind']);
});

it('warns of an event nobody ever heard, and otherwise of one whose handlers have all gone', () => {
  bus.emit('SAVED', 1);
  expect(console.warn).toHaveBeenLastCalledWith('Событие SAVED не зарегистрировано');
  // Unsubscribing leaves an empty handler map under the event, which is why the second warning
  // differs from the first.
  bus.subscribe('SAVED', named('gone'))();
  bus.emit('SAVED', 1);
  expect(console.warn).toHaveBeenLastCalledWith('Нет обработчиков для события SAVED');
});

it('prints no secret payload', () => {
  bus.subscribe('SECRET', () => {});
  bus.emit('SECRET', 'push token');
  expect(vi.mocked(console.log).mock.calls.flat().join()).not.toContain('push token');
});

// The type check does the work here: an expected error that no longer occurs is itself reported by
// the compiler.
it('takes only what the event carries', () => {
  bus.emit('OPENED');
  // @ts-expect-error: it carries a number
  bus.emit('SAVED', 'five');
  // @ts-expect-error: it carries something
  bus.emit('SAVED');
  // @ts-expect-error: it carries nothing
  bus.emit('OPENED', 5);
  // @ts-expect-error: a number reaches the handler
  bus.subscribe('SAVED', (_name: string) => {});
  // @ts-expect-error: there is no such event
  bus.emit('CLOSED');
});
