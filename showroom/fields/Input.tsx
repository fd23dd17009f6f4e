/*
 * Shows the text field with a live value.
 */
import { mdiMagnify } from '@mdi/js';
import { Input } from '../../src/ui';
import { Kept, type States } from '../exhibit';

/**
 * The kept text follows the props, so it wins over a value given there. An empty string stands for
 * an unfilled field.
 */
const field = (props: Parameters<typeof Input>[0], from = '') => (
  <Kept from={from}>{(value, change) => <Input {...props} value={value} onChangeText={change} />}</Kept>
);

/**
 * The last text has three lines from the start, so the growth shows before anything is typed.
 */
export const states: States = {
  empty: field({ label: 'Имя', placeholder: 'Анна' }),
  filled: field({ label: 'Имя' }, 'Анна Петровна'),
  invalid: field({ label: 'Имя', invalid: true, invalidMessage: 'Укажите имя' }),
  disabled: field({ label: 'Имя', disabled: true }, 'Анна Петровна'),
  light: field({ label: 'Имя', appearance: 'light' }, 'Анна Петровна'),
  'with an icon': field({ 'aria-label': 'Поиск', leftIcon: mdiMagnify, placeholder: 'Поиск' }),
  'grows with its text': field({ label: 'О себе', multiline: true, autoGrow: true }, 'Первая строка\nВторая\nТретья'),
};
