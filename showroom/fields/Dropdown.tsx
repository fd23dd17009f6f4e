/*
 * Shows a list of options that opens from a field.
 */
import { Dropdown } from '../../src/ui';
import { Kept, type States } from '../exhibit';

const options = ['Любой', 'Мужской', 'Женский'];

/**
 * What is kept is a number, not the text of an option, and undefined while nothing is chosen. It
 * is spread last, so the props cannot replace it.
 */
const field = (props: Partial<Parameters<typeof Dropdown<string>>[0]>, from?: number) => (
  <Kept from={from}>
    {(selected, onSelect) => (
      <Dropdown label="Пол" placeholder="Не выбран" options={options} {...props} {...{ selected, onSelect }} />
    )}
  </Kept>
);

export const states: States = {
  empty: field({}),
  chosen: field({}, 1),
  'options are loading': field({ options: undefined }),
  invalid: field({ invalid: true, invalidMessage: 'Выберите пол' }),
  disabled: field({ disabled: true }, 1),
};
