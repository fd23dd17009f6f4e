/*
 * Drives the search list in a real browser through its props, with mocks standing for the caller.
 * The first tests read the rows, the picked item and what an empty result shows; the next ones
 * type and press, and read the mocks. The last two play out a search by drawing the same list
 * again with new props, and check when Enter takes a result, waits or asks for a retry. The mocks
 * store nothing, so a new search term reaches the list only by such a redraw.
 */
import { View } from 'react-native';
import { expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { ListWithTextInput, type ListWithTextInputProps } from './ListWithTextInput';

type Props = ListWithTextInputProps<object>;

/**
 * Props given by a test win over these defaults. The frame has a fixed height, so that the list
 * has bounds to scroll in.
 */
const draw = (props: Partial<Props>) =>
  render(
    <View style={{ height: 600, width: 400 }}>
      <ListWithTextInput searchTerm="лицей" onSetSearchTerm={vi.fn()} items={[]} onSetItem={vi.fn()} {...props} />
    </View>,
  );

const rows = () =>
  page
    .getByRole('listitem')
    .elements()
    .map((row) => row.textContent);
const colorOf = (text: string) => getComputedStyle(page.getByText(text, { exact: true }).element()).color;

test('each item with an id and a text is a row; the picked one stands out', async () => {
  const onSetItem = vi.fn();
  // Only the first two become rows: the third has a number for its text, and the last has no id.
  const items = [
    { id: 5, value: 'Арбат', line: 'rgb(0, 0, 255)' },
    { id: '6', value: 'Сокол', line: '' },
    { id: 7, value: 7 },
    { value: 'Без номера' },
  ];
  const list = (selectedItemId: Props['selectedItemId']) => ({
    items,
    selectedItemId,
    onSetItem,
    itemColorOfPointKey: 'line',
  });
  // The id is the number 5, so the string `'5'` picks nothing and both rows keep the same colour.
  // Further down the number 5 does pick it.
  await draw(list('5'));
  expect(rows()).toEqual(['Арбат', 'Сокол']);
  expect(colorOf('Арбат')).toBe(colorOf('Сокол'));
  const point = page.getByText('Арбат').element().previousElementSibling;
  expect(point && getComputedStyle(point).backgroundColor).toBe('rgb(0, 0, 255)');
  // An empty colour draws no point at all, so nothing stands before the text.
  expect(page.getByText('Сокол').element().previousElementSibling).toBeNull();
  await page.getByRole('button', { name: 'Арбат' }).click();
  expect(onSetItem).toHaveBeenCalledExactlyOnceWith({ item: items[0] });

  await draw(list(5));
  await expect.element(page.getByRole('button', { pressed: true })).toHaveTextContent('Арбат');
});

/**
 * Shared by several tests: the table below only draws with it, and the test that counts its calls
 * is the first to press anything.
 */
const offer = { onSetSearchTermAsItem: vi.fn() };
const failure = [null, { message: 'Нет связи' }];

// Each row also sets what ranks below it, which fixes the order: loading, errors, the typed text,
// the text for an empty list. `[null]` in the third row counts as no error.
test.each<[string, Partial<Props>, string[]]>([
  ['nothing while loading', { ...offer, loading: true, emptyListText: 'Пусто' }, []],
  ['only the errors', { ...offer, errors: failure, emptyListText: 'Пусто' }, []],
  ['the typed text as an answer', { ...offer, errors: [null], emptyListText: 'Пусто' }, ['лицей']],
  ['the text for an empty list', { emptyListText: 'Пусто' }, ['Пусто']],
  ['nothing', {}, []],
])('an empty result shows %s', async (_shown, props, expected) => {
  await draw(props);
  expect(rows()).toEqual(expected);
  expect(page.getByText('Нет связи').elements().length).toBe(props.errors === failure ? 1 : 0);
});

test('in a screen that scrolls by itself all rows are there', async () => {
  const items = Array.from({ length: 60 }, (_, id) => ({ id, value: `Станция ${id}` }));
  await draw({ items, scrollEnabled: false });
  // Polled, since the rows needn't all be there right after the first draw.
  await expect.poll(() => rows().length).toBe(60);
});

test('reports what is typed and pressed, unless disabled', async () => {
  const onSetSearchTerm = vi.fn();
  const onPress = vi.fn();
  const props = {
    ...offer,
    onSetSearchTerm,
    buttonInListHeaderComponentText: 'Любой предмет',
    onPressButtonInListHeaderComponent: onPress,
  };
  const { unmount } = await draw(props);
  await page.getByRole('textbox').fill('школа');
  expect(onSetSearchTerm).toHaveBeenCalledWith({ searchTerm: 'школа' });
  await page.getByRole('button', { name: 'Любой предмет' }).click();
  expect(onPress).toHaveBeenCalledTimes(1);
  await page.getByRole('button', { name: 'лицей' }).click();
  await page.getByRole('textbox').click();
  await userEvent.keyboard('{Enter}');
  // Both calls carry the old term although another was typed, because the mock didn't pass it on.
  // The first comes from the button, the second from Enter.
  expect(offer.onSetSearchTermAsItem.mock.calls).toEqual([[{ searchTerm: 'лицей' }], [{ searchTerm: 'лицей' }]]);
  // Removed first, so that the textbox and buttons found next belong to the disabled list alone.
  await unmount();

  await draw({ ...props, disabled: true });
  await expect.element(page.getByRole('textbox')).toHaveAttribute('readonly');
  for (const button of page.getByRole('button').all()) await expect.element(button).toBeDisabled();
});

test('Enter waits for what is found for the typed text', async () => {
  const onSetItem = vi.fn();
  const onRetry = vi.fn();
  const list = (props: Partial<Props>) => <ListWithTextInput {...common} {...props} />;
  const common = {
    searchTerm: 'физика',
    onSetSearchTerm: vi.fn(),
    items: [{ id: 1, value: 'Химия' }],
    onSetItem,
    onRetry,
  };
  const found = { searchedTerm: 'физика', items: [{ id: 2, value: 'Физика' }] };
  // The item drawn here was found for an earlier text, so Enter must not take it.
  const { rerender } = await render(list({ searchedTerm: 'химия' }));
  await page.getByRole('textbox').click();

  // The typing has gone on, and then the search has failed.
  await userEvent.keyboard('{Enter}');
  // The changed term cancels the waiting Enter: when results for the first term arrive after all,
  // nothing is taken.
  await rerender(list({ searchTerm: 'физик', searchedTerm: 'химия' }));
  await rerender(list(found));
  await rerender(list({ searchedTerm: 'физика', loading: true }));
  await userEvent.keyboard('{Enter}');
  // A failure drops the Enter that waited for it, without a retry of its own.
  await rerender(list({ searchedTerm: 'физика', hasFailed: true }));
  expect(onSetItem).not.toHaveBeenCalled();
  expect(onRetry).not.toHaveBeenCalled();

  // Pressed after the failure, Enter asks for a retry and waits again; the single item found then
  // is taken once.
  await userEvent.keyboard('{Enter}');
  expect(onRetry).toHaveBeenCalledTimes(1);
  await rerender(list({ searchedTerm: 'физика', loading: true }));
  await rerender(list(found));
  expect(onSetItem).toHaveBeenCalledExactlyOnceWith({ item: found.items[0] });
});

test('Enter takes half a word after a failed search only from who sees it offered', async () => {
  const onSetSearchTermAsItem = vi.fn();
  const list = (props: Partial<Props>) => (
    <ListWithTextInput
      searchTerm="Сам"
      onSetSearchTerm={vi.fn()}
      items={[]}
      onSetItem={vi.fn()}
      onSetSearchTermAsItem={onSetSearchTermAsItem}
      {...props}
    />
  );
  const { rerender } = await render(list({ loading: true }));
  await page.getByRole('textbox').click();
  await userEvent.keyboard('{Enter}');
  // This Enter was pressed before the typed text stood there as a button, so the failure must not
  // take it. The next one, pressed with the button in sight, does.
  await rerender(list({ hasFailed: true }));
  await expect.element(page.getByRole('button', { name: 'Сам' })).toBeVisible();
  expect(onSetSearchTermAsItem).not.toHaveBeenCalled();
  await userEvent.keyboard('{Enter}');
  expect(onSetSearchTermAsItem).toHaveBeenCalledOnce();
});
