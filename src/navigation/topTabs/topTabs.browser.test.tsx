/*
 * Mounts real top tabs in a browser and follows what becomes of their content as the buttons are
 * pressed. One tab stays mounted while hidden; the other two show the same component, and one of
 * them is disabled. Two spies count list loads and mounts; nothing here resets them, and the first
 * test expects exact counts.
 */
import { NavigationContainer } from '@react-navigation/native';
import { useEffect } from 'react';
import { FlatList, Text } from 'react-native';
import { expect, it, vi } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { pause } from '../../../tools/drag';
import { Screens } from '../../app/navigation';
import { createTopTabs } from '.';

const TEACHERS = Array.from({ length: 20 }, (_, index) => `Репетитор ${index}`);
const loadMore = vi.fn();
const openConditions = vi.fn();

const Catalog = () => (
  <FlatList
    data={TEACHERS}
    keyExtractor={String}
    renderItem={({ item }) => <Text style={{ height: 60 }}>{item}</Text>}
    onEndReached={loadMore}
    onEndReachedThreshold={0.3}
  />
);

const Conditions = () => {
  // With no dependencies the effect runs once for each mount, so the spy counts mounts, not
  // renders.
  useEffect(openConditions, []);
  return <Text>Алгебра, 8 класс</Text>;
};

const Order = createTopTabs([
  { name: Screens.ClientOrderConditions, component: Conditions, options: { title: 'Условия' } },
  {
    name: Screens.ClientOrderCatalog,
    component: Catalog,
    options: { title: 'Репетиторы', preventDetachIfUnfocused: true },
  },
  {
    name: Screens.ClientOrderTeachers,
    component: Conditions,
    options: { title: 'Отклики', tabHeaderButtonDisabled: true },
  },
]);

const tab = (name: string) => page.getByRole('tab', { name });
const teacher = (index: number) => page.getByText(`Репетитор ${index}`, { exact: true });

it('keeps a marked tab as it was, hidden and at rest, and mounts others on each visit', async () => {
  await page.viewport(390, 600);
  await render(
    <div style={{ display: 'flex', height: 600 }}>
      <NavigationContainer>
        <Order />
      </NavigationContainer>
    </div>,
  );
  // The hidden list gets time to ask for more; without the wait the next check would pass too
  // early.
  await pause(200);
  expect(loadMore).not.toHaveBeenCalled();

  await tab('Репетиторы').click();
  teacher(9).element().scrollIntoView({ block: 'start' });
  const place = teacher(9).element().getBoundingClientRect().top;
  // `force` skips the wait for the button to become enabled, which this one never does.
  await tab('Отклики').click({ force: true });
  await tab('Условия').click();
  await expect.element(teacher(9)).not.toBeVisible();
  await tab('Репетиторы').click();
  await expect.element(teacher(9)).toBeVisible();
  expect(teacher(9).element().getBoundingClientRect().top).toBe(place);
  // One mount at the start and one on the return from the catalogue, whose opening had unmounted
  // this tab.
  expect(openConditions).toHaveBeenCalledTimes(2);
});

it('shows the first open tab at the address of one that has been closed', async () => {
  const initialState = { routes: [{ name: Screens.ClientOrderTeachers }] };
  await render(
    <NavigationContainer initialState={initialState}>
      <Order />
    </NavigationContainer>,
  );
  await expect.element(page.getByText('Алгебра, 8 класс')).toBeVisible();
  // The disabled tab has the same text, so the selected button is what proves the fallback.
  await expect.element(tab('Условия')).toHaveAttribute('aria-selected', 'true');
});
