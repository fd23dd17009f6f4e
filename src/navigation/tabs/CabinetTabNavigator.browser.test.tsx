import { NavigationContainer } from '@react-navigation/native';
import { useEffect } from 'react';
import { Text, TextInput } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { beforeEach, expect, it, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { createSandbox, type Sandbox } from '../../../sandbox';
import { connect } from '../../../sandbox/connect';
import { rememberAs } from '../../../sandbox/connectAs';
import { drag, pause } from '../../../tools/drag';
import { Screens } from '../../app/navigation';
import { AppStore, type SliceTable } from '../../app/store';
import { useBellMessages } from '../../features/bellMessages';
import { useSession } from '../../features/session';
import { useProfileStatus } from '../../features/teacherProfile/profileStatus';
import { createCabinetStackNavigator } from '../stack/CabinetStackNavigator';
import { createCabinetTabNavigator } from '.';

const visits: string[] = [];
const showHelp = vi.fn();

const fakeScreen = (name: string) => () => {
  useEffect(() => {
    visits.push(`+${name}`);
    return () => {
      visits.push(`-${name}`);
    };
  }, []);
  return (
    <>
      <Text>Экран «{name}»</Text>
      <TextInput aria-label="Заметка" />
    </>
  );
};

const Stack = createCabinetStackNavigator();
const TeacherTabs = createCabinetTabNavigator();
const ClientTabs = createCabinetTabNavigator();
const Orders = fakeScreen('Заявки');
const Schedule = fakeScreen('Расписание');
const Settings = fakeScreen('Настройки');
const ClientOrders = fakeScreen('Мои заявки');

const Teacher = () => (
  <TeacherTabs.Navigator>
    <TeacherTabs.Screen name={Screens.Orders} component={Orders} options={{ title: 'Заявки', menu: 'main' }} />
    <TeacherTabs.Screen
      name={Screens.Schedule}
      component={Schedule}
      options={{ title: 'Расписание', menu: 'main', fullWidth: true }}
    />
    <TeacherTabs.Screen
      name={Screens.SettingsForTeacher}
      component={Settings}
      options={{ title: 'Настройки', menu: 'secondary' }}
    />
    <TeacherTabs.Screen
      name={Screens.KnowledgeBase}
      component={Settings}
      options={{ title: 'Справка', menu: 'secondary', action: showHelp }}
    />
  </TeacherTabs.Navigator>
);

const Client = () => (
  <ClientTabs.Navigator>
    <ClientTabs.Screen
      name={Screens.ClientOrders}
      component={ClientOrders}
      options={{ title: 'Мои заявки', menu: 'main' }}
    />
  </ClientTabs.Navigator>
);

const slices = { session: useSession, bellMessages: useBellMessages, profileStatus: useProfileStatus } as SliceTable;

const open = async (width: number) => {
  await page.viewport(width, 800);
  await render(
    <SafeAreaProvider style={{ height: 800 }}>
      <AppStore slices={slices} isReady={({ session }) => session.state.ready}>
        <NavigationContainer>
          <Stack.Navigator screenOptions={{ rootScreen: true }}>
            <Stack.Screen name={Screens.Teacher} component={Teacher} />
            <Stack.Screen name={Screens.Client} component={Client} />
          </Stack.Navigator>
        </NavigationContainer>
      </AppStore>
    </SafeAreaProvider>,
  );
  await expect.element(screenOf('Заявки')).toBeVisible();
};

const button = (name: string | RegExp) => page.getByRole('button', { name, exact: true });
const screenOf = (name: string) => page.getByText(`Экран «${name}»`);
const drawer = (name: string) => page.getByRole('dialog', { name });

let sandbox: Sandbox;

beforeEach(async () => {
  visits.length = 0;
  showHelp.mockClear();
  sandbox = createSandbox();
  connect(sandbox);
  const bothRoles = sandbox.world.people.find(({ roles }) => roles.length === 2);
  if (!bothRoles) throw new Error('Nobody has both roles');
  await rememberAs(sandbox, bothRoles);
  for (const message of sandbox.world.messages) message.personId = bothRoles.id;
});

it('mounts a tab on each visit, and leaves the open one alone', async () => {
  await open(390);
  await button('Заявки').click();
  await button('Расписание').click();
  await button('Заявки').click();
  await expect.element(screenOf('Заявки')).toBeVisible();
  expect(visits).toEqual(['+Заявки', '-Заявки', '+Расписание', '-Расписание', '+Заявки']);
  await expect.element(button('Заявки')).toHaveAttribute('aria-current', 'page');
});

it('opens the menu, holds the keyboard in it and gives it back', async () => {
  await open(390);
  await button('Меню').click();
  await expect.element(drawer('Меню')).toHaveFocus();
  expect(button('Расписание').element().closest('[inert]')).not.toBeNull();

  await userEvent.keyboard('{Escape}');
  await expect.element(drawer('Меню')).not.toBeInTheDocument();
  await expect.element(button('Меню')).toHaveFocus();

  await button('Меню').click();
  await button('Справка').click();
  expect(showHelp).toHaveBeenCalledOnce();
  await expect.element(drawer('Меню')).toBeInTheDocument();
  await button('Настройки').click();
  await expect.element(screenOf('Настройки')).toBeVisible();
  await expect.element(drawer('Меню')).not.toBeInTheDocument();
});

it.each([
  { opener: 'Меню', x: 375, travel: 0, stays: false },
  { opener: 'Меню', x: 375, travel: -4, stays: false },
  { opener: 'Меню', x: 375, travel: -10, stays: true },
  { opener: 'Меню', x: 375, travel: 10, stays: false },
  { opener: 'Меню', x: 375, travel: -60, stays: false },
  { opener: 'Меню', x: 200, travel: -60, stays: true },
  { opener: 'Уведомления', x: 15, travel: 10, stays: true },
  { opener: 'Уведомления', x: 15, travel: 60, stays: false },
])('«$opener» pulled by $travel at $x stays open: $stays', async ({ opener, x, travel, stays }) => {
  await open(390);
  await button(new RegExp(opener)).click();
  await drag({ from: { x, y: 400 }, by: { x: travel }, finger: true });
  // Closing gives the screen beneath back at once, before the drawer is out of sight.
  await expect.poll(() => button('Расписание').element().closest('[inert]') !== null).toBe(stays);
  expect(visits).toEqual(['+Заявки']);
});

it('shows a drawer that is opened again while it closes', async () => {
  await open(390);
  await button('Меню').click();
  await userEvent.keyboard('{Escape}');
  await userEvent.keyboard('{Enter}');
  await pause(200);
  await expect.element(button('Настройки')).toBeVisible();
});

it('has a side column on wide windows, and the messages over the right edge', async () => {
  await open(1500);
  await expect.element(button('Меню')).not.toBeInTheDocument();
  expect(page.getByRole('main').element().lastElementChild?.clientWidth).toBe(992);
  await button('Расписание').click();
  expect(page.getByRole('main').element().lastElementChild?.clientWidth).toBeGreaterThan(1200);

  await button(/Уведомления/).click();
  await expect.element(drawer('Уведомления')).toHaveFocus();
  expect(button('Расписание').element().closest('[inert]')).not.toBeNull();
  await userEvent.click(document.body, { position: { x: 300, y: 300 } });
  await expect.element(drawer('Уведомления')).not.toBeInTheDocument();
  await expect.element(button(/Уведомления/)).toHaveFocus();
});

it('keeps what was typed when the window becomes wide', async () => {
  await open(800);
  await page.getByLabelText('Заметка').fill('позвонить');
  await page.viewport(1200, 800);
  await expect.element(button('Выход')).toBeVisible();
  await expect.element(page.getByLabelText('Заметка')).toHaveValue('позвонить');
});

it('keeps the messages open, with the keyboard in them, when the window becomes narrow', async () => {
  await open(1200);
  await button(/Уведомления/).click();
  await expect.element(drawer('Уведомления')).toHaveFocus();
  const messages = drawer('Уведомления').getByRole('button');
  await expect.poll(() => messages.elements()).toHaveLength(10);
  await page.viewport(800, 800);
  // The drawer loads them anew. The panel has gone by the time they are there.
  await expect.poll(() => sandbox.requests('/api/messages')).toHaveLength(2);
  await expect.poll(() => messages.elements()).toHaveLength(10);
  await expect.element(drawer('Уведомления')).toHaveFocus();
  await userEvent.keyboard('{Escape}');
  await expect.element(drawer('Уведомления')).not.toBeInTheDocument();
  await expect.element(button(/Уведомления/)).toHaveFocus();
});

it('leads from one cabinet to the other and back', async () => {
  await open(390);
  await button('Меню').click();
  await button('В кабинет ученика').click();
  await expect.element(screenOf('Мои заявки')).toBeVisible();
  await button('Меню').click();
  await button('В кабинет репетитора').click();
  await expect.element(button('Расписание')).toBeVisible();
  // It lay beneath all the time; the other one may have gone by now.
  expect(visits.filter((visit) => visit.endsWith('Заявки'))).toEqual(['+Заявки']);
});
