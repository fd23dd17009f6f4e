import { getStateFromPath } from '@react-navigation/native';
import { expect, it } from 'vitest';
import { entries } from '../../tools/sweep/entries';
import { Screens } from '../app/navigation';
import { linkingOptions, ROUTES_WITH_RECORDS } from './linkingOptions';

type State = { routes: { name: string; params?: object; state?: State }[] };

/** The routes that an address opens, from the outermost inwards, with the innermost one's parameters. */
const openedBy = (address: string) => {
  const names: string[] = [];
  let params: object | undefined;
  let state = getStateFromPath(address, linkingOptions.config) as State | undefined;
  while (state) {
    const route = state.routes.at(-1);
    if (route) names.push(route.name);
    params = route?.params;
    state = route?.state;
  }
  return { names: names.join(' > '), params };
};

const screensWithAddress = (addresses: object): string[] =>
  Object.entries(addresses).flatMap(([name, { screens = {} }]) => [name, ...screensWithAddress(screens)]);

it('has an address for every screen that can be opened without a record', () => {
  const onlyOnPhones = Screens.MobileAppMainScreen;
  const known = [...screensWithAddress(linkingOptions.config.screens), ...ROUTES_WITH_RECORDS, onlyOnPhones];
  expect(Object.values(Screens).filter((screen) => !known.includes(screen))).toEqual([]);
});

it('knows the addresses that the sweep opens', () => {
  const unknown = entries.filter(({ name, at }) => !name.startsWith('NotFound') && openedBy(at).names === 'NotFound');
  expect(unknown).toEqual([]);
});

const editLesson = { name: 'EditLesson', params: { lesson: { pupil: 'Римма' } } };

it.each([
  ['/teacher', 'Teacher', undefined],
  ['/teacher/myorders', 'Teacher > Orders > MyOrders', undefined],
  ['/teacher/myorders/532001', 'MyOrder', { id: '532001' }],
  ['/teacher/funds/payments', 'Teacher > Funds > Payments', undefined],
  ['/teacher/settings', 'Teacher > SettingsForTeacher', {}],
  ['/teacher/settings/account', 'Teacher > SettingsForTeacher', { chapter: 'account' }],
  ['/teacher/verification/status', 'Teacher > Verification > StatusVerification', undefined],
  ['/client/orders', 'Client > ClientOrders', undefined],
  ['/client/order/7/catalog', 'ClientOrder > ClientOrderCatalog', undefined],
  ['/client/order/7/catalog/teacherinfo/5', 'ClientOrderCatalogTeacherInfo', { orderId: '7', id: '5' }],
  ['/teacherinfo/5', 'TeacherInfo', { id: '5' }],
  ['/createorder/quiz', 'CreateOrder > CreateOrderQuiz', undefined],
  ['/nowhere/at/all', 'NotFound', undefined],
])('%s opens %s', (address, names, params) => {
  expect(openedBy(address)).toEqual({ names, params });
});

it.each([
  ['/teacher/requests/520001', ['/teacher/requests', '/teacher/requests/520001']],
  ['/teacher/report/532001', ['/teacher/myorders', '/teacher/report/532001']],
  [
    '/client/order/7/teachers/teacherinfo/5',
    ['/client/orders', '/client/order/7/teachers', '/client/order/7/teachers/teacherinfo/5'],
  ],
  ['/createorder/teachers/teacherinfo/5', ['/createorder/teachers', '/createorder/teachers/teacherinfo/5']],
  ['/teacherinfo/5', ['/teacherinfo/5']],
])('from %s the way back leads through its own lists', (address, wayBack) => {
  const { getPathFromState, getStateFromPath: getState, config } = linkingOptions;
  const { routes } = getState(address, config) ?? { routes: [] };
  expect(routes.map((route) => getPathFromState({ routes: [route] }, config))).toEqual(wayBack);
});

it('gives the browser no address that begins with a host', () => {
  const { routes } = linkingOptions.getStateFromPath('//teacherinfo/5', linkingOptions.config) ?? { routes: [] };
  expect(routes.map(({ path }) => path)).toEqual(['/teacherinfo/5']);
});

it.each([
  ['a page with its own', [{ name: 'Teacher' }, { name: 'MyOrder', params: { id: 5 } }], '/teacher/myorders/5'],
  ['what lies beneath a dialog', [{ name: 'Pupil', params: { id: 7 } }, editLesson, editLesson], '/teacher/pupil/7'],
  ['a page above a dialog with its own', [editLesson, { name: 'Pupil', params: { id: 7 } }], '/teacher/pupil/7'],
  ['the start, where nothing lies beneath', [editLesson], '/'],
])('shows the address of %s', (_what, routes, address) => {
  expect(linkingOptions.getPathFromState({ routes }, linkingOptions.config)).toBe(address);
});
