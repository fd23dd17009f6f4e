import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { Text } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { beforeEach, expect, it } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { createSandbox } from '../../sandbox';
import { connect } from '../../sandbox/connect';
import { rememberAs } from '../../sandbox/connectAs';
import { Screens } from '../app/navigation';
import { AppStore, type SliceTable, useSelector } from '../app/store';
import { UserPerk, UserRole } from '../enums';
import { useBellMessages } from '../features/bellMessages';
import { useSession } from '../features/session';
import { useProfileStatus } from '../features/teacherProfile/profileStatus';
import { Touchable } from '../ui';
import { createRoleMain } from './createRoleMain';
import { screen } from './screen';
import { createTopTabs } from './topTabs';

const fakeScreen = (text: string) => screen(async () => ({ default: () => <Text>{text}</Text> }));

const Schedule = () => {
  const { userInfo, setUserInfo } = useSelector(({ session: { state, controls } }) => ({
    userInfo: state.userInfo,
    setUserInfo: controls.setUserInfo,
  }));
  const payPerLesson = () => userInfo && setUserInfo({ ...userInfo, perks: [UserPerk.PaysPerLesson] });
  return (
    <Touchable onPress={payPerLesson}>
      <Text>Платить за занятия</Text>
    </Touchable>
  );
};

const ordersTabs = [
  { name: Screens.NewOrders, component: fakeScreen('Новых нет'), options: { title: 'Новые' } },
  { name: Screens.MyOrders, component: fakeScreen('Алгебра'), options: { title: 'Ваши' } },
];

const Main = createRoleMain(UserRole.TEACHER, [
  {
    name: Screens.Orders,
    component: screen(async () => ({ default: createTopTabs(ordersTabs) })),
    options: { title: 'Заявки', menu: 'main' },
  },
  {
    name: Screens.Schedule,
    component: screen(async () => ({ default: Schedule })),
    options: { title: 'Расписание', menu: 'main' },
  },
  ({ paysPerLesson }) => ({
    name: Screens.Funds,
    component: paysPerLesson ? payments : balance,
    options: { title: paysPerLesson ? 'Оплаты' : 'Баланс', menu: 'main' },
  }),
]);
const balance = fakeScreen('На счету 500');
const payments = fakeScreen('Оплачено 3 занятия');

const slices = { session: useSession, bellMessages: useBellMessages, profileStatus: useProfileStatus } as SliceTable;
const navigation = createNavigationContainerRef();
const button = (name: string) => page.getByRole('button', { name, exact: true });

beforeEach(async () => {
  const sandbox = createSandbox();
  connect(sandbox);
  const teacher = sandbox.world.people.find(({ roles }) => roles.includes(UserRole.TEACHER));
  if (!teacher) throw new Error('Nobody is a teacher');
  await rememberAs(sandbox, { ...teacher, perks: [] });
  await page.viewport(390, 800);
  await render(
    <SafeAreaProvider style={{ height: 800 }}>
      <AppStore slices={slices} isReady={({ session }) => session.state.ready}>
        <NavigationContainer ref={navigation}>
          <Main />
        </NavigationContainer>
      </AppStore>
    </SafeAreaProvider>,
  );
});

it('opens a tab where it was left, by its button and by the way back', async () => {
  await page.getByRole('tab', { name: 'Ваши' }).click();
  await expect.element(page.getByText('Алгебра')).toBeVisible();
  await button('Расписание').click();
  await expect.element(page.getByText('Алгебра')).not.toBeInTheDocument();
  await button('Заявки').click();
  await expect.element(page.getByText('Алгебра')).toBeVisible();

  await button('Расписание').click();
  await expect.element(page.getByText('Алгебра')).not.toBeInTheDocument();
  navigation.goBack();
  await expect.element(page.getByText('Алгебра')).toBeVisible();
  navigation.goBack();
  await expect.element(page.getByText('Новых нет')).toBeVisible();
});

it('lets a tab follow what the user may do', async () => {
  await button('Расписание').click();
  await expect.element(button('Баланс')).toBeVisible();
  await button('Платить за занятия').click();
  await button('Оплаты').click();
  await expect.element(page.getByText('Оплачено 3 занятия')).toBeVisible();
});
