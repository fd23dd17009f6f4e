/*
 * Opens the cabinet stack in a real browser and checks what is on the screen while pages cover one
 * another, leave and come back. Each test builds its own navigator with `open`, drives it through
 * the container's ref or by clicks and keys, and polls, as cards take time to move. The fake
 * screens write their starts and ends to the shared `visits`, which shows their order and any
 * remount, while typed notes show whether a screen kept its state. `visits` is emptied before each
 * test, so these tests must not run side by side.
 */
import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { type ComponentType, useEffect } from 'react';
import { Platform, ScrollView, Text, TextInput } from 'react-native';
import { SafeAreaInsetsContext, SafeAreaProvider } from 'react-native-safe-area-context';
import { beforeEach, expect, it, onTestFinished, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { pause } from '../../../tools/drag';
import { Screens, useNavigation, useParams } from '../../app/navigation';
import { Button, Modal, Touchable } from '../../ui';
import { screen } from '../screen';
import { createTopTabs } from '../topTabs';
import { createCabinetStackNavigator } from './CabinetStackNavigator';
import type { CabinetStackOptions } from './options';

const visits: string[] = [];

/** A screen with a note to type. It starts when it opens and resets when it closes, as screens do with their slices. */
const fakeScreen = (title: string) => () => {
  // Cabinets get no id and keep their bare title, while an order opened with id 5 is logged and
  // labelled as «заявка5».
  const { id = '' } = useParams<Screens.MyOrder>();
  const name = `${title}${id}`;
  // The name is a dependency, so a mounted screen that got another id would also log an end and a
  // start.
  useEffect(() => {
    visits.push(`+${name}`);
    return () => {
      visits.push(`-${name}`);
    };
  }, [name]);
  return (
    <>
      <Text>Экран «{name}»</Text>
      <TextInput aria-label={`Заметка: ${name}`} />
    </>
  );
};

type Page = { name: Screens; component: ComponentType; options?: CabinetStackOptions };

const root = { rootScreen: true };
const cabinets: Page[] = [
  { name: Screens.Teacher, component: fakeScreen('репетитор'), options: root },
  { name: Screens.Client, component: fakeScreen('ученик'), options: root },
];
const order: Page = { name: Screens.MyOrder, component: fakeScreen('заявка') };

/**
 * The first of the pages is the one the stack starts with. The default width gives the layout of a
 * phone; a test of dialogs has to pass a desktop width.
 */
const open = async (pages: Page[], width = 390, insets = { top: 0, right: 0, bottom: 0, left: 0 }) => {
  // Set before rendering, so that the first layout already has the right width.
  await page.viewport(width, 800);
  const Stack = createCabinetStackNavigator();
  const navigation = createNavigationContainerRef<Record<string, object | undefined>>();
  const stack = (
    <NavigationContainer ref={navigation}>
      <Stack.Navigator>
        {pages.map((route) => (
          <Stack.Screen key={route.name} {...route} />
        ))}
      </Stack.Navigator>
    </NavigationContainer>
  );
  // The inner context overrides the insets that the provider measures, so a test can pretend to
  // have a notch.
  await render(
    <SafeAreaProvider style={{ height: 800 }}>
      <SafeAreaInsetsContext value={insets}>{stack}</SafeAreaInsetsContext>
    </SafeAreaProvider>,
  );
  // The ref can't navigate before the container is ready: an earlier call would be lost.
  await expect.poll(() => navigation.isReady()).toBe(true);
  return navigation;
};

/**
 * Ignores requests to close, so that only the stack can hide it.
 */
const DialogWithNote = () => (
  <Modal visible onRequestClose={() => {}} aria-label="Урок">
    <TextInput aria-label="Заметка: урок" />
  </Modal>
);

/**
 * Stands inside tabs in its test, so the replacement has to be carried out by the stack a level
 * above.
 */
const LastStep = () => {
  const { replace } = useNavigation();
  return <Button onPress={() => replace(Screens.Client, { screen: Screens.ClientOrders })}>Готово</Button>;
};

/**
 * Twenty rows of 200 make 4000 pixels in a window of 800, enough to scroll to any place used
 * below.
 */
const Orders = () => {
  const { navigate } = useNavigation();
  return (
    <ScrollView testID="list" style={{ flex: 1 }}>
      {Array.from({ length: 20 }, (_, id) => id).map((id) => (
        <Touchable key={id} onPress={() => navigate(Screens.MyOrder, { id })} style={{ height: 200 }}>
          <Text>Ученик {id}</Text>
        </Touchable>
      ))}
    </ScrollView>
  );
};

/**
 * The closing quote is part of the match, so «заявка» isn't found in «заявка5».
 */
const screenOf = (name: string) => page.getByText(`Экран «${name}»`);
const noteOf = (name: string) => page.getByLabelText(`Заметка: ${name}`);

beforeEach(() => {
  visits.length = 0;
});

it('returns to a cabinet that lies beneath, as it was left', async () => {
  const navigation = await open([...cabinets, order]);
  await noteOf('репетитор').fill('позвонить');
  navigation.navigate(Screens.Client);
  navigation.navigate(Screens.MyOrder, { id: 5 });
  await expect.element(screenOf('заявка5')).toBeVisible();
  // Teacher is a home, so going there again pops the order and the other cabinet instead of adding
  // a page.
  navigation.navigate(Screens.Teacher);
  await expect.element(screenOf('заявка5')).not.toBeInTheDocument();
  await expect.element(noteOf('репетитор')).toHaveValue('позвонить');
  expect(navigation.canGoBack()).toBe(false);
  expect(visits.at(0)).toBe('+репетитор');
  // The root stayed mounted under the others; a remount would also have lost the note.
  expect(visits).not.toContain('-репетитор');
});

it('leaves a list where it was, but shows whoever goes by keyboard where he is', async () => {
  await open([{ name: Screens.Teacher, component: Orders, options: root }, order]);
  const list = page.getByTestId('list').element();
  const back = page.getByRole('button', { name: 'Назад' });
  // Row 2 spans 400 to 600, so its upper half is out of sight. The click at 50 lands at 550 in the
  // list, on that row.
  list.scrollTop = 500;
  // On the row that is cut off at the top.
  await userEvent.click(document.documentElement, { position: { x: 200, y: 50 }, force: true });
  await back.click();
  await expect.element(page.getByRole('button', { name: 'Ученик 2' })).toHaveFocus();
  expect(list.scrollTop).toBe(500);

  // Tab moves from row 2 to row 3, and Enter opens it, so from here on the browser takes the focus
  // for a keyboard's.
  await userEvent.keyboard('{Tab}{Enter}');
  await expect.element(screenOf('заявка3')).toBeVisible();
  // Moves the list beneath far past row 3, so that the way back has to scroll.
  list.scrollTop = 2000;
  await userEvent.keyboard('{Tab}{Enter}');
  await expect.element(page.getByRole('button', { name: 'Ученик 3' })).toHaveFocus();
  // Row 3 starts at 600 and lay above the visible part, so the nearest scroll puts it at the top
  // edge.
  expect(list.scrollTop).toBe(600);
});

it('replaces a page by the cabinet beneath it, and has one of each', async () => {
  const wizard = createTopTabs([{ name: Screens.CreateOrderQuiz, component: LastStep }]);
  const navigation = await open([...cabinets, { name: Screens.CreateOrder, component: wizard }]);
  const finish = page.getByRole('button', { name: 'Готово' });
  // The first round has no Client in the stack and adds one; the second finds it beneath the
  // wizard and must return to it, not add another.
  for (const _time of ['first', 'second']) {
    navigation.navigate(Screens.CreateOrder);
    await finish.click();
    await expect.element(finish).not.toBeInTheDocument();
    await expect.element(screenOf('ученик')).toBeVisible();
    expect(navigation.getRootState()?.routes.map(({ name }) => name)).toEqual(['Teacher', 'Client']);
  }
});

it('closes a page before the next one opens, however fast one is', async () => {
  const navigation = await open([...cabinets, order]);
  navigation.navigate(Screens.MyOrder, { id: 5 });
  await expect.element(screenOf('заявка5')).toBeVisible();
  navigation.goBack();
  // The leaving card is hidden from screen readers but still drawn, which proves that the exit is
  // under way.
  await expect.poll(() => screenOf('заявка5').element().closest('[aria-hidden=true]')).not.toBeNull();
  navigation.navigate(Screens.MyOrder, { id: 7 });
  await expect.element(screenOf('заявка5')).not.toBeInTheDocument();
  // Order 5 has to end before order 7 starts: its reset would otherwise empty the slice that 7 has
  // just filled.
  expect(visits).toEqual(['+репетитор', '+заявка5', '-заявка5', '+заявка7']);
});

it('keeps a page that comes back while it leaves', async () => {
  // React reports two cards with one key through `console.error`, which would happen if the page
  // were drawn both as staying and as leaving.
  const complain = vi.spyOn(console, 'error').mockImplementation(() => {});
  const navigation = await open([...cabinets, order]);
  navigation.navigate(Screens.MyOrder, { id: 5 });
  await noteOf('заявка5').fill('перезвонить');
  // The saved state holds the route's key. Restoring it brings back the same card, where a new
  // `navigate` would make another.
  const withOrder = navigation.getRootState();
  navigation.goBack();
  await expect.poll(() => screenOf('заявка5').element().closest('[aria-hidden=true]')).not.toBeNull();
  navigation.resetRoot(withOrder);
  await expect.poll(() => screenOf('заявка5').element().closest('[aria-hidden=true]')).toBeNull();
  await expect.element(noteOf('заявка5')).toHaveValue('перезвонить');
  expect(visits).toEqual(['+репетитор', '+заявка5']);
  expect(complain).not.toHaveBeenCalled();
});

it('starts no page that was left before its script came', async () => {
  const script = Promise.withResolvers<{ default: ComponentType }>();
  const navigation = await open([...cabinets, { name: Screens.MyOrder, component: screen(() => script.promise) }]);
  // Hidden ones count, too, as a leaving card is hidden until it is removed.
  const cards = () => page.getByRole('main', { includeHidden: true }).elements().length;
  navigation.navigate(Screens.MyOrder, { id: 5 });
  await expect.poll(cards).toBe(1);
  // Until then React wouldn't follow a spinner by the screen anyway.
  await pause(300);
  // Left first, so that the script arrives during the exit, when the card is still mounted.
  navigation.goBack();
  script.resolve({ default: fakeScreen('заявка') });
  await expect.poll(cards).toBe(0);
  expect(visits).toEqual(['+репетитор']);
});

it.each([
  { by: 'the app', hasUAVisualTransition: false },
  { by: 'the browser, after a swipe', hasUAVisualTransition: true },
])('a page is slid out once: by $by', async ({ hasUAVisualTransition }) => {
  const navigation = await open([...cabinets, order]);
  navigation.navigate(Screens.MyOrder, { id: 5 });
  await expect.element(screenOf('заявка5')).toBeVisible();
  // Only sets what `hasBrowserMovedPage` answers. Going back through the ref presses nothing, so
  // no press clears it before the stack draws.
  window.dispatchEvent(new PopStateEvent('popstate', { hasUAVisualTransition }));
  navigation.goBack();
  // False both for a hidden card and for one already gone: a missing element gives undefined, not
  // null.
  const isOpen = () => screenOf('заявка5').query()?.closest('[aria-hidden=true]') === null;
  await expect.poll(isOpen).toBe(false);
  // Checked at once, while an exit of the app's own would still be running. After the browser's
  // there must be no second one.
  expect(screenOf('заявка5').elements()).toHaveLength(hasUAVisualTransition ? 0 : 1);
});

it('lays a page that a dialog leads to above the dialog', async () => {
  const options = { asModalOnDesktop: true, title: 'Занятие' };
  const lesson = { name: Screens.EditLesson, component: fakeScreen('занятие'), options };
  const navigation = await open([...cabinets, lesson, order], 1300);
  navigation.navigate(Screens.EditLesson);
  await noteOf('занятие').fill('перенести');
  navigation.navigate(Screens.MyOrder, { id: 5 });
  // A click needs the field uncovered, so it would fail if the dialog still lay above the page.
  await noteOf('заявка5').click();
  await noteOf('заявка5').fill('позвонить');
  await page.getByRole('button', { name: 'Назад' }).click();
  await expect.element(screenOf('заявка5')).not.toBeInTheDocument();
  await noteOf('занятие').click();
  await expect.element(noteOf('занятие')).toHaveValue('перенести');
});

it('shows no dialog of a page over another one, and has it as it was on the way back', async () => {
  const navigation = await open([{ name: Screens.Teacher, component: DialogWithNote, options: root }, order]);
  await noteOf('урок').fill('перенести');
  navigation.navigate(Screens.MyOrder, { id: 5 });
  await noteOf('заявка5').fill('позвонить');
  // Hidden but not unmounted, or the note would be empty after going back.
  await expect.element(noteOf('урок')).not.toBeVisible();
  navigation.goBack();
  await expect.element(page.getByRole('dialog', { name: 'Урок' })).toBeVisible();
  await expect.element(noteOf('урок')).toHaveValue('перенести');
});

it('keeps clear of the notch of a phone that lies on its side', async () => {
  const navigation = await open([...cabinets, order], 800, { top: 0, right: 30, bottom: 20, left: 44 });
  navigation.navigate(Screens.MyOrder, { id: 5 });
  const field = () => noteOf('заявка5').element().getBoundingClientRect();
  // The window is 800 wide, and 800 less the right inset of 30 is 770. Polled, because the card
  // slides in and its edges move until it rests.
  await expect.poll(() => [field().left, field().right]).toEqual([44, 770]);
});

it('leads back from signing in on iPhones, which have no button for it', async () => {
  const options = { rootScreen: true, canBeLeft: true };
  const { OS } = Platform;
  Object.assign(Platform, { OS: 'ios' });
  // `Platform` is shared with the other tests, so its value is put back even when this one fails.
  onTestFinished(() => void Object.assign(Platform, { OS }));
  const navigation = await open([
    { name: Screens.MobileAppMainScreen, component: fakeScreen('начало'), options },
    { name: Screens.LoginWithShortCode, component: fakeScreen('вход'), options },
  ]);
  const back = page.getByRole('button', { name: 'Назад' });
  await expect.element(screenOf('начало')).toBeVisible();
  // `canBeLeft` alone gives no button: nothing lies beneath the first page.
  expect(back.elements()).toHaveLength(0);
  navigation.navigate(Screens.LoginWithShortCode);
  await back.click();
  await expect.element(screenOf('вход')).not.toBeInTheDocument();
});
