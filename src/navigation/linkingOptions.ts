import { getPathFromState, getStateFromPath, type LinkingOptions, type ParamListBase } from '@react-navigation/native';
import { Screens } from '../app/navigation';

type Address = string | { path?: string; initialRouteName?: Screens; screens: Addresses };
type Addresses = Partial<Record<Screens, Address>>;

/** The page's addresses, in the order in which they are tried. A nested address continues the one it stands in. */
const paths: Addresses = {
  Teacher: {
    path: '/teacher',
    initialRouteName: Screens.Orders,
    screens: {
      Orders: { screens: { NewOrders: '/neworders', Requests: '/requests', MyOrders: '/myorders' } },
      Pupils: { screens: { ActivePupils: '/activepupils', InactivePupils: '/inactivepupils' } },
      Schedule: '/schedule',
      MyInfo: '/myinfo',
      Funds: { path: '/funds', screens: { Balance: 'balance', Payments: 'payments' } },
      VideoPresentation: '/videopresentation',
      KnowledgeBase: '/knowledgebase',
      SettingsForTeacher: '/settings/:chapter?',
      Verification: {
        initialRouteName: Screens.VerificationSelect,
        screens: {
          VerificationSelect: '/verification',
          PersonVerification: '/verification/person',
          StatusVerification: '/verification/status',
          EducationVerification: '/verification/education',
        },
      },
    },
  },
  NewOrder: '/teacher/neworders/:id',
  Request: '/teacher/requests/:id',
  MyOrder: '/teacher/myorders/:id',
  Report: '/teacher/report/:id',
  Pupil: '/teacher/pupil/:id',
  EditTeacher: '/teacher/edit',
  Client: {
    path: '/client',
    initialRouteName: Screens.ClientOrders,
    screens: {
      ClientOrders: '/orders',
      ClientLessonCourses: '/lessoncourses',
      ClientLessons: '/lessons',
      ClientSettings: '/settings',
    },
  },
  ClientOrder: {
    path: '/client/order/:orderId',
    screens: { ClientOrderCatalog: '/catalog', ClientOrderConditions: '/conditions', ClientOrderTeachers: '/teachers' },
  },
  ClientOrderEditor: '/client/editorder/:orderId/:initialField',
  ClientReview: '/client/review/:teacherId/:orderId',
  ClientOrderCatalogTeacherInfo: '/client/order/:orderId/catalog/teacherinfo/:id',
  ClientOrderTeachersTeacherInfo: '/client/order/:orderId/teachers/teacherinfo/:id',
  LoginWithShortCode: '/loginwithshortcode',
  LoginWithPassword: '/loginwithpassword',
  TeacherInfo: '/teacherinfo/:id/:orderId?',
  CreateOrder: { path: '/createorder', screens: { CreateOrderQuiz: '/quiz', CreateOrderCatalog: '/teachers' } },
  CreateOrderCatalogTeacherInfo: '/createorder/teachers/teacherinfo/:id/:orderId?',
  NotFound: '*',
};

/**
 * What lies beneath a page that its address has opened, so that "Назад" leads there: its own list, not just the cabinet.
 * Parameters are those of the page.
 */
const BENEATH: { [Page in string]?: string } = {
  [Screens.NewOrder]: '/teacher/neworders',
  [Screens.Request]: '/teacher/requests',
  [Screens.MyOrder]: '/teacher/myorders',
  [Screens.Report]: '/teacher/myorders',
  [Screens.Pupil]: '/teacher/activepupils',
  [Screens.EditTeacher]: '/teacher/myinfo',
  [Screens.ClientOrder]: '/client/orders',
  [Screens.ClientOrderEditor]: '/client/order/:orderId',
  [Screens.ClientReview]: '/client/lessoncourses',
  [Screens.ClientOrderCatalogTeacherInfo]: '/client/order/:orderId/catalog',
  [Screens.ClientOrderTeachersTeacherInfo]: '/client/order/:orderId/teachers',
  [Screens.CreateOrderCatalogTeacherInfo]: '/createorder/teachers',
};

/** Dialogs on wide windows. They are opened with records (a lesson, a contact, a list) that no address can hold. */
export const ROUTES_WITH_RECORDS: readonly string[] = [
  Screens.EditLesson,
  Screens.EditEvent,
  Screens.SuspendLessonCourse,
  Screens.DeactivateLessonCourse,
  Screens.EditLessonCourseUserContact,
  Screens.CreateLessonCourse,
  Screens.BalanceRefill,
  Screens.AddBankCard,
  Screens.SearchScheduleDate,
  Screens.ReviewResponse,
  Screens.Complaint,
  Screens.EditInformation,
  Screens.ClientLessonsPayment,
  Screens.ClientUnpaidLessons,
  Screens.LessonsPayment,
  Screens.UnpaidLessons,
];

/** A route with records shows the address of what lies beneath it: that is what a reload can open. */
const getPathWithoutRecords: typeof getPathFromState = (state, options) => {
  let index = state.index ?? state.routes.length - 1;
  while (ROUTES_WITH_RECORDS.includes(state.routes[index]?.name ?? '')) index -= 1;
  const shown = state.routes[index];
  // Not opened by an address, but shown to somebody without a cabinet: whoever signs in after him shouldn't start there.
  if (!shown || (shown.name === Screens.NotFound && !shown.path)) return '/';
  return getPathFromState({ ...state, index }, options);
};

/** The bare address names no screen: the first one opens. Comparing it with all the others costs a first visit time. */
const getStateFromAnyPath: typeof getStateFromPath = (address, options) => {
  // What follows two slashes is a host for the browser, which refuses to show it as this page's address.
  const path = address.replace(/^\/+/, '/');
  if (path.split('?')[0] === '/') return;
  const state = getStateFromPath(path, options);
  const page = state?.routes.at(-1);
  const beneath = page && BENEATH[page.name];
  if (!beneath) return state;
  const params: Record<string, unknown> = { ...page.params };
  const addressBeneath = beneath.replace(/:(\w+)/g, (_, name) => encodeURIComponent(String(params[name])));
  return { routes: [...(getStateFromAnyPath(addressBeneath, options)?.routes ?? []), page] };
};

export const linkingOptions = {
  prefixes: [],
  config: { screens: paths },
  getPathFromState: getPathWithoutRecords,
  getStateFromPath: getStateFromAnyPath,
} satisfies LinkingOptions<ParamListBase>;
