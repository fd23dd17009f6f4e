/*
 * Walks through the verification pages in a browser against a sandbox in place of the server.
 * `open` turns an address into the state of the verification stack alone, leaves it in `place` and
 * then opens `Tab`, which starts from it. The tests cover sending a photo with one failure on the
 * way, pages opened directly by address, and the years in which an education can be verified.
 */
import { type InitialState, NavigationContainer } from '@react-navigation/native';
import { expect, it, vi } from 'vitest';
import { page } from 'vitest/browser';
import { createSandbox } from '../../sandbox';
import { findPerson } from '../../sandbox/connectAs';
import { openScreen } from '../../sandbox/openScreen';
import { EGOR, GLEB, VERA } from '../../sandbox/phones';
import { takePhoto } from '../../showroom/photo';
import { Screens } from '../app/navigation';
import { FilePicker } from '../platform/filePicker';
import { linkingOptions } from './linkingOptions';
import Verification from './verification';

/**
 * `Tab` takes no props, so its starting state reaches it through this variable, which `open` has
 * to set before the screen is drawn.
 */
let place: InitialState | undefined;

const Tab = () => (
  <NavigationContainer initialState={place}>
    <Verification />
  </NavigationContainer>
);

/** At an address within the tab. */
const open = (as: string, address = '', sandbox = createSandbox()) => {
  const state = linkingOptions.getStateFromPath(`/teacher/verification${address}`, linkingOptions.config);
  // Goes down from the last root route to the verification tab and takes that tab's own state. If
  // a step is missing the result is undefined, and the stack starts at its first screen, the
  // overview.
  place = state?.routes.at(-1)?.state?.routes.find(({ name }) => name === Screens.Verification)?.state;
  return openScreen(Tab, { as, width: 390, sandbox });
};

const button = (name: string | RegExp) => page.getByRole('button', { name, exact: typeof name === 'string' });
/**
 * Bound to the start of the name alone, so that a status after it does not matter.
 */
const item = (name: string) => button(new RegExp(`^Верификация ${name}`));

it('sends a photo for the identity, and returns to the overview that shows it', async () => {
  const file = new File(['<svg/>'], 'я.svg', { type: 'image/svg+xml' });
  const photo = { name: file.name, mimeType: file.type, size: file.size, file };
  const shown = await takePhoto({ width: 300, height: 400 });
  vi.spyOn(FilePicker, 'openDocumentPickerWeb').mockResolvedValue([{ ...photo, ...shown }]);
  const { sandbox } = await open(EGOR);
  await expect.element(item('образования')).toHaveTextContent('доступно после верификации личности');
  await expect.element(item('образования')).toBeDisabled();

  await item('личности').click();
  await button('Загрузить документ').click();
  // The failure is for one request: the second sending below succeeds.
  sandbox.next('/api/teacher/verify/document', { status: 500 });
  await button('Отправить на проверку').click();
  await expect.element(page.getByText('Упс!')).toBeVisible();
  await button('Закрыть').last().click();
  await button('Загрузить документ').click();
  await button('Отправить на проверку').click();
  await expect.element(page.getByText('Отлично!')).toBeVisible();
  await button('Закрыть').last().click();
  await expect.element(item('личности')).toHaveTextContent('запрос обрабатывается');
  // Not a second one on top.
  expect(page.getByText('Что такое верификация?').elements()).toHaveLength(1);
});

it.each([
  ['/status', GLEB, 'Верификация вашего статуса не требуется'],
  ['/status', VERA, 'Запрос обрабатывается'],
  ['/education', EGOR, 'Верификация образования доступна только после верификации личности'],
])('%s tells %s: %s', async (address, as, text) => {
  await open(as, address);
  await expect.element(page.getByText(text)).toBeVisible();
  // The page was opened directly, yet the overview has to lie beneath it, or there would be no way
  // back.
  await button('Назад').click();
  await expect.element(item('личности')).toBeVisible();
});

it('takes the diploma of an education that ends this year, but of none that ends later', async () => {
  const sandbox = createSandbox();
  const { id } = findPerson(sandbox, GLEB);
  const profile = sandbox.world.teachers.find((teacher) => teacher.id === id)?.profile;
  const [education] = profile?.educations ?? [];
  if (!profile || !education) throw new Error('He has no education');
  const year = new Date().getFullYear();
  // Two copies that differ in year and id: in 2030 they would end in 2030 and 2031, and the first
  // alone could be verified. The change comes before `open`, which must get this same sandbox, as
  // it would otherwise create a fresh one.
  profile.educations = [year, year + 1].map((graduationYear) => ({ ...education, id: graduationYear, graduationYear }));
  await open(GLEB, '/education', sandbox);
  await expect.element(button(new RegExp(`^Загрузить документ: .* - ${year} год$`))).toBeVisible();
  await expect.element(page.getByText('нельзя верифицировать, образование не окончено')).toBeVisible();
  expect(button(/^Загрузить документ/).elements()).toHaveLength(1);
});
