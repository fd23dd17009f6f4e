import type { Clock } from '../clock';
import { createAccounts } from './accounts';
import { createClientOrders } from './clientOrders';
import { createCourses } from './courses';
import { createInstitutions, createSchools } from './education';
import { createEvents, createLessons } from './lessons';
import { createMessages } from './messages';
import { createBalanceOperations, createCards, createIncomingPayments, type Payment } from './money';
import { createOrdersFilters } from './ordersFilters';
import { createPeople } from './people';
import { createAddresses, createAreas, createDistricts, createLocalities } from './places';
import { createReports } from './reports';
import { createReviews } from './reviews';
import { createSearchSubjects, createSubjects } from './subjects';
import { createTeacherOrders } from './teacherOrders';
import { createTeachers } from './teachers';

export { type Course, type CourseContact, contactOf, createCourse, isCourseOf } from './courses';
export { type EventRecord, type LessonRecord, paymentStatusOf } from './lessons';
export { createRelation, type Order, type Relation } from './orders';
export {
  fullNameOf,
  newClient,
  type Person,
  personIsClient,
  personIsTeacher,
  samePhone,
} from './people';
export type { Review } from './reviews';
export type { Teacher } from './teachers';

/**
 * Everything the sandbox knows: plain records in lists, each thing once, referring to the others by id. Routes change
 * them; what travels is computed from them in `views`.
 */
export const createWorld = ({ clock, captcha }: { clock: Clock; captcha: boolean }) => {
  const now = clock.now();
  const areas = createAreas();
  const districts = createDistricts(areas);
  const addresses = createAddresses(areas);
  const localities = createLocalities();
  const institutions = createInstitutions(localities);
  const schools = createSchools(localities);
  const subjects = createSubjects();
  const people = createPeople(now);
  const teachers = createTeachers(people, { now, subjects, districts, addresses, institutions, schools });
  const materials = { now, subjects, districts, addresses, institutions };
  const orderGroups = [...createTeacherOrders(materials), createClientOrders(materials)];
  const orders = orderGroups.flatMap((group) => group.orders);
  const relations = orderGroups.flatMap((group) => group.relations);
  const courses = createCourses({ now, people, orders, relations });
  const lessons = createLessons({ now, courses });
  const { payments: incomingPayments, olderLessons } = createIncomingPayments(now, courses, lessons);

  let lastId = 1_000_000;
  return {
    clock,
    captcha,
    /** Where the app reaches this server; addresses of pictures begin with it. */
    origin: '',
    newId: () => {
      lastId += 1;
      return lastId;
    },
    accounts: createAccounts(),
    people,
    areas,
    districts,
    addresses,
    localities,
    institutions,
    schools,
    subjects,
    searchSubjects: createSearchSubjects(subjects),
    teachers,
    reviews: createReviews(now, teachers),
    orders,
    relations,
    reports: createReports(relations),
    /** The last search of each teacher, by his id. */
    ordersFilters: createOrdersFilters(teachers, people),
    courses,
    lessons: [...olderLessons, ...lessons],
    events: createEvents(now),
    balanceOperations: createBalanceOperations(now),
    incomingPayments,
    cards: createCards(),
    /** Payments begun in the app, of teachers for their balance and of clients for lessons. */
    payments: [] as Payment[],
    messages: createMessages(now),
    /** What was uploaded, by the path under which it is served. */
    files: new Map<string, File>(),
  };
};

export type World = ReturnType<typeof createWorld>;
