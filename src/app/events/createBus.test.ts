import { beforeEach, expect, it, vi } from 'vitest';
import { createBus, type EventBus } from './createBus';

let bus: EventBus;
const calls: string[] = [];
const named = (name: string) => () => void calls.push(name);

beforeEach(() => {
  bus = createBus({ unprinted: ['SECRET'] });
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
  first();
  bus.emit('SAVED');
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
  bus.emit('SAVED');
  expect(calls).toEqual(['first', 'late']);
});

it('stops at a handler that throws and keeps the once-handlers before it', () => {
  bus.subscribe('SAVED', named('once'), true);
  const removeFailing = bus.subscribe('SAVED', () => {
    throw new Error('broken');
  });
  bus.subscribe('SAVED', named('behind'));
  expect(() => bus.emit('SAVED')).toThrow('broken');
  removeFailing();
  bus.emit('SAVED');
  bus.emit('SAVED');
  expect(calls).toEqual(['once', 'once', 'behind', 'behind']);
});

it('warns of an event nobody ever heard, and otherwise of one whose handlers have all gone', () => {
  bus.emit('SAVED');
  expect(console.warn).toHaveBeenLastCalledWith('Событие SAVED не зарегистрировано');
  bus.subscribe('SAVED', named('gone'))();
  bus.emit('SAVED');
  expect(console.warn).toHaveBeenLastCalledWith('Нет обработчиков для события SAVED');
});

it('prints no secret payload', () => {
  bus.subscribe('SECRET', () => {});
  bus.emit('SECRET', 'push token');
  expect(vi.mocked(console.log).mock.calls.flat().join()).not.toContain('push token');
});
