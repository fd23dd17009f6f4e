import type { Screens } from '../../src/app/navigation/Screens';
import type { Entries, NamedEntry } from './entry';
import clientLessons from './screens/clientLessons';
import clientOrders from './screens/clientOrders';
import lessonCourses from './screens/lessonCourses';
import money from './screens/money';
import schedule from './screens/schedule';
import session from './screens/session';
import settings from './screens/settings';
import teacherOrders from './screens/teacherOrders';
import teacherProfile from './screens/teacherProfile';
import teacherSearch from './screens/teacherSearch';

const areas = {
  clientLessons,
  clientOrders,
  lessonCourses,
  money,
  schedule,
  session,
  settings,
  teacherOrders,
  teacherProfile,
  teacherSearch,
};

/** These hold other screens, whose entries open them too. */
type Frames =
  | Screens.Teacher
  | Screens.Client
  | Screens.Orders
  | Screens.Pupils
  | Screens.Funds
  | Screens.Verification
  | Screens.ClientOrder
  | Screens.CreateOrderQuiz;

/** Only phones have it. */
type OfPhones = Screens.MobileAppMainScreen;

type Tried = { [Area in keyof typeof areas]: keyof (typeof areas)[Area] }[keyof typeof areas];
type Forgotten = Exclude<`${Screens}`, Tried | `${Frames | OfPhones}`>;

/** Every screen has an entry: the type check names the forgotten ones. */
const everyArea: [Forgotten] extends [never] ? Record<string, Entries> : Record<Forgotten, 'has no entry'> = areas;

export const entries = Object.entries(everyArea).flatMap(([area, ofArea]) =>
  Object.entries(ofArea).flatMap(([name, entry]): NamedEntry[] => (entry ? [{ ...entry, name, area }] : [])),
);
