/*
 * Records that a teacher has taken an order, first in their relation and then as a course built
 * from the order's params. The course repeats the client's phone in its contact, and both copies
 * must agree for later lookups by number.
 */
import { UserContactType } from '../../src/api/records';
import { OrderStatusCode, TeacherRequestStatus } from '../../src/enums';
import { createCourse, type Order, type Teacher, type World } from '../world';
import { changeRelation, relationOf } from './relations';

/** Contacts are exchanged: the order becomes the teacher's, and its client his pupil. */
export const takeOrder = (world: World, order: Order, teacher: Teacher) => {
  // A teacher may take an order without having responded; the response then stays null instead of
  // being made up.
  const response = relationOf(world, order.id, teacher.id)?.response;
  changeRelation(
    world,
    { orderId: order.id, teacherId: teacher.id },
    {
      taken: { status: OrderStatusCode.ContactsGivenToTeacher, amountToPay: 0 },
      response: response ? { ...response, status: TeacherRequestStatus.Accepted } : null,
    },
  );
  // Taking the same order again renews the relation but must not add a second course.
  if (world.courses.some(({ orderId, teacherId }) => orderId === order.id && teacherId === teacher.id)) return;
  const { contactName, phone, subjectId, maxPrice } = order.params;
  // An unknown subject falls back to the teacher's first one, and below to id 1 if he has none.
  const subject = world.subjects.find(({ id }) => id === subjectId) ?? teacher.profile.teachingSubjects[0]?.subject;
  world.courses.push(
    createCourse({
      id: world.newId(),
      teacherId: teacher.id,
      orderId: order.id,
      studentName: contactName,
      studentPhone: phone,
      subjectId: subject?.id ?? 1,
      isPaymentPerLessonRequired: order.paymentPerLesson,
      ...(maxPrice && { lessonPrice: maxPrice }),
      contacts: [
        {
          id: world.newId(),
          contactType: UserContactType.LessonCourseOrder,
          alias: '',
          name: contactName,
          phoneNumber: phone,
          email: '',
          isConfirmed: true,
        },
      ],
    }),
  );
};
