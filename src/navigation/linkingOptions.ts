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

/** Dialogs on wide windows. They are opened with records (a lesson, a contact, a list) that no address can hold. */
const ROUTES_WITH_RECORDS: readonly string[] = [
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
  // Nobody asked for it: it is all that a user without a cabinet has, and no place to start from after a sign-out.
  if (!shown || (shown.name === Screens.NotFound && !shown.path)) return '/';
  return getPathFromState({ ...state, index }, options);
};

/** The bare address names no screen: the first one opens. Comparing it with all the others costs a first visit time. */
const getStateFromAnyPath: typeof getStateFromPath = (path, options) =>
  path.split('?')[0] === '/' ? undefined : getStateFromPath(path, options);

export const linkingOptions = {
  prefixes: [],
  config: { screens: paths },
  getPathFromState: getPathWithoutRecords,
  getStateFromPath: getStateFromAnyPath,
} satisfies LinkingOptions<ParamListBase>;
