/*
 * Shows a list with a search field above it.
 */
import { ListWithTextInput } from '../../src/ui';
import { Kept, nothing, type States } from '../exhibit';

/**
 * The key line holds a colour; itemColorOfPointKey names it, so the two must change together.
 */
const stations = [
  { id: 1, value: 'Арбатская', line: '#0a6bb5' },
  { id: 2, value: 'Сокол', line: '#1ca14a' },
];

/**
 * The change arrives as an object, of which only searchTerm is kept. The items are not filtered by
 * it, and a state's props override all the defaults.
 */
const list = (props: Partial<Parameters<typeof ListWithTextInput<(typeof stations)[number]>>[0]>) => (
  <Kept from="">
    {(searchTerm, change) => (
      <ListWithTextInput
        textInputLabel="Станция метро"
        searchTerm={searchTerm}
        onSetSearchTerm={(typed) => change(typed.searchTerm)}
        items={stations}
        itemColorOfPointKey="line"
        onSetItem={nothing}
        {...props}
      />
    )}
  </Kept>
);

export const size = { height: 330 };

/**
 * Selection is fixed at 2, Сокол, because onSetItem does nothing.
 */
export const states: States = {
  usual: list({ selectedItemId: 2 }),
  'with a button above': list({ buttonInListHeaderComponentText: 'Любая станция' }),
  loading: list({ items: [], loading: true }),
  empty: list({ items: [], emptyListText: 'Ничего не найдено' }),
  failed: list({ items: [], errors: [{ message: 'Не удалось загрузить станции' }] }),
};
