/*
 * Runs the schedule calls against a sandbox server as one signed-in teacher, through the same
 * request code that the app uses. Helpers find a course, fill in a lesson and create it; the tests
 * then change or delete it and read it back through other calls, so that a change must show
 * wherever it is listed. Where the reply alone can't tell, the tests look at the requests
 * themselves or put a counting fetch before the sandbox.
 */
import { beforeEach, describe, expect, it } from 'vitest';
import { createSandbox, type Sandbox } from '../../sandbox';
import { connect } from '../../sandbox/connect';
import { connectAs } from '../../sandbox/connectAs';
import { ANNA } from '../../sandbox/phones';
import { sessionService } from '../app/sessionService';
import { LessonPaymentStatus } from '../enums';
import {
  deleteLessonAttachmentMW,
  getAttachmentHeaders,
  getAttachmentScr,
  uploadHometaskAttachmentsMW,
} from './attachments';
import { getLessonCourseFullMW, getLessonCoursesMW } from './lessonCourses';
import type { Lesson, NewLesson } from './records';
import {
  createLessonMW,
  createOneTimeThingMW,
  deleteLessonMW,
  deleteOneTimeThingMW,
  editLessonMW,
  editOneTimeThingMW,
  getLessonsByIdsMW,
  getLessonsMW,
  getTimeFramesMW,
  getTinyLessonsMW,
  getUnpaidLessonsForTeacherMW,
  sendPaymentLinkMW,
  TimeFrameType,
} from './schedule';

/**
 * Lesson times are in milliseconds, so a lesson from 10 * HOUR to 11 * HOUR lasts 3,600,000.
 */
const HOUR = 60 * 60 * 1000;

let sandbox: Sandbox;

beforeEach(() => {
  // A new sandbox for each test keeps lessons from colliding, since many are created at the same
  // default time. The clock stands in March, so the June dates lie ahead.
  sandbox = createSandbox({ now: '2026-03-10T12:00:00' });
  connectAs(sandbox, ANNA);
});

/**
 * Throws when no active course fits, so that a test stops here and not later on an undefined
 * course.
 */
const findCourse = async (isPaymentPerLessonRequired = false) => {
  const courses = await getLessonCoursesMW({ isActive: true });
  const course = courses.find((one) => one.isPaymentPerLessonRequired === isPaymentPerLessonRequired);
  if (!course) throw new Error('No such course');
  return course;
};

/**
 * What is given is spread last and wins over the defaults. The default course is looked up even
 * when another is given.
 */
const newLesson = async (given: Partial<NewLesson> = {}): Promise<NewLesson> => ({
  course: await findCourse(),
  date: '2026-06-01T00:00:00',
  timeFrom: 10 * HOUR,
  timeTo: 11 * HOUR,
  isRegular: false,
  regularTill: '',
  price: 1200,
  paymentStatus: LessonPaymentStatus.None,
  hometask: '',
  attachments: [],
  ...given,
});

/**
 * For lessons that must succeed: a refusal is thrown with the server's message. A test that
 * expects a refusal calls createLessonMW itself.
 */
const create = async (given: Partial<NewLesson> = {}): Promise<Lesson> => {
  const { result, errorMessage } = await createLessonMW({ lesson: await newLesson(given) });
  if (!result) throw new Error(errorMessage);
  return result;
};

const daysOfJune = async () => {
  const { lessons } = await getLessonsMW({ dateFrom: '2026-06-01', dateTo: '2026-06-22' });
  return lessons.map(({ date }) => date);
};

describe('a weekly series', () => {
  // The server's dates end in Z, while the dates sent in newLesson and `weekly` do not.
  const [first, second, third, fourth] = [1, 8, 15, 22].map(
    (day) => `2026-06-${String(day).padStart(2, '0')}T00:00:00Z`,
  );
  const weekly = { isRegular: true, regularTill: '2026-06-22T00:00:00' };

  it('has a lesson each week, the last day included', async () => {
    expect(await create(weekly)).toMatchObject({ date: first, isRegular: true, regularTill: fourth });
    expect(await daysOfJune()).toEqual([first, second, third, fourth]);
  });

  it('loses one lesson, or it and all that follow', async () => {
    const { course } = await create(weekly);
    // The course may have earlier lessons, so only those from June on are kept. Compared as text,
    // "2026-06-01…" is greater than "2026-06" because it is longer with the same beginning.
    const series = (await getTinyLessonsMW({ lessonCourseId: course.id })).filter(
      ({ dateFrom }) => dateFrom > '2026-06',
    );
    await deleteLessonMW({ id: series[0]?.id ?? 0, deleteFollowing: false });
    expect(await daysOfJune()).toEqual([second, third, fourth]);
    // The list was read before the first deletion, so index 2 is still 15 June; that lesson and 22
    // June go, and 8 June stays.
    await deleteLessonMW({ id: series[2]?.id ?? 0, deleteFollowing: true });
    expect(await daysOfJune()).toEqual([second]);
  });
});

// A lesson from 10:30 to 12:00 overlaps the one from 10:00 to 11:00 and is refused. One from 11:00
// to 12:00 only touches it and is accepted, or create would throw. The edit keeps its own time,
// which must not count as taken by itself.
it('refuses a lesson at a time that is taken, but not a change that leaves the time alone', async () => {
  const lesson = await create();
  expect(await createLessonMW({ lesson: await newLesson({ timeFrom: 10.5 * HOUR, timeTo: 12 * HOUR }) })).toMatchObject(
    {
      success: false,
      errorMessage: expect.stringContaining('1 июня'),
    },
  );
  await create({ timeFrom: 11 * HOUR, timeTo: 12 * HOUR });
  expect(await editLessonMW({ lesson: { ...lesson, hometask: 'Параграф 5' } })).toMatchObject({
    success: true,
    result: { hometask: 'Параграф 5', date: lesson.date, regularTill: null },
  });
});

it('lets the price decide whether a lesson waits for payment, for the list and the count alike', async () => {
  const course = await findCourse(true);
  const unpaid = () => getUnpaidLessonsForTeacherMW({ lessonCourseId: course.id });
  // The course may have unpaid lessons already, so the counts are compared with this number and
  // not with zero.
  const before = (await unpaid()).length;
  const lesson = await create({ course });
  // The lesson was sent with the status None; its price of 1200 in a course paid by the lesson
  // made it ToBePaid. The price 0 below takes it off the list again.
  expect(lesson.paymentStatus).toBe(LessonPaymentStatus.ToBePaid);
  expect((await unpaid()).map(({ id }) => id)).toContain(lesson.id);
  const { stats } = await getLessonCourseFullMW({ lessonCourseId: course.id });
  expect(stats.unpaidLessonsCount).toBe(before + 1);
  await editLessonMW({ lesson: { ...lesson, price: 0 } });
  expect(await unpaid()).toHaveLength(before);
});

it('sends a payment link to the number as it was typed', async () => {
  const { id } = await create();
  // urlWithParams writes values as they are, so the number has to be encoded before it gets there.
  // Left raw, the "&" would end the parameter, and the "+" could be read as a space.
  await sendPaymentLinkMW({ lessonIds: [id], phoneNumber: '+7 900 & 1' });
  expect(sandbox.requests('/api/teacher/lessons/sendPaymentLink')[0]?.query).toBe(
    `?lessonIds=${id}&phoneNumber=%2B7%20900%20%26%201`,
  );
});

describe('homework files', () => {
  // Each file contains its own name, so a downloaded text tells which file it came from.
  const files = ['one.txt', 'two.txt', 'three.png'].map((name) => ({ file: new File([name], name) }));
  const upload = 'POST /api/teacher/lessons/attachment';

  it('are listed with their lesson in the order sent, survive its change and are deleted one by one', async () => {
    const lesson = await create();
    const read = async () => (await getLessonsByIdsMW({ ids: [lesson.id] }))[0]?.attachments ?? [];
    expect(await uploadHometaskAttachmentsMW({ lessonId: lesson.id, attachments: files })).toHaveLength(3);
    // Sends the lesson as it was before the upload, with no attachments in it; the stored files
    // must not be lost by that.
    await editLessonMW({ lesson });
    const stored = await read();
    expect(stored.map(({ name }) => name)).toEqual(['one.txt', 'two.txt', 'three.png']);
    const address = getAttachmentScr(stored[2]?.url ?? '');
    const headers = getAttachmentHeaders(address, sessionService.getSessionState().token ?? '');
    // Goes straight to the sandbox with the address and headers built above, since these are what
    // a download outside requestNew would use.
    expect(await (await sandbox.fetch(new Request(address, { headers }))).text()).toBe('three.png');
    await deleteLessonAttachmentMW({ id: stored[1]?.id ?? 0 });
    expect((await read()).map(({ name }) => name)).toEqual(['one.txt', 'three.png']);
  });

  it('are all sent, one after another, also when one of them fails', async () => {
    const { id: lessonId } = await create();
    // Queues replies for the first two uploads, an ordinary one and a 500; the third gets the
    // sandbox's usual answer. The error's cause then lists 200, 500, 200 in the order sent.
    sandbox.next(upload, {});
    sandbox.next(upload, { status: 500 });
    let unanswered = 0;
    const atOnce: number[] = [];
    connect({
      fetch: async (request) => {
        unanswered += 1;
        // Notes how many requests are open as each one starts. Uploads sent together would give 1,
        // 2, 3 instead of 1, 1, 1.
        atOnce.push(unanswered);
        const reply = await sandbox.fetch(request);
        unanswered -= 1;
        return reply;
      },
    });
    await expect(uploadHometaskAttachmentsMW({ lessonId, attachments: files })).rejects.toMatchObject({
      message: 'Произошла ошибка при загрузке вложений для ДЗ',
      cause: { response: [{ status: 200 }, { status: 500 }, { status: 200 }] },
    });
    expect(await uploadHometaskAttachmentsMW({ lessonId, attachments: [] })).toBeUndefined();
    // Still three entries, so the call with an empty list sent nothing.
    expect(atOnce).toEqual([1, 1, 1]);
  });

  // The last two rows are hosts that only begin like ours. In the last, the url has no leading
  // slash, so joining it to the server's address makes a different host. For such addresses the
  // token header is absent, not empty.
  it.each([
    { url: '/files/1', address: 'http://cabinet.test/files/1', isOurs: true },
    { url: 'http://site.test/files/1', address: 'http://site.test/files/1', isOurs: true },
    { url: 'http://elsewhere.test/1', address: 'http://elsewhere.test/1', isOurs: false },
    { url: 'http://site.test.elsewhere.test/1', address: 'http://site.test.elsewhere.test/1', isOurs: false },
    { url: '.elsewhere.test/1', address: 'http://cabinet.test.elsewhere.test/1', isOurs: false },
  ])('at $url are asked for with the token: $isOurs', ({ url, address, isOurs }) => {
    expect(getAttachmentScr(url)).toBe(address);
    expect('x-auth-token' in getAttachmentHeaders(address, 'secret')).toBe(isOurs);
  });
});

it('keeps one-time events on the day that was written', async () => {
  const event = { date: '2026-06-05T00:00:00Z', timeFrom: 9 * HOUR, timeTo: 10 * HOUR, description: 'Врач' };
  const created = await createOneTimeThingMW({ ...event, timeFrameType: TimeFrameType.FreeTime });
  // The event was sent as FreeTime, yet comes back as OneTimeThing, with its date unshifted.
  expect(created).toMatchObject({ ...event, timeFrameType: TimeFrameType.OneTimeThing });
  const events = () => getTimeFramesMW({ dateFrom: '2026-06-01', dateTo: '2026-06-05' });
  const edited = await editOneTimeThingMW({ ...created, description: 'Спортзал' });
  // The event is on 5 June, the last day asked for, so this also shows that dateTo is included.
  expect(await events()).toEqual([edited]);
  await deleteOneTimeThingMW({ id: created.id });
  expect(await events()).toEqual([]);
});
