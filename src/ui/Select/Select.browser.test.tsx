/*
 * Drives both selects in a real browser by the roles and names that assistive technology gets, so
 * a changed accessible name breaks these tests too. `Single` and `Multiple` play the parent: they
 * hold the selection in state, pass it down and report each choice to a shared spy. The spies are
 * cleared before each test, so call counts start from zero.
 */
import { useState } from 'react';
import { beforeEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { MultiSelect, type MultiSelectProps } from './MultiSelect';
import { Select, type SelectProps } from './Select';

type City = { id: number; title: string };

const cities = ['Москва', 'Казань', 'Астрахань', 'Пермь'].map((title, id): City => ({ id, title }));
const onSelect = vi.fn();
const onListOpen = vi.fn();

const common = { label: 'Город', placeholder: 'Любой', data: cities, keyExtractor: ({ id }: City) => String(id) };

const Single = (props: Partial<SelectProps<City>>) => {
  const [selected, setSelected] = useState<City>();
  const choose = (city: City) => {
    onSelect(city);
    setSelected(city);
  };
  // The props of a test come last and win over the common ones; even `data={undefined}` replaces
  // the cities, which the loading test relies on.
  return <Select {...common} selected={selected} onSelect={choose} onListOpen={onListOpen} {...props} />;
};

/**
 * `selected` is taken out of the props as a starting value. Left among them, it would override the
 * state and the field would never show a new choice.
 */
const Multiple = ({ selected: first = cities.slice(0, 1), ...props }: Partial<MultiSelectProps<City>>) => {
  const [selected, setSelected] = useState(first);
  const choose = (chosen: City[]) => {
    // Titles instead of whole items keep the expected arrays short while still showing their
    // order.
    onSelect(chosen.map(({ title }) => title));
    setSelected(chosen);
  };
  return <MultiSelect {...common} selected={selected} onSelect={choose} {...props} />;
};

/**
 * Matches the beginning only, because the rest of the name changes with the selection.
 */
const field = page.getByRole('button', { name: /^Город/ });
const list = page.getByRole('dialog', { name: 'Город' });
const search = list.getByRole('textbox', { name: 'Поиск' });
const option = (name: string) => list.getByRole('checkbox', { name, exact: true });
const rows = () => list.getByRole('checkbox').all();
/**
 * Waits until the dialog has gone, so that the next click meets the field and not a list on its
 * way out.
 */
const close = async () => {
  await userEvent.keyboard('{Escape}');
  await expect.element(list).not.toBeInTheDocument();
};

beforeEach(() => {
  onSelect.mockClear();
  onListOpen.mockClear();
});

test('one item is found and chosen by the keyboard alone', async () => {
  await render(<Single />);
  await userEvent.tab();
  await userEvent.keyboard('{Enter}');
  await expect.element(search).toHaveFocus();
  expect(onListOpen).toHaveBeenCalledTimes(1);
  // "АНЬ" leaves Казань and Астрахань whatever the case, so the second arrow down reaches
  // Астрахань, which is `cities[2]`.
  await userEvent.keyboard('АНЬ{ArrowDown}{ArrowDown}{Enter}');
  expect(onSelect).toHaveBeenCalledExactlyOnceWith(cities[2]);
  await expect.element(list).not.toBeInTheDocument();
  await expect.element(page.getByRole('button', { name: 'Город, Астрахань' })).toHaveFocus();

  await field.click();
  // The term typed before is gone, since the second opening mounts the list under a new key.
  await expect.element(search).toHaveValue('');
  expect(onListOpen).toHaveBeenCalledTimes(2);
  await close();
  expect(onListOpen).toHaveBeenCalledTimes(2);
});

test('a search elsewhere gets every change, and what it finds is shown as it is', async () => {
  const requestData = vi.fn();
  await render(<Single requestData={requestData} />);
  await field.click();
  await search.fill('х');
  await search.fill('хх');
  // The term goes out with each change, without a delay. Москва stays in the list although "хх" is
  // not in its title, because `requestData` switches the local filter off.
  expect(requestData.mock.calls).toEqual([['х'], ['хх']]);
  await expect.element(list.getByRole('button', { name: 'Москва' })).toBeVisible();
});

test('a list that is still loading says so', async () => {
  await render(<Single data={undefined} loading />);
  await field.click();
  await expect.element(list.getByRole('progressbar')).toBeVisible();
});

test('several items are a draft until "Готово"', async () => {
  await render(<Multiple />);
  await field.click();
  await option('Пермь').click();
  // Closing by Escape drops the draft: Пермь was checked but is never reported, and the next
  // opening shows it unchecked.
  await close();
  expect(onSelect).not.toHaveBeenCalled();

  await field.click();
  await expect.element(option('Пермь')).not.toBeChecked();
  await expect.element(option('Москва')).toBeChecked();
  await option('Казань').click();
  await option('Москва').click();
  await option('Москва').click();
  await list.getByRole('button', { name: 'Готово' }).click();
  // The draft goes from [Москва] to [Москва, Казань], then [Казань], then [Казань, Москва]: an
  // item taken out and chosen again comes last.
  expect(onSelect).toHaveBeenCalledExactlyOnceWith(['Казань', 'Москва']);

  await expect.element(list).not.toBeInTheDocument();
  await page.getByRole('button', { name: 'Убрать: Казань' }).click();
  expect(onSelect).toHaveBeenLastCalledWith(['Москва']);
  // The chip's button lies inside a field that opens the list when pressed; its own press must not
  // do that.
  await expect.element(list).not.toBeInTheDocument();
});

test('the first choice of several gives the focus back to the field', async () => {
  // Starting without chips matters: the field gains its first one while the list is open, and its
  // button must still be there to take the focus.
  await render(<Multiple selected={[]} />);
  await userEvent.tab();
  await userEvent.keyboard('{Enter}');
  await expect.element(search).toHaveFocus();
  await userEvent.keyboard('{ArrowDown} ');
  // Three steps back from the row lead to "Готово"; the count in the field's name shows that the
  // choice was confirmed.
  await userEvent.keyboard('{Shift>}{Tab}{Tab}{Tab}{/Shift}{Enter}');
  await expect.element(page.getByRole('button', { name: 'Город, выбрано: 1' })).toHaveFocus();
});

test('at the limit only the chosen items can be pressed, and taking one out frees the others', async () => {
  await render(<Multiple maxSelected={2} />);
  await field.click();
  await option('Казань').click();
  await expect.element(option('Пермь')).toHaveStyle({ opacity: '0.5' });
  // `force` skips the wait for an enabled element, which would never end on this disabled row.
  await option('Пермь').click({ force: true });
  await expect.element(option('Пермь')).not.toBeChecked();
  await option('Москва').click();
  await expect.element(option('Пермь')).toHaveStyle({ opacity: '1' });
  await option('Пермь').click();
  await expect.element(option('Пермь')).toBeChecked();
});

test('of thousands of items only those near the visible ones are drawn', async () => {
  const many = Array.from({ length: 5000 }, (_, id) => ({ id, title: `Станция ${id}` }));
  await render(<Multiple data={many} selected={[]} />);
  await field.click();
  await expect.element(option('Станция 0')).toBeVisible();
  await search.fill('4999');
  await expect.element(option('Станция 4999')).toBeVisible();
  // All 5000 titles contain this term, so the list is back at full length when its drawn rows are
  // counted.
  await search.fill('станция');
  await expect.element(option('Станция 3')).toBeVisible();
  expect(rows().length).toBeLessThan(150);
});
