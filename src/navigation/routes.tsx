/*
 * Describes the app's screens as data: a name, a component and options, grouped by the cabinet or
 * stack they belong to. Components are created once, at module level, by `screen`, `sessionScreen`
 * or `guestScreen`, and that choice decides what is loaded beside the script: the full slices,
 * none, or the guest ones. Tabs within a tab are built by `inTopTabs` from a nested list of the
 * same shape. An entry of the cabinet tab lists may also be a function of the user's perks, which
 * has to be called to get the route.
 */
import {
  mdiAccountMultipleOutline,
  mdiCalendarClockOutline,
  mdiCalendarTextOutline,
  mdiCardAccountDetailsOutline,
  mdiCogOutline,
  mdiHelpBoxOutline,
  mdiHumanMaleBoard,
  mdiShieldCheckOutline,
  mdiVideoOutline,
  mdiWalletOutline,
} from '@mdi/js';
import { Platform } from 'react-native';
import { Screens } from '../app/navigation';
import type { Slices } from '../app/store';
import { mediaQueries } from '../app/theme';
import LoginWithShortCode from '../Screens/session/LoginWithShortCode';
import { dvlOrders } from '../widgets/icons';
import { guestScreen, type Screen, screen, sessionScreen } from './screen';
import type { CabinetStackOptions } from './stack/options';
import type { CabinetTabOptions } from './tabs/options';
import type { TopTabOptions } from './topTabs';

/**
 * Every screen that can be opened, and where. To add one, put it into its list here; its address stands in
 * `linkingOptions`. A screen's script is loaded when it is first opened.
 */
export type Route<Options> = { name: Screens; component: Screen; options?: Options };

/** A screen that is a row of tabs with a screen under each. */
const inTopTabs = (routes: Route<TopTabOptions>[]) =>
  screen(async () => {
    // The import of `TopTabOptions` above is type-only and leaves nothing at run time, so this
    // line is what brings the code of the tab row. A plain import at the top would load it
    // together with this list.
    const { createTopTabs } = await import('./topTabs');
    // Runs inside the import function, so the navigator is created when the screen is loaded and
    // not on each render. The second argument of `screen` is the first tab, whose script is loaded
    // in parallel: for `pupilsTabs` that is `ActivePupils`, while `InactivePupils` isn't loaded
    // ahead here. A failure of that tab doesn't fail the whole row, since `load` swallows its
    // error. An empty list passes undefined, and nothing is loaded ahead.
    return { default: createTopTabs(routes) };
  }, routes[0]?.component);

/* Tabs of the two cabinets, the main ones first. */

const ordersTabs: Route<TopTabOptions>[] = [
  {
    name: Screens.NewOrders,
    component: screen(() => import('../Screens/teacherOrders/NewOrders')),
    options: { title: 'Новые заявки' },
  },
  {
    name: Screens.Requests,
    component: screen(() => import('../Screens/teacherOrders/Requests')),
    options: { title: 'Запросы' },
  },
  {
    name: Screens.MyOrders,
    component: screen(() => import('../Screens/teacherOrders/MyOrders')),
    options: { title: 'Ваши заявки' },
  },
];

/**
 * The order has an effect on loading: `inTopTabs` fetches the script of the first entry ahead, so
 * putting another tab first changes which one opens without a spinner.
 */
const pupilsTabs: Route<TopTabOptions>[] = [
  {
    name: Screens.ActivePupils,
    component: screen(() => import('../Screens/lessonCourses/Pupils/ActivePupils')),
    options: { title: 'Активные' },
  },
  {
    name: Screens.InactivePupils,
    component: screen(() => import('../Screens/lessonCourses/Pupils/InactivePupils')),
    options: { title: 'Завершенные' },
  },
];

/**
 * A constant because it is used twice, as a tab of `balanceAndPayments` and alone in `fundsTab`.
 * Each call of `screen` keeps its own loaded component, so sharing one result means that a script
 * brought for one use is ready for the other.
 */
const balance = screen(() => import('../Screens/money/Balance'));
/**
 * Shared between the same two places as `balance`, for the same reason.
 */
const payments = screen(() => import('../Screens/money/Payments'));
/**
 * Built here and not inside `fundsTab`, because each call of `inTopTabs` returns a new component.
 * If `fundsTab` ran again and made another one, React would see a different type in the same place
 * and mount the tabs afresh, losing their state.
 */
const balanceAndPayments = inTopTabs([
  { name: Screens.Balance, component: balance, options: { title: 'Баланс' } },
  { name: Screens.Payments, component: payments, options: { title: 'Оплаты' } },
]);

/** A function where the screen or its title depends on the user. */
export type CabinetTabRoute =
  Route<CabinetTabOptions> | ((perks: Slices['session']['userPerks']) => Route<CabinetTabOptions>);

/**
 * Typed as a plain route and not as `CabinetTabRoute`, so its name and component can be read
 * without having the perks at hand. The same object opens `teacherTabs`, which keeps the two in
 * step.
 */
export const firstTeacherTab: Route<CabinetTabOptions> = {
  name: Screens.Orders,
  component: inTopTabs(ordersTabs),
  options: { title: 'Заявки', icon: dvlOrders, menu: 'main' },
};

/**
 * Picks one of three variants from the perks. The name, icon and menu are the same in each, so
 * navigation to `Screens.Funds` doesn't depend on the user; just the title and the component
 * differ.
 */
const fundsTab: CabinetTabRoute = ({ paysPerLesson, dealOperationsIsAvailable }) => {
  // Returns a new route object at each call, but the components passed in are the module's
  // constants, so repeated calls with the same perks give the same component.
  const tab = (title: string, component: Screen): Route<CabinetTabOptions> => ({
    name: Screens.Funds,
    component,
    options: { title, icon: mdiWalletOutline, menu: 'secondary' },
  });
  // Checked first, so it outweighs the other perk: with both flags true the tab is "Оплаты" with
  // `payments` alone, and the balance isn't shown in it.
  if (paysPerLesson) return tab('Оплаты', payments);
  // Reached when `paysPerLesson` is falsy. With `dealOperationsIsAvailable` true the tab holds two
  // inner tabs and opens with the balance script loaded ahead; otherwise it is the balance screen
  // itself, without a tab row.
  return dealOperationsIsAvailable ? tab('Баланс и оплаты', balanceAndPayments) : tab('Баланс', balance);
};

/**
 * `fundsTab` stands here uncalled, so code that goes through the list has to tell functions from
 * objects before it reads `name` or `options`. The entries marked `menu: 'main'` (orders, pupils,
 * schedule) come before the secondary ones; a new tab belongs within its group.
 */
export const teacherTabs: CabinetTabRoute[] = [
  firstTeacherTab,
  {
    name: Screens.Pupils,
    component: inTopTabs(pupilsTabs),
    options: { title: 'Ученики', icon: mdiAccountMultipleOutline, menu: 'main' },
  },
  {
    name: Screens.Schedule,
    component: screen(() => import('../Screens/schedule/Schedule')),
    options: { title: 'Расписание', icon: mdiCalendarClockOutline, menu: 'main', fullWidth: true },
  },
  {
    name: Screens.MyInfo,
    component: screen(() => import('../Screens/teacherProfile/MyInfo')),
    options: { title: 'Ваша анкета', icon: mdiCardAccountDetailsOutline, menu: 'secondary' },
  },
  fundsTab,
  {
    name: Screens.VideoPresentation,
    component: screen(() => import('../Screens/teacherProfile/VideoPresentation')),
    options: { title: 'Видеопрезентация', icon: mdiVideoOutline, menu: 'secondary' },
  },
  {
    name: Screens.SettingsForTeacher,
    component: screen(() => import('../Screens/settings/Settings')),
    options: { title: 'Настройки', icon: mdiCogOutline, menu: 'secondary' },
  },
  {
    name: Screens.Verification,
    component: screen(() => import('./verification')),
    options: { title: 'Верификация', icon: mdiShieldCheckOutline, menu: 'secondary' },
  },
  {
    name: Screens.KnowledgeBase,
    component: screen(() => import('../Screens/teacherProfile/KnowledgeBase')),
    options: { title: 'База знаний', icon: mdiHelpBoxOutline, menu: 'secondary' },
  },
];

/**
 * Unlike the teacher's first tab, this is a single screen without inner tabs, so it goes straight
 * through `screen` and there is nothing further to load ahead. The plain `Route` type again lets
 * it be read without perks.
 */
export const firstClientTab: Route<CabinetTabOptions> = {
  name: Screens.ClientOrders,
  component: screen(() => import('../Screens/clientOrders/ClientOrders')),
  options: { title: 'Заявки', icon: dvlOrders, menu: 'main' },
};

/**
 * The entries are all plain routes, as nothing here depends on the perks. The list still has the
 * wider element type, so the same code can handle both cabinets, and a function like `fundsTab`
 * can be added without changing the type.
 */
export const clientTabs: CabinetTabRoute[] = [
  firstClientTab,
  {
    name: Screens.ClientLessonCourses,
    component: screen(() => import('../Screens/clientLessons/ClientLessonCourses')),
    options: { title: 'Репетиторы', icon: mdiHumanMaleBoard, menu: 'main' },
  },
  {
    name: Screens.ClientLessons,
    component: screen(() => import('../Screens/clientLessons/ClientLessons')),
    options: { title: 'Занятия', icon: mdiCalendarTextOutline, menu: 'main' },
  },
  {
    name: Screens.ClientSettings,
    component: screen(() => import('../Screens/settings/ClientSettings')),
    options: { title: 'Настройки', icon: mdiCogOutline, menu: 'secondary' },
  },
];

/* Screens above the cabinets. */

export const teacherRoutes: Route<CabinetStackOptions>[] = [
  { name: Screens.NewOrder, component: screen(() => import('../Screens/teacherOrders/NewOrder')) },
  { name: Screens.Request, component: screen(() => import('../Screens/teacherOrders/Request')) },
  { name: Screens.MyOrder, component: screen(() => import('../Screens/teacherOrders/MyOrder')) },
  { name: Screens.Report, component: screen(() => import('../Screens/teacherOrders/Report')) },
  {
    name: Screens.EditLesson,
    component: screen(() => import('../Screens/schedule/EditLesson')),
    options: {
      asModalOnDesktop: true,
      title: 'Добавить занятие',
      modalProps: { style: { minHeight: 508, width: mediaQueries.lg.minWidth } },
    },
  },
  {
    name: Screens.EditEvent,
    component: screen(() => import('../Screens/schedule/EditEvent')),
    options: { asModalOnDesktop: true, title: 'Добавить дело/событие', modalProps: { style: { width: 600 } } },
  },
  {
    name: Screens.SearchScheduleDate,
    component: screen(() => import('../Screens/schedule/SearchScheduleDate')),
    options: { asModalOnDesktop: true, title: 'Перейти к дате', modalProps: { style: { width: 380 } } },
  },
  {
    name: Screens.Pupil,
    component: screen(() => import('../Screens/lessonCourses/PupilProfile')),
    options: { title: 'Профиль ученика' },
  },
  {
    name: Screens.CreateLessonCourse,
    component: screen(() => import('../Screens/lessonCourses/AddPupil')),
    options: {
      asModalOnDesktop: true,
      title: 'Добавить ученика',
      modalProps: { style: { minHeight: 508, width: 450 } },
    },
  },
  {
    name: Screens.SuspendLessonCourse,
    component: screen(() => import('../Screens/lessonCourses/SuspendLessonCourse')),
    options: { asModalOnDesktop: true, title: 'Приостановка занятий', modalProps: { style: { width: 450 } } },
  },
  {
    name: Screens.DeactivateLessonCourse,
    component: screen(() => import('../Screens/lessonCourses/DeactivateLessonCourse')),
    options: { asModalOnDesktop: true, title: 'Завершение занятий', modalProps: { style: { width: 450 } } },
  },
  {
    name: Screens.EditLessonCourseUserContact,
    component: screen(() => import('../Screens/lessonCourses/EditLessonCourseUserContact')),
    options: { asModalOnDesktop: true, title: 'Добавить контакт', modalProps: { style: { width: 450 } } },
  },
  {
    name: Screens.LessonsPayment,
    component: screen(() => import('../Screens/money/LessonsPayment')),
    options: { asModalOnDesktop: true, title: 'Создать ссылку на оплату' },
  },
  {
    name: Screens.UnpaidLessons,
    component: screen(() => import('../Screens/money/UnpaidLessons')),
    options: { asModalOnDesktop: true, title: 'Неоплаченные занятия' },
  },
  {
    name: Screens.BalanceRefill,
    component: screen(() => import('../Screens/money/BalanceRefill')),
    options: { asModalOnDesktop: true, title: 'Пополнить баланс' },
  },
  {
    name: Screens.AddBankCard,
    component: screen(() => import('../Screens/settings/AddBankCard')),
    options: { asModalOnDesktop: true, title: 'Добавить карту', modalProps: { style: { width: 550 } } },
  },
  {
    name: Screens.ReviewResponse,
    component: screen(() => import('../Screens/teacherProfile/ReviewResponse')),
    options: { asModalOnDesktop: true, title: 'Ответ на отзыв' },
  },
  {
    name: Screens.EditTeacher,
    component: screen(() => import('../Screens/teacherProfile/EditTeacher')),
    options: { title: 'Редактировать анкету' },
  },
  {
    name: Screens.EditInformation,
    component: screen(() => import('../Screens/teacherProfile/EditInformation')),
    options: {
      asModalOnDesktop: true,
      title: 'Редактировать информацию',
      modalProps: { style: { width: 750, height: 600 } },
    },
  },
];

/**
 * The two screens for paying lessons are marked `asModalOnDesktop`: `Card` makes them dialogs if
 * the window is a desktop one when they open, and pages otherwise. The rest are pages in any
 * window. The two screens titled "Анкета репетитора" differ in name and module, so a link has to
 * name the right one.
 */
export const clientRoutes: Route<CabinetStackOptions>[] = [
  {
    name: Screens.ClientReview,
    component: screen(() => import('../Screens/clientLessons/ClientReview')),
    options: { title: 'Ваш отзыв' },
  },
  { name: Screens.ClientOrder, component: screen(() => import('./clientOrder')), options: { title: 'Заявка' } },
  {
    name: Screens.ClientOrderEditor,
    component: screen(() => import('../Screens/clientOrders/ClientOrderEditor')),
    options: { title: 'Редактирование заявки' },
  },
  {
    name: Screens.ClientLessonsPayment,
    component: screen(() => import('../Screens/money/ClientLessonsPayment')),
    options: { asModalOnDesktop: true, title: 'Оплата занятий' },
  },
  {
    name: Screens.ClientUnpaidLessons,
    component: screen(() => import('../Screens/money/ClientUnpaidLessons')),
    options: { asModalOnDesktop: true, title: 'Выберите занятия' },
  },
  {
    name: Screens.ClientOrderCatalogTeacherInfo,
    component: screen(() => import('../Screens/clientOrders/ClientOrderCatalogTeacherInfo')),
    options: { title: 'Анкета репетитора' },
  },
  {
    name: Screens.ClientOrderTeachersTeacherInfo,
    component: screen(() => import('../Screens/clientOrders/ClientOrderTeachersTeacherInfo')),
    options: { title: 'Анкета репетитора' },
  },
];

/**
 * Kept apart because `signInRoutes` takes it conditionally. Its import sits in a function that
 * runs at the first render, so where the route is left out this entry never requests the script.
 */
const startRoute = {
  name: Screens.MobileAppMainScreen,
  component: sessionScreen(() => import('../Screens/session/MobileAppMainScreen')),
};

/**
 * On the web the list has two entries and begins with the sign-in by code; on other platforms it
 * has three and begins with `startRoute`. `LoginWithShortCode` is imported statically, and the
 * async function merely gives it the shape that `sessionScreen` takes: the promise resolves
 * without a request. None of these wrappers adds slices, so the screens can't count on them being
 * there.
 */
export const signInRoutes: Route<CabinetStackOptions>[] = [
  ...(Platform.OS === 'web' ? [] : [startRoute]),
  // What a new visitor waits for comes with the first script, not after it.
  { name: Screens.LoginWithShortCode, component: sessionScreen(async () => ({ default: LoginWithShortCode })) },
  { name: Screens.LoginWithPassword, component: sessionScreen(() => import('../Screens/session/LoginWithPassword')) },
];

/** Open to everybody, signed in or not. */
export const openRoutes: Route<CabinetStackOptions>[] = [
  {
    name: Screens.Complaint,
    component: screen(() => import('../Screens/clientLessons/Complaint')),
    options: { asModalOnDesktop: true, title: 'Жалоба' },
  },
  {
    name: Screens.TeacherInfo,
    component: guestScreen(() => import('../Screens/teacherSearch/TeacherInfo')),
    options: { title: 'Анкета репетитора' },
  },
  {
    name: Screens.CreateOrder,
    component: guestScreen(() => import('./orderWizard')),
    options: { title: 'Поиск репетитора', fullWidth: true },
  },
  {
    name: Screens.CreateOrderCatalogTeacherInfo,
    component: guestScreen(() => import('../Screens/clientOrders/CreateOrderCatalogTeacherInfo')),
    options: { title: 'Анкета репетитора' },
  },
];

/**
 * Goes through `sessionScreen`, so it opens without fetching slices and must not read any. It is a
 * single route and not a list, to be placed beside whichever routes a stack has.
 */
export const notFoundRoute: Route<CabinetStackOptions> = {
  name: Screens.NotFound,
  component: sessionScreen(() => import('../Screens/NotFound')),
  options: { fullWidth: true, headerShown: false },
};
