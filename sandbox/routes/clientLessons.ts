/*
 * Answers a signed-in client's calls about courses, lessons, invitations, reviews and payment for
 * lessons. Most handlers start from `coursesOf` or `invitedTo`, which narrow the world to the
 * caller's courses, and turn the records into the app's shapes with the `to…` views. Changes are
 * made directly to the world's records, so later calls see them. Payment is handed to the payment
 * rules, which mark the lessons as paid when the app asks about the payment often enough.
 */
import type { ClientInvite, ClientReviewBody } from '../../src/api/records';
import { LessonPaymentStatus } from '../../src/enums';
import { byId, byIds } from '../find';
import { accepted, Missing, Refusal } from '../replies';
import { type Call, forAnyone, forClient, type Route } from '../routing';
import { askAboutPayment, beginPayment, paymentSettings } from '../rules/payments';
import {
  isOver,
  lessonsOf,
  reviewPermissionOf,
  toClientInvite,
  toClientLesson,
  toClientLessonCourse,
  toLessonStart,
} from '../views/lessons';
import { toUserInfo } from '../views/person';
import { toClientReview } from '../views/teachers';
import { contactOf, isCourseOf, type LessonRecord, type Person, type Review } from '../world';
import { toDay } from '../world/sample';

type Client<Body = undefined> = Call<Body> & { person: Person };

const coursesOf = ({ world, person }: Client<unknown>) => world.courses.filter((course) => isCourseOf(course, person));

const courses = (call: Client) => {
  // No ids means all of the client's courses. With ids the reply follows their order, and a course
  // of somebody else is left out like an unknown one.
  const ids = call.query.numbers('ids');
  const own = coursesOf(call);
  return (ids.length ? byIds(own, ids) : own).map((course) => toClientLessonCourse(call.world, course, call.person));
};

const courseOfOrder = (call: Client) => {
  const course = coursesOf(call).find(({ orderId }) => orderId === call.query.number('orderId'));
  if (!course) throw new Missing('No course came from the order');
  return toClientLessonCourse(call.world, course, call.person);
};

/* Lessons */

const isUnpaid = ({ paymentStatus }: LessonRecord) => paymentStatus === LessonPaymentStatus.ToBePaid;

/** In the order of time. */
const allLessons = (call: Client<unknown>) =>
  coursesOf(call)
    .flatMap((course) => lessonsOf(call.world, course).map((lesson) => ({ lesson, course })))
    .sort((one, other) => toLessonStart(one.lesson).localeCompare(toLessonStart(other.lesson)));

/** The lessons nearest to the bound: the last ones before `dateTo`, which is excluded, or the first ones from `dateFrom`. */
const searchLessons = (call: Client) => {
  const { query } = call;
  // Lessons start at full seconds.
  const [from, to] = [query.text('dateFrom')?.slice(0, 19), query.text('dateTo')?.slice(0, 19)];
  // Filters that are missing let everything through, and lessons are narrowed before `maxResults`
  // is applied, so the limit counts only matching ones. Times are compared as text, which is why
  // both bounds are cut to 19 characters, as in 2030-05-01T10:00:00.
  const teacherIds = query.numbers('teacherIds');
  const found = allLessons(call)
    .filter(({ course }) => !teacherIds.length || teacherIds.includes(course.teacherId))
    .filter(({ lesson }) => !query.flag('unpaid') || isUnpaid(lesson))
    .filter(({ lesson }) => (!from || toLessonStart(lesson) >= from) && (!to || toLessonStart(lesson) < to))
    .map(({ lesson }) => lesson.id);
  // With lessons 1 to 5 in order of time and `maxResults` 2, `dateTo` alone after them all gives 4
  // and 5, still in that order; a `dateFrom` before them gives 1 and 2, also when `dateTo` is
  // there.
  const most = query.number('maxResults') ?? found.length;
  return to && !from ? found.slice(-most) : found.slice(0, most);
};

/**
 * The reply is in the order of time, not of the ids, and without ids it is empty.
 */
const lessons = (call: Client) => {
  const ids = call.query.numbers('ids');
  return allLessons(call)
    .filter(({ lesson }) => ids.includes(lesson.id))
    .map(({ lesson }) => toClientLesson(call.world, lesson));
};

const unpaidLessons = (call: Client) => {
  // Searched among the client's own courses, so somebody else's course gives a 404 just like one
  // that doesn't exist.
  const course = byId(coursesOf(call), call.query.number('lessonCourseId'));
  return lessonsOf(call.world, course)
    .filter(isUnpaid)
    .map((lesson) => toClientLesson(call.world, lesson));
};

/* Invitations: contacts of a course that the client has not confirmed */

const invitedTo = ({ world, person }: Client<unknown>) =>
  world.courses.filter((course) => contactOf(course, person)?.isConfirmed === false);

/**
 * Looks only at courses where the caller's contact is still unconfirmed. Once an invitation has
 * been accepted, its course no longer counts, and a second answer ends in a 404.
 */
const answeredInvite = (call: Client<{ invite: ClientInvite }>) => {
  const { userContactId } = call.body.invite;
  const course = invitedTo(call).find(({ contacts }) => contacts.some(({ id }) => id === userContactId));
  if (!course) throw new Missing('There is no such invitation');
  return { course, contact: byId(course.contacts, userContactId) };
};

const acceptInvite = (call: Client<{ invite: ClientInvite }>) => {
  answeredInvite(call).contact.isConfirmed = true;
  return toUserInfo(call.world, call.person);
};

const declineInvite = (call: Client<{ invite: ClientInvite }>) => {
  const { course, contact } = answeredInvite(call);
  // `contact` is the very record from the list, so comparing by identity removes just that one.
  course.contacts = course.contacts.filter((one) => one !== contact);
};

/* Reviews */

const FEW_LESSONS = 3;

/** A client's new review of a teacher takes the place of his old one. */
const addReview = (call: Client<ClientReviewBody>) => {
  const { world, person, body } = call;
  // Both the order and the teacher have to match one of the client's courses; no match is refused
  // in the same way as a review that comes too early.
  const course = coursesOf(call).find(
    ({ orderId, teacherId }) => orderId === body.orderId && teacherId === body.teacherId,
  );
  if (!course || !reviewPermissionOf(world, course, person))
    throw new Refusal('Отзыв можно оставить после первого занятия.');
  // The body is spread first, so that the id, the author, the date and the confirmation set here
  // win over anything sent under the same names. Two finished lessons give `fewLessons` true,
  // three give false.
  const review: Review = {
    ...body,
    id: world.newId(),
    clientId: person.id,
    clientName: person.firstName,
    date: toDay(world.clock.now()),
    response: '',
    responseDate: null,
    canEditResponse: false,
    isConfirmed: false,
    fewLessons: lessonsOf(world, course).filter((lesson) => isOver(world, lesson)).length < FEW_LESSONS,
  };
  // The old review has to go before the new one is pushed: the filter matches by teacher and
  // client and would remove the new one too.
  world.reviews = world.reviews.filter(
    ({ teacherId, clientId }) => teacherId !== review.teacherId || clientId !== person.id,
  );
  world.reviews.push(review);
  return accepted(toClientReview(review));
};

/* Payment */

const payForLessons = ({ world, person, body }: Client<{ lessonIds: number[] }>) => {
  // The sum comes from the world's prices, not from the app: lessons at 1500 and 1000 make 2500.
  // Unknown ids add nothing.
  const amount = byIds(world.lessons, body.lessonIds).reduce((sum, { price }) => sum + price, 0);
  return accepted(beginPayment(world, person, { amount, lessonIds: body.lessonIds }));
};

/**
 * The list for payment shares its handler with the ordinary one, so both need `ids`.
 */
export const clientLessonRoutes: Route[] = [
  forClient.get('/api/client/lessonCourses', courses),
  forClient.get('/api/client/lessonCourse', courseOfOrder),

  forClient.get('/api/client/searchLessons', searchLessons),
  forClient.get('/api/client/lessons', lessons),
  forClient.get('/api/client/lessons/unpaid', unpaidLessons),

  forClient.get('/api/invite/getInvitesForUser', (call) =>
    invitedTo(call).map((course) => toClientInvite(call.world, course, call.person)),
  ),
  forClient.post('/api/invite/acceptClientInvite', acceptInvite),
  forClient.post('/api/invite/decline', declineInvite),

  forClient.post('/api/client/review', addReview),
  forAnyone.post('/api/complaint', () => accepted(null)),

  forClient.get('/api/payments/lessons', lessons),
  forClient.get('/api/payments/lessons/yookassa/settings', () => paymentSettings),
  forClient.post('/api/payments/lessons/yookassa/create', payForLessons),
  forClient.get('/api/payments/lessons/yookassa/getPayment', ({ world, person, query }) =>
    accepted(askAboutPayment(world, person, query.text('paymentId'))),
  ),
];
