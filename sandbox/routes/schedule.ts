/*
 * Serves a teacher's calendar: lessons, weekly series, homework files and one-off events. Lessons
 * are reached through the teacher's courses, by `ownLessons`, while events carry a `teacherId` of
 * their own. Days from request bodies pass through `fromWireDay` before they are stored or
 * compared, and the comparisons are made on strings. Edits change the stored records in place,
 * whereas deletions of lessons and events replace the world's arrays. Overlaps are checked between
 * lessons; events take no part in that.
 */
import type { Attachment, Lesson, NewLesson, NewTimeFrame, TimeFrame } from '../../src/api/records';
import { dayjs } from '../../src/app/dates';
import { LessonPaymentStatus } from '../../src/enums';
import { byId, byIds } from '../find';
import { accepted, Missing, Refusal } from '../replies';
import { type Call, forTeacher, type Route } from '../routing';
import { keepFile } from '../site/files';
import { fromWireDay, lessonsOf, toLesson, toLessonStart, toTimeFrame } from '../views/lessons';
import { type LessonRecord, paymentStatusOf, type Teacher, type World } from '../world';
import { toDay } from '../world/sample';
import { ownCourse, ownCourses } from './lessonCourses';

type TeacherCall<Body = undefined> = Call<Body> & { teacher: Teacher };
type Caller = { world: World; teacher: Teacher };

/**
 * Lessons come course by course, not sorted by date, and those of finished courses are included.
 */
const ownLessons = (caller: Caller) => ownCourses(caller).flatMap((course) => lessonsOf(caller.world, course));

/**
 * A missing bound defaults to the date itself, which makes that side open. Both ends are included:
 * 2026-03-10 lies between 2026-03-10 and 2026-03-16.
 */
const isBetween = (date: string, from = date, to = date) => date >= from && date <= to;

/* Reading */

const lessonsOfPeriod = (call: TeacherCall) => {
  const { world, query } = call;
  // The bounds are compared as they were sent, without `fromWireDay`, so they have to be in the
  // format of the stored dates.
  const lessons = ownLessons(call).filter(({ date }) => isBetween(date, query.text('start'), query.text('end')));
  return { lessons: lessons.map((lesson) => toLesson(world, lesson)) };
};

const courseLessons = (call: TeacherCall) =>
  lessonsOf(call.world, ownCourse(call, call.query.number('lessonCourseId')));

const unpaidLessons = (call: TeacherCall) =>
  courseLessons(call)
    .filter(({ paymentStatus }) => paymentStatus === LessonPaymentStatus.ToBePaid)
    .map((lesson) => toLesson(call.world, lesson));

const sendPaymentLink = (call: TeacherCall) => {
  // The found lessons are not used; the loop is there to look up each id among the teacher's own.
  // No message goes out and nothing is stored, so the call is a check of its input.
  for (const id of call.query.numbers('lessonIds')) byId(ownLessons(call), id);
  if (!call.query.text('phoneNumber')) throw new Refusal('Укажите номер телефона');
  return accepted(null);
};

/* Writing */

type Time = Pick<LessonRecord, 'date' | 'timeFrom' | 'timeTo'>;

/**
 * Two lessons of one day clash when each starts before the other ends. After 10:00 to 11:00, a
 * lesson at 11:00 is allowed, since the bounds are strict, but one from 10:30 to 11:30 is refused.
 * `ownId` leaves out the lesson being moved, which would otherwise clash with its old time.
 */
const refuseOverlap = (caller: Caller, time: Time, ownId?: number) => {
  const isTaken = ownLessons(caller).some(
    ({ id, date, timeFrom, timeTo }) =>
      id !== ownId && date === time.date && timeFrom < time.timeTo && timeTo > time.timeFrom,
  );
  if (isTaken) throw new Refusal(`${dayjs(time.date).format('D MMMM')} это время уже занято другим занятием`);
};

/** The day and, until the series ends, the same day of each following week. */
const daysOf = ({ date, isRegular, regularTill }: NewLesson) => {
  const days = [fromWireDay(date)];
  // The last day counts: starting on 2026-03-10 and repeating till 2026-03-24 gives the 10th, 17th
  // and 24th. For a single lesson, or a regular one without an end, the last day is the first, so
  // the loop does not run.
  const last = isRegular && regularTill ? fromWireDay(regularTill) : fromWireDay(date);
  for (let day = dayjs(days[0]).add(1, 'week'); toDay(day) <= last; day = day.add(1, 'week')) days.push(toDay(day));
  return days;
};

const createLesson = (call: TeacherCall<NewLesson>) => {
  const { world, body } = call;
  const { timeFrom, timeTo, price, hometask, isRegular, regularTill } = body;
  const course = ownCourse(call, body.course.id);
  const days = daysOf(body);
  // Each day is checked before anything is stored, so a clash in the third week leaves no
  // half-made series behind.
  for (const date of days) refuseOverlap(call, { date, timeFrom, timeTo });
  // The lessons of a series share this id, which later lets `deleteLesson` find the following
  // ones. A single lesson has null.
  const seriesId = isRegular ? world.newId() : null;
  const lessons = days.map(
    (date): LessonRecord => ({
      id: world.newId(),
      courseId: course.id,
      date,
      timeFrom,
      timeTo,
      seriesId,
      regularTill: isRegular && regularTill ? fromWireDay(regularTill) : null,
      price,
      paymentStatus: paymentStatusOf(course, price),
      hometask,
      attachments: [],
    }),
  );
  world.lessons.push(...lessons);
  // The client gets the first lesson alone, even when a series was made. `daysOf` returns at least
  // one day, so there is one to return.
  return accepted(lessons[0] && toLesson(world, lessons[0]));
};

/** The files travel by calls of their own, so the body's empty list says nothing about them. */
const editLesson = (call: TeacherCall<Lesson>) => {
  const { world, body } = call;
  const { timeFrom, timeTo, price, hometask } = body;
  const lesson = byId(ownLessons(call), call.id);
  // The lesson may move to another course, but the new course also has to be the teacher's own.
  const course = ownCourse(call, body.course.id);
  const time = { date: fromWireDay(body.date), timeFrom, timeTo };
  const isMoved = time.date !== lesson.date || timeFrom !== lesson.timeFrom || timeTo !== lesson.timeTo;
  // The time is checked only when it changes, so a new price or homework is accepted even if the
  // lesson already overlaps another.
  if (isMoved) refuseOverlap(call, time, lesson.id);
  const paymentStatus = paymentStatusOf(course, price, lesson.paymentStatus);
  // Just this lesson changes: `seriesId`, `regularTill` and the attachments are not in the list,
  // and the rest of its series stays as it was.
  Object.assign(lesson, { ...time, courseId: course.id, price, hometask, paymentStatus });
  return accepted(toLesson(world, lesson));
};

const deleteLesson = (call: TeacherCall) => {
  const { world, query } = call;
  const { id, seriesId, date } = byId(ownLessons(call), call.id);
  // Following lessons share the series and have a later date; earlier ones stay. The null check
  // matters because single lessons all have null as their `seriesId` and would otherwise count as
  // one series.
  const isFollowing = (one: LessonRecord) =>
    query.flag('deleteFollowing') === true && seriesId !== null && one.seriesId === seriesId && one.date > date;
  world.lessons = world.lessons.filter((lesson) => lesson.id !== id && !isFollowing(lesson));
  return accepted(null);
};

/* Homework files */

const addAttachment = (call: TeacherCall) => {
  const { world, query, file } = call;
  const lesson = byId(ownLessons(call), query.number('lessonId'));
  // The file is stored after the lesson has been looked up and the upload checked, so a refused
  // call stores nothing.
  if (!file) throw new Refusal('Файл не получен');
  const url = keepFile(world, 'files', file);
  const attachment: Attachment = { id: world.newId(), name: file.name, url, mimeType: file.type };
  // The list is replaced by a longer one rather than pushed to, so an array taken from the lesson
  // earlier does not change.
  lesson.attachments = [...lesson.attachments, attachment];
  return accepted(attachment);
};

/**
 * The path gives the file's id alone, so its lesson is found by looking through the attachments.
 * Just the entry in the lesson is removed here.
 */
const deleteAttachment = (call: TeacherCall) => {
  const isThis = ({ id }: Attachment) => id === call.id;
  const lesson = ownLessons(call).find(({ attachments }) => attachments.some(isThis));
  if (!lesson) throw new Missing(`The teacher has no file ${call.id}`);
  lesson.attachments = lesson.attachments.filter((attachment) => !isThis(attachment));
  return accepted(null);
};

/* Events */

const ownEvents = ({ world, teacher }: Caller) => world.events.filter(({ teacherId }) => teacherId === teacher.id);

const eventsOfPeriod = (call: TeacherCall) =>
  ownEvents(call)
    .filter(({ date }) => isBetween(date, call.query.text('dateFrom'), call.query.text('dateTo')))
    .map(toTimeFrame);

const createEvent = ({ world, teacher, body }: TeacherCall<NewTimeFrame>) => {
  // The body is spread first so that the new id, the owner and the converted day win over fields
  // of the same name in it.
  const event = { ...body, id: world.newId(), teacherId: teacher.id, date: fromWireDay(body.date) };
  world.events.push(event);
  return toTimeFrame(event);
};

const editEvent = (call: TeacherCall<TimeFrame>) => {
  const event = byId(ownEvents(call), call.body.id);
  // The body is copied first and its date then overwritten by the converted one; in the other
  // order the wire format would end up in the record.
  return toTimeFrame(Object.assign(event, call.body, { date: fromWireDay(call.body.date) }));
};

const deleteEvent = (call: TeacherCall) => {
  // The lookup among the teacher's own events comes first, because the filter below goes by id
  // alone and does not look at the owner.
  const { id } = byId(ownEvents(call), call.query.number('timeFrameId'));
  call.world.events = call.world.events.filter((event) => event.id !== id);
  return accepted(null);
};

/**
 * The path is shared by three methods and holds no id: editing reads it from the body, deleting
 * from `timeFrameId` in the query.
 */
const EVENT = '/api/teacher/timeFrames/oneTimeThing';

export const scheduleRoutes: Route[] = [
  forTeacher.get('/api/teacher/lessons', lessonsOfPeriod),
  forTeacher.get('/api/teacher/lessonsByIds', (call) =>
    byIds(ownLessons(call), call.query.numbers('ids')).map((lesson) => toLesson(call.world, lesson)),
  ),
  forTeacher.get('/api/teacher/lessons/tiny', (call) =>
    courseLessons(call).map((lesson) => ({ id: lesson.id, dateFrom: toLessonStart(lesson) })),
  ),
  forTeacher.get('/api/teacher/lessons/unpaid', unpaidLessons),
  forTeacher.get('/api/teacher/lessons/sendPaymentLink', sendPaymentLink),
  forTeacher.post('/api/teacher/Lessons', createLesson),
  forTeacher.put('/api/teacher/Lessons/:id', editLesson),
  forTeacher.delete('/api/teacher/Lessons/:id', deleteLesson),
  forTeacher.post('/api/teacher/lessons/attachment', addAttachment),
  forTeacher.delete('/api/teacher/lessons/attachment/:id', deleteAttachment),
  forTeacher.get('/api/teacher/timeFrames', eventsOfPeriod),
  forTeacher.post(EVENT, createEvent),
  forTeacher.put(EVENT, editEvent),
  forTeacher.delete(EVENT, deleteEvent),
];
