import { useState } from 'react';
import { View } from 'react-native';
import { beforeEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { Autocomplete, type AutocompleteProps } from './Autocomplete';

type Address = { id: number; title: string };

const addresses = ['улица Мира', ' улица Мира, дом 1 '].map((title, id): Address => ({ id, title }));
const onSelect = vi.fn();
const onCreate = vi.fn();
const onClose = vi.fn();
const onSearch = vi.fn();

type SampleProps = Partial<AutocompleteProps<Address>> & { top?: number };

const Sample = ({ top = 200, ...props }: SampleProps) => {
  const [searchTerm, setSearchTerm] = useState('');
  const search = (term: string) => {
    onSearch(term);
    setSearchTerm(term);
  };
  return (
    <View style={{ position: 'absolute', top, left: 100, width: 300 }}>
      <Autocomplete
        label="Адрес"
        data={addresses}
        searchTerm={searchTerm}
        onSearchTermChange={search}
        keyExtractor={({ id }) => String(id)}
        onSelect={onSelect}
        onClose={onClose}
        {...props}
      />
    </View>
  );
};

const field = page.getByRole('button', { name: /^Адрес/ });
const panel = page.getByRole('dialog', { name: 'Адрес' });
const input = panel.getByRole('textbox', { name: 'Адрес' });
const row = (name: string) => panel.getByRole('button', { name, exact: true });

beforeEach(async () => {
  vi.clearAllMocks();
  await page.viewport(1000, 800);
});

test('a refused choice keeps the panel open until a valid one is made', async () => {
  const validateSelected = ({ title }: Address) => (title.includes('дом') ? '' : 'Укажите номер дома');
  await render(<Sample validateSelected={validateSelected} />);
  await field.click();
  await row('улица Мира').click();
  await expect.element(panel.getByText('Укажите номер дома')).toBeVisible();
  await expect.element(input).toHaveValue('улица Мира');
  expect(onSelect).not.toHaveBeenCalled();
  expect(onClose).not.toHaveBeenCalled();

  await expect.element(input).toHaveFocus();
  await input.fill('улица Мир');
  await expect.element(panel.getByText('Укажите номер дома')).not.toBeInTheDocument();
  await userEvent.keyboard('{ArrowDown}{ArrowDown}{Enter}');
  expect(onSelect).toHaveBeenCalledExactlyOnceWith(addresses[1]);
  expect(onClose).toHaveBeenCalledTimes(1);
  await expect.element(panel).not.toBeInTheDocument();
  await expect.element(field).toHaveFocus();
});

test('opens with the text of its value, which can be cleared', async () => {
  await render(<Sample value="Своя улица" />);
  await field.click();
  await expect.element(input).toHaveFocus();
  expect(onSearch).toHaveBeenLastCalledWith('Своя улица');
  await panel.getByRole('button', { name: 'Очистить' }).click();
  await expect.element(input).toHaveValue('');
  await expect.element(input).toHaveFocus();
  await userEvent.keyboard('{Escape}');
  expect(onClose).toHaveBeenCalledTimes(1);
});

test('an empty text is no value', async () => {
  await render(<Sample value="" />);
  await expect.element(field).toHaveTextContent('Начните вводить');
});

test.each<[string, SampleProps, string, boolean]>([
  ['as typed', { onCreate }, ' Новая ', true],
  ['not while loading', { onCreate, loading: true }, 'Новая', false],
  ['not when only spaces are typed', { onCreate }, '  ', false],
  ['not without a use for it', {}, 'Новая', false],
])('offers a text that is not found: %s', async (_case, props, text, isOffered) => {
  await render(<Sample data={[]} {...props} />);
  await field.click();
  await input.fill(text);
  const offered = panel.getByRole('button', { name: 'Новая' });
  if (!isOffered) {
    await expect.element(offered).not.toBeInTheDocument();
    return;
  }
  await offered.click();
  expect(onCreate).toHaveBeenCalledExactlyOnceWith(text);
  expect(onClose).toHaveBeenCalledTimes(1);
});

test.each<[string, SampleProps]>([
  ['the only one found', { data: addresses.slice(1) }],
  ['nothing while others were found too', {}],
  ['nothing while it is still searched', { data: addresses.slice(1), loading: true }],
  ['nothing of an earlier search when one has failed', { data: addresses.slice(1), failure: <View /> }],
  ['what was typed and not found', { data: [], onCreate }],
])('Enter in the search takes %s', async (what, props) => {
  await render(<Sample {...props} />);
  await field.click();
  await input.fill('Новая');
  await userEvent.keyboard('{Enter}');
  if (what.startsWith('nothing')) await expect.element(input).toHaveFocus();
  else await expect.element(panel).not.toBeInTheDocument();
  expect(onSelect.mock.calls).toEqual(what.startsWith('the only') ? [[addresses[1]]] : []);
  expect(onCreate.mock.calls).toEqual(what.startsWith('what') ? [['Новая']] : []);
});

test('the panel covers the field on wide screens and fills narrow ones', async () => {
  const many = Array.from({ length: 50 }, (_, id) => ({ id, title: `улица ${id}` }));
  const { rerender } = await render(<Sample data={many} />);
  /** The white card around the search field. */
  const box = () => {
    let element: Element | null = input.element();
    while (element && getComputedStyle(element).backgroundColor !== 'rgb(255, 255, 255)')
      element = element.parentElement;
    const { left, right, top, bottom } = element?.getBoundingClientRect() ?? new DOMRect();
    return { left, right, top, bottom };
  };
  await field.click();
  await expect.poll(box).toEqual({ left: 90, right: 410, top: 190, bottom: 540 });
  await userEvent.keyboard('{Escape}');

  await rerender(<Sample data={many} top={700} />);
  const fieldBottom = field.element().getBoundingClientRect().bottom;
  await field.click();
  await expect.poll(box).toEqual({ left: 90, right: 410, top: fieldBottom - 340, bottom: fieldBottom + 10 });

  await page.viewport(400, 700);
  await expect.poll(box).toEqual({ left: 0, right: 400, top: 0, bottom: 700 });
  await row('Закрыть').click();
  await expect.element(panel).not.toBeInTheDocument();
});
