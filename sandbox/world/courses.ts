/*
 * Builds the sample courses and answers which of them belong to a person. createCourses gives each
 * busy teacher a fixed run of positions, and a position decides both the course's id and its
 * traits; names, phones and subjects come from orders that the teacher has taken. Three more
 * courses, which have no order, are then made from the client's own record. People, orders and
 * relations have to be ready beforehand, since a missing client or order throws. Afterwards a
 * person is tied to a course by phone, through its contacts.
 */
import type { Dayjs } from 'dayjs';
import { type UserContact, UserContactType } from '../../src/api/records';
import { OrderState } from '../../src/enums';
import { CLIENT_COURSE_ORDERS } from './clientOrders';
import type { Order, Relation } from './orders';
import { BUSY_TEACHERS, CLIENT, type Person, samePhone } from './people';
import { pick, repeat, toDay } from './sample';

/** Until the client confirms that they study together, the contact is an invitation to him. */
export type CourseContact = Omit<UserContact, 'lessonCourseId'> & { isConfirmed: boolean };

/** A teacher's course with one pupil, who sees it when his phone is among the confirmed contacts. */
export type Course = {
  id: number;
  teacherId: number;
  orderId: number | null;
  studentName: string;
  studentPhone: string;
  teacherComments: string;
  teacherNotes: string;
  subjectId: number;
  isActive: boolean;
  /** "YYYY-MM-DD"; null when the lessons are not paused. */
  suspendedTill: string | null;
  lessonPrice: number;
  isPaymentPerLessonRequired: boolean;
  /**
   * Access is decided by this list alone: isCourseOf never looks at studentPhone, so a change of
   * the pupil's phone has to be made here as well.
   */
  contacts: CourseContact[];
};

/**
 * The defaults describe a confirmed contact that came with an order. The rest is spread last, so a
 * caller can override the type, the alias or the confirmation.
 */
const contact = (
  id: number,
  { name, phoneNumber, ...rest }: Pick<CourseContact, 'name' | 'phoneNumber'> & Partial<CourseContact>,
): CourseContact => ({
  id,
  contactType: UserContactType.LessonCourseOrder,
  alias: '',
  name,
  phoneNumber,
  email: '',
  isConfirmed: true,
  ...rest,
});

/** Whom the teacher has added to a pupil: nobody, one or two people; with two he can add no more. */
const relatives = (courseId: number, count: number) =>
  [
    { alias: 'Мама', name: 'Марина' },
    { alias: 'Бабушка', name: 'Нина' },
  ]
    .slice(0, count)
    .map(({ alias, name }, position) =>
      contact(courseId * 10 + 1 + position, {
        alias,
        name,
        phoneNumber: `+7903${String(courseId * 10 + position).padStart(7, '0')}`,
        contactType: UserContactType.LessonCourseAdditional,
        isConfirmed: false,
      }),
    );

/**
 * Given values are spread over the defaults, so a key passed as undefined would erase its default.
 * The contacts list is created anew on each call, and courses do not share one.
 */
export const createCourse = (
  given: Pick<Course, 'id' | 'teacherId' | 'studentName' | 'studentPhone' | 'subjectId'> & Partial<Course>,
): Course => ({
  orderId: null,
  teacherComments: '',
  teacherNotes: '',
  isActive: true,
  suspendedTill: null,
  lessonPrice: 1500,
  isPaymentPerLessonRequired: false,
  contacts: [],
  ...given,
});

type Materials = { now: Dayjs; people: Person[]; orders: Order[]; relations: Relation[] };

/**
 * Positions 0 to 11 are active and 12 to 16 are finished.
 */
const ACTIVE = 12;
const FINISHED = 5;

/** What the courses of each busy teacher are good for, by their position; the rest are usual ones. */
export const COURSE = { CLIENT: 0, SUSPENDED: 1, WITHOUT_ORDER: 2, WITHOUT_LESSONS: 3, PAID_PER_LESSON: 4, WEEKLY: 5 };

/**
 * Lessons find their course by computing this id again, so positions must stay below 100: teacher
 * 3 at position 5 gives 305, while position 100 would give 400, the first id of teacher 4.
 */
export const courseIdOf = (teacherId: number, position: number) => teacherId * 100 + position;

export const createCourses = ({ now, people, orders, relations }: Materials): Course[] => {
  const client = people.find(({ id }) => id === CLIENT);
  if (!client) throw new Error('The sample client is missing');

  const ofBusyTeachers = BUSY_TEACHERS.flatMap((teacherId) => {
    const taken = relations.filter((relation) => relation.teacherId === teacherId && relation.taken);
    // Orders of a signed-in client are left out, so the client appears only in the course at
    // position 0, whose order is looked up by id.
    const ownOrders = orders.filter(
      ({ id, clientId, state }) =>
        clientId === null && state !== OrderState.Finished && taken.some(({ orderId }) => orderId === id),
    );
    // The order of positions matters outside too: incoming payments take a teacher's courses from
    // the tenth on as those without recent lessons.
    return repeat(ACTIVE + FINISHED, (position) => {
      const isClient = position === COURSE.CLIENT;
      const order = isClient
        ? orders.find(({ id }) => id === CLIENT_COURSE_ORDERS[teacherId])
        : pick(ownOrders, position);
      // Stops the build when CLIENT_COURSE_ORDERS has no entry for the teacher, or names an order
      // that is not in the list.
      if (!order) throw new Error('A sample course has no order');
      const { contactName, phone, subjectId } = order.params;
      const name = isClient ? `${client.firstName} ${client.lastName}` : contactName;
      const id = courseIdOf(teacherId, position);
      // This pupil still borrows a name, phone and subject from the picked order, but the course
      // does not refer to it.
      const isOwnPupil = position === COURSE.WITHOUT_ORDER;
      const contactType = isOwnPupil ? UserContactType.LessonCourseStudent : UserContactType.LessonCourseOrder;
      // Remainders spread the variety: position 5 has 5 % 3 = 2 relatives and a price of 1500. In
      // course 305 the pupil's contact is 3050 and the relatives are 3051 and 3052, so the ids do
      // not collide.
      return createCourse({
        id,
        teacherId,
        orderId: isOwnPupil ? null : order.id,
        studentName: name,
        studentPhone: phone,
        teacherComments: position % 4 === 3 ? `${name} (${position} класс)` : '',
        teacherNotes: position % 3 === 1 ? 'Любит задачи на логику.' : '',
        subjectId: subjectId ?? 1,
        isActive: position < ACTIVE,
        suspendedTill: position === COURSE.SUSPENDED ? toDay(now.add(20, 'day')) : null,
        lessonPrice: 1000 + position * 100,
        isPaymentPerLessonRequired: isClient || position === COURSE.PAID_PER_LESSON,
        contacts: [contact(id * 10, { name, phoneNumber: phone, contactType }), ...relatives(id, position % 3)],
      });
    });
  });

  /** A course that another teacher has added by himself. */
  const withClient = (teacherId: number, subjectId: number, isConfirmed: boolean) => {
    const id = courseIdOf(teacherId, COURSE.CLIENT);
    const { firstName: name, phoneNumber } = client;
    return createCourse({
      id,
      teacherId,
      studentName: name,
      studentPhone: phoneNumber,
      subjectId,
      isPaymentPerLessonRequired: true,
      contacts: [
        contact(id * 10, { name, phoneNumber, isConfirmed, contactType: UserContactType.LessonCourseStudent }),
      ],
    });
  };
  // The two unconfirmed ones are invitations: contactOf finds the client in them, yet isCourseOf
  // is false.
  return [...ofBusyTeachers, withClient(101, 8, true), withClient(102, 8, false), withClient(141, 25, false)];
};

/** The client's contact in a course: confirmed, or still an invitation. */
export const contactOf = ({ contacts }: Course, { phoneNumber }: Person) =>
  contacts.find((one) => samePhone(one.phoneNumber, phoneNumber));

/**
 * A person with no contact here gives undefined, which also counts as false.
 */
export const isCourseOf = (course: Course, person: Person) => contactOf(course, person)?.isConfirmed === true;
