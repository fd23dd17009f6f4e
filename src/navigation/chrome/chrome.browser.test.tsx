import { NavigationContainer } from '@react-navigation/native';
import { Text } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { beforeEach, expect, it, vi } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { createSandbox, type Sandbox } from '../../../sandbox';
import { connect } from '../../../sandbox/connect';
import { findPerson, rememberAs } from '../../../sandbox/connectAs';
import { BORIS } from '../../../sandbox/phones';
import { TeacherProfileStatusAlertLevel } from '../../api/records';
import { Screens } from '../../app/navigation';
import { bindAlerts } from '../../app/notices';
import { noteWork } from '../../app/quietly';
import { sessionService } from '../../app/sessionService';
import { AppStore, type SliceTable } from '../../app/store';
import { UserRole } from '../../enums';
import { useBellMessages } from '../../features/bellMessages';
import { useSession } from '../../features/session';
import { useProfileStatus } from '../../features/teacherProfile/profileStatus';
import { askBeforeClosing } from '../../platform/askBeforeClosing';
import { createCabinetStackNavigator } from '../stack/CabinetStackNavigator';
import { AvatarAndName } from './AvatarAndName';
import { HeaderButton } from './HeaderButton';
import { MainHeader } from './MainHeader';
import { ProfileStatusNavBarButton } from './ProfileStatusNavBarButton';

const slices = { session: useSession, bellMessages: useBellMessages, profileStatus: useProfileStatus } as SliceTable;
const Stack = createCabinetStackNavigator();

const SignIn = () => <Text>Введите номер</Text>;
const Cabinet = () => (
  <>
    <MainHeader onBellMessagesPress={() => {}} />
    <AvatarAndName />
  </>
);

const open = async (width: number) => {
  await page.viewport(width, 600);
  return render(
    <SafeAreaProvider style={{ height: 600 }}>
      <AppStore slices={slices} isReady={({ session }) => session.state.ready}>
        <NavigationContainer>
          <Stack.Navigator>
            <Stack.Screen name={Screens.Teacher} component={Cabinet} />
            <Stack.Screen name={Screens.LoginWithShortCode} component={SignIn} />
          </Stack.Navigator>
        </NavigationContainer>
      </AppStore>
    </SafeAreaProvider>,
  );
};

const buttons = () =>
  page
    .getByRole('banner')
    .getByRole('button')
    .elements()
    .map((button) => button.ariaLabel ?? button.textContent);

let sandbox: Sandbox;

beforeEach(async () => {
  await sessionService.logout();
  sandbox = createSandbox();
  connect(sandbox);
});

it.each([
  [0, ''],
  ['7', '7'],
  [99, '99'],
  [100, '99+'],
  ['много', ''],
])('a count of %s is shown as "%s"', async (count, shown) => {
  await render(<HeaderButton icon="" badgeText={count} onPress={() => {}} />);
  await expect.element(page.getByRole('button')).toHaveTextContent(new RegExp(`^${shown.replace('+', '\\+')}$`));
});

it('offers a guest nothing but the way in', async () => {
  await open(800);
  await expect.element(page.getByRole('banner')).toBeVisible();
  expect(buttons()).toEqual(['Войти']);
  await page.getByRole('button', { name: 'Войти' }).click();
  await expect.element(page.getByText('Введите номер')).toBeVisible();
});

it('has no role switch for who has one role, and an initial for who has no photo', async () => {
  const person = sandbox.world.people.find(({ roles }) => roles.length === 1 && roles[0] === UserRole.TEACHER);
  if (!person) throw new Error('Nobody is a teacher only');
  person.firstName = 'яна';
  person.photoSquare = '/img/no_photo.png';
  await rememberAs(sandbox, person);
  await open(1000);
  await expect.element(page.getByText('Я', { exact: true })).toBeVisible();
  expect(page.getByRole('img').query()).toBeNull();
  await expect.poll(buttons).toEqual(['Чат поддержки', expect.stringContaining('Уведомления'), 'Выход']);
});

it('asks before somebody signs out whose work still waits for the server', async () => {
  const showAlert = vi.fn();
  bindAlerts(showAlert);
  await rememberAs(sandbox, findPerson(sandbox, BORIS));
  let isWaiting = true;
  const stop = askBeforeClosing(() => isWaiting);
  await open(1000);
  const signOut = page.getByRole('button', { name: 'Выход' });
  await signOut.click();
  expect(showAlert).toHaveBeenCalledWith(expect.objectContaining({ message: expect.stringContaining('пропадут') }));
  await expect.element(signOut).toBeVisible();

  isWaiting = false;
  await signOut.click();
  await expect.element(page.getByRole('button', { name: 'Войти' })).toBeVisible();
  expect(showAlert).toHaveBeenCalledOnce();
  stop();
});

it('asks whoever signs out as soon as what was still being sent has failed, and not at all once it is stored', async () => {
  const showAlert = vi.fn();
  bindAlerts(showAlert);
  await rememberAs(sandbox, findPerson(sandbox, BORIS));
  let isStored = false;
  let isTaken = false;
  const send = async () => {
    await new Promise((resolve) => setTimeout(resolve, 300));
    isStored = isTaken;
  };
  const stop = askBeforeClosing(
    () => !isStored,
    () => noteWork(send()),
  );
  await open(1000);
  const signOut = page.getByRole('button', { name: 'Выход' });
  await signOut.click();
  await expect.poll(() => showAlert.mock.calls.length, { timeout: 1000 }).toBe(1);
  isTaken = true;
  await signOut.click();
  await expect.element(page.getByRole('button', { name: 'Войти' })).toBeVisible();
  expect(showAlert).toHaveBeenCalledOnce();
  stop();
});

it('answers for the profile once its state is known', async () => {
  const onPress = vi.fn();
  const button = (loading: boolean) => (
    <ProfileStatusNavBarButton
      loading={loading}
      alertLevel={TeacherProfileStatusAlertLevel.CRITICAL}
      onPress={onPress}
    />
  );
  const { rerender } = await render(button(true));
  await page.getByRole('button').click({ force: true });
  expect(onPress).not.toHaveBeenCalled();
  await rerender(button(false));
  await page.getByRole('button').click();
  expect(onPress).toHaveBeenCalledOnce();
});
