/*
 * Runs the cabinet stack in a real browser, with three fake screens that lead from one to the
 * next. The window's width decides whether a screen opens as a dialog or as a page, and the tests
 * follow what must survive that: typed text, keyboard focus and the order of going back. Each test
 * starts with `open`, which sets the width before the first render because a card chooses its form
 * when it mounts.
 */
import { NavigationContainer } from '@react-navigation/native';
import { Text, TextInput } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { expect, it } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { doublePress } from '../../../tools/doublePress';
import { setMotion } from '../../../tools/motion';
import { Screens, useNavigation } from '../../app/navigation';
import { Touchable } from '../../ui';
import { createCabinetStackNavigator } from './CabinetStackNavigator';

const Stack = createCabinetStackNavigator();

/** A screen with a note to type and a button to the next one. */
const fakeScreen = (name: string, next?: Screens) => () => {
  const { navigate } = useNavigation();
  return (
    <>
      <TextInput aria-label={`Заметка: ${name}`} />
      {next && (
        <Touchable onPress={() => navigate(next)}>
          <Text>Дальше</Text>
        </Touchable>
      )}
    </>
  );
};

const Schedule = fakeScreen('расписание', Screens.EditLesson);
const Lesson = fakeScreen('занятие', Screens.SearchScheduleDate);
const DateSearch = fakeScreen('дата');

/**
 * The stack's default makes screens dialogs on desktop, and the schedule opts out as the root. So
 * at 1200 the lesson opens as a dialog, and at 800 as a page.
 */
const open = async (width: number) => {
  await page.viewport(width, 800);
  await render(
    <SafeAreaProvider style={{ height: 800 }}>
      <NavigationContainer>
        <Stack.Navigator screenOptions={{ asModalOnDesktop: true }}>
          <Stack.Screen
            name={Screens.Schedule}
            component={Schedule}
            options={{ rootScreen: true, asModalOnDesktop: false }}
          />
          <Stack.Screen name={Screens.EditLesson} component={Lesson} options={{ title: 'Занятие' }} />
          <Stack.Screen
            name={Screens.SearchScheduleDate}
            component={DateSearch}
            options={{ title: 'Перейти к дате' }}
          />
        </Stack.Navigator>
      </NavigationContainer>
    </SafeAreaProvider>,
  );
};

/**
 * Lower screens stay mounted with their own "Дальше", so the last match is the uppermost one.
 */
const next = () => page.getByRole('button', { name: 'Дальше' }).last();
/**
 * Counts once without waiting, hence `expect.poll` around it while dialogs come and go.
 */
const dialogs = () => page.getByRole('dialog').elements().length;

it('opens dialogs above each other on wide windows, and closes them one by one', async () => {
  await open(1200);
  await next().click();
  await expect.poll(dialogs).toBe(1);
  await page.getByLabelText('Заметка: занятие').fill('перенести');
  await next().click();
  await expect.element(page.getByRole('dialog', { name: 'Перейти к дате' })).toHaveFocus();
  await userEvent.keyboard('{Escape}');
  await expect.poll(dialogs).toBe(1);
  await expect.element(page.getByLabelText('Заметка: занятие')).toHaveValue('перенести');
  await userEvent.keyboard('{Escape}');
  await expect.poll(dialogs).toBe(0);
  await expect.element(next()).toHaveFocus();
});

// `wayOut` shows that the form is kept: what opened as a dialog at 1200 still has "Закрыть" at
// 800, and a page opened at 800 still has "Назад" at 1200.
it.each([
  { from: 1200, to: 800, wayOut: 'Закрыть' },
  { from: 800, to: 1200, wayOut: 'Назад' },
])('keeps what was typed when the window goes from $from to $to', async ({ from, to, wayOut }) => {
  await open(from);
  await next().click();
  await page.getByLabelText('Заметка: занятие').fill('перенести');
  await page.viewport(to, 800);
  await expect.element(page.getByRole('heading', { name: 'Занятие' })).toBeVisible();
  // Puts the focus inside the lesson, so the final check proves that it was led back.
  await page.getByLabelText('Заметка: занятие').click();
  await expect.element(page.getByLabelText('Заметка: занятие')).toHaveValue('перенести');
  await page.getByRole('button', { name: wayOut }).click();
  await expect.element(next()).toHaveFocus();
});

it('leads the keyboard back to what was beside a button that has gone meanwhile', async () => {
  await open(800);
  const opener = next().element();
  await next().click();
  await expect.element(page.getByRole('heading', { name: 'Занятие' })).toBeVisible();
  // With the opener gone from the DOM, focus has to land on its neighbour, the note field.
  opener.remove();
  await page.getByRole('button', { name: 'Назад' }).click();
  await expect.element(page.getByLabelText('Заметка: расписание')).toHaveFocus();
});

it('leads one page back at a double press', async () => {
  await setMotion(true);
  await open(800);
  await next().click();
  await next().click();
  await expect.element(page.getByRole('heading', { name: 'Перейти к дате' })).toBeVisible();
  // Three routes are open here. If both presses counted, the schedule would be on top and not the
  // lesson.
  await doublePress(page.getByRole('button', { name: 'Назад' }).last());
  await expect.element(page.getByRole('heading', { name: 'Занятие' })).toBeVisible();
});
