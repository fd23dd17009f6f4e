import { beforeEach, describe, expect, it } from 'vitest';
import { createSandbox, type Sandbox } from '../../sandbox';
import { connectAs } from '../../sandbox/connectAs';
import { DARIA } from '../../sandbox/phones';
import { LessonPaymentStatus, TReviewRequestPermission } from '../enums';
import * as api from './clientLessons';
import { getUnpaidLessonsForClientMW } from './schedule';
import { getTeacherFullMW } from './teacherSearch';

const NOW = '2026-03-10T12:00:00.000';
const ANNA = 1;
const ORDER_OF_ANNA = 540_001;
const COURSE_OF_ANNA = 100;
const INVITED_BY = 102;

const review = {
  teacherId: ANNA,
  orderId: ORDER_OF_ANNA,
  teacherCommunicationSkills: 5,
  teacherPunctuality: 4,
  teachingSkills: 5,
  goalAchievement: 0,
  review: 'Спасибо!',
};
const complaint = { objectType: api.ComplaintObjectType.Review, objectId: 7, comments: 'Грубость', reason: '' };

let sandbox: Sandbox;

beforeEach(() => {
  sandbox = createSandbox({ now: NOW });
  connectAs(sandbox, DARIA);
});

const inviteOf = async (teacherId: number) => {
  const invite = (await api.getInvitesForUserMW()).find(({ userContactId }) => userContactId === teacherId * 1000);
  if (!invite) throw new Error('The teacher has not invited the client');
  return invite;
};

const teachersOfCourses = async () => (await api.getLessonCoursesForClientMW()).map(({ teacherId }) => teacherId);

describe('every call', () => {
  type Call =
    | Extract<keyof typeof api, `${string}MW`>
    | 'getLessonsForPayment'
    | 'getLessonPaymentSettings'
    | 'createLessonPayment'
    | 'getLessonPayment';

  const course = expect.objectContaining({
    id: COURSE_OF_ANNA,
    orderId: ORDER_OF_ANNA,
    teacherFullName: 'Примерова Анна Андреевна',
    teacherPhone: '+79000000001',
    review: null,
    reviewPermission: { permission: TReviewRequestPermission.Allowed },
  });
  const lesson = expect.objectContaining({
    id: 100_005,
    lessonCourseId: COURSE_OF_ANNA,
    teacherFullName: 'Примеровой Анной Андреевной',
    subjectName: 'Математика',
    date: '2026-03-07T00:00:00Z',
    timeFrom: 16 * 60 * 60 * 1000,
    paymentStatus: LessonPaymentStatus.ToBePaid,
    attachments: expect.any(Array),
  });
  const envelope = (result: unknown) => expect.objectContaining({ success: true, result });
  const pay = async () => {
    const reply = await api.createLessonPayment({ lessonIds: [100_005] });
    return reply.json().result?.paymentId ?? '';
  };

  const calls: Record<Call, { call: () => Promise<unknown>; gives: unknown }> = {
    getLessonCoursesForClientMW: { call: () => api.getLessonCoursesForClientMW([COURSE_OF_ANNA]), gives: [course] },
    getClientLessonCourseMW: {
      call: () => api.getClientLessonCourseMW({ orderId: ORDER_OF_ANNA }),
      gives: course,
    },
    searchLessonIdsForClientMW: {
      call: () => api.searchLessonIdsForClientMW({ teacherIds: [ANNA], dateTo: NOW, maxResults: 1 }),
      gives: [100_005],
    },
    getLessonsForClientMW: { call: () => api.getLessonsForClientMW([100_005]), gives: [lesson] },
    getInvitesForUserMW: {
      call: () => api.getInvitesForUserMW(),
      gives: expect.arrayContaining([
        { userContactId: 102_000, teacherName: expect.any(String), teacherPhotoPathSquare: expect.any(String) },
      ]),
    },
    acceptClientInviteMW: {
      call: async () => api.acceptClientInviteMW({ invite: await inviteOf(INVITED_BY) }),
      gives: expect.objectContaining({ phoneNumber: DARIA }),
    },
    declineInviteMW: {
      call: async () => api.declineInviteMW({ invite: await inviteOf(INVITED_BY) }),
      gives: undefined,
    },
    createClientReviewMW: {
      call: () => api.createClientReviewMW(review),
      gives: envelope(expect.objectContaining({ isConfirmed: false, review: 'Спасибо!' })),
    },
    createComplaintMW: { call: () => api.createComplaintMW(complaint), gives: undefined },
    getLessonsForPayment: {
      call: async () => (await api.getLessonsForPayment({ lessonIds: [100_005] })).json(),
      gives: [lesson],
    },
    getLessonPaymentSettings: {
      call: async () => (await api.getLessonPaymentSettings()).json(),
      gives: expect.objectContaining({ sdkKey: expect.any(String) }),
    },
    createLessonPayment: {
      call: async () => (await api.createLessonPayment({ lessonIds: [100_005] })).json(),
      gives: envelope(expect.objectContaining({ paymentId: expect.any(String), status: 'pending' })),
    },
    getLessonPayment: {
      call: async () => (await api.getLessonPayment({ paymentId: await pay() })).json(),
      gives: envelope({ status: 'pending' }),
    },
  };

  it.each(Object.entries(calls))('%s', async (_name, { call, gives }) => {
    expect(await call()).toEqual(gives);
  });
});

describe('lessons', () => {
  const startOf = (lesson: { date: string; timeFrom: number }) => Date.parse(lesson.date) + lesson.timeFrom;
  const toText = (moment: number) => new Date(moment).toISOString().replace('Z', '');

  it('come in pages on both sides of now, each once and in the order of time', async () => {
    const load = async (bound: object) =>
      api.getLessonsForClientMW(await api.searchLessonIdsForClientMW({ maxResults: 10, ...bound }));

    const past = await load({ dateTo: NOW });
    const coming = await load({ dateFrom: NOW });
    const earlier = await load({ dateTo: toText(startOf(past[0] ?? { date: NOW, timeFrom: 0 }) - 60_000) });
    expect([earlier.length, past.length, coming.length]).toEqual([10, 10, 10]);
    const starts = [...earlier, ...past, ...coming].map(startOf);
    expect(starts).toEqual([...new Set(starts)].sort());
    expect(starts.filter((start) => toText(start) < NOW)).toHaveLength(20);
  });

  it('are unpaid until they are paid', async () => {
    const unpaid = () => getUnpaidLessonsForClientMW({ lessonCourseId: COURSE_OF_ANNA });
    const [lesson] = await unpaid();
    const lessonIds = [lesson?.id ?? 0];
    expect(await api.searchLessonIdsForClientMW({ teacherIds: [ANNA], unpaid: true })).toEqual(
      (await unpaid()).map(({ id }) => id),
    );
    const reply = await api.createLessonPayment({ lessonIds });
    const paymentId = reply.json().result?.paymentId ?? '';
    const ask = async () => (await api.getLessonPayment({ paymentId })).json().result?.status;
    expect([await ask(), await ask(), await ask()]).toEqual(['pending', 'pending', 'succeeded']);
    expect(await unpaid()).not.toContainEqual(lesson);
  });

  it('need no request when none are wanted', async () => {
    expect(await api.getLessonsForClientMW([])).toEqual([]);
    expect(sandbox.requests('/api/client/lessons')).toEqual([]);
  });

  it.each([
    { search: {}, query: '' },
    { search: { teacherIds: null, maxResults: 0, dateFrom: '', unpaid: false }, query: '?unpaid=false' },
    {
      search: { unpaid: null, teacherIds: [1, 2], maxResults: 10 },
      query: '?teacherIds=1&teacherIds=2&maxResults=10&unpaid=',
    },
  ])('are searched with the query "$query"', async ({ search, query }) => {
    await api.searchLessonIdsForClientMW(search);
    expect(sandbox.requests('/api/client/searchLessons')).toMatchObject([{ query }]);
  });
});

describe('an invitation', () => {
  it('becomes a course when it is accepted', async () => {
    const invite = await inviteOf(INVITED_BY);
    expect(await teachersOfCourses()).not.toContain(INVITED_BY);
    await api.acceptClientInviteMW({ invite });
    expect(await teachersOfCourses()).toContain(INVITED_BY);
    expect(await api.getInvitesForUserMW()).not.toContainEqual(invite);
  });

  it('goes when it is declined', async () => {
    const invite = await inviteOf(INVITED_BY);
    await api.declineInviteMW({ invite });
    expect(await teachersOfCourses()).not.toContain(INVITED_BY);
    expect(await api.getInvitesForUserMW()).not.toContainEqual(invite);
  });
});

describe('a review', () => {
  it('waits for moderation, and a new one takes its place', async () => {
    const { reviewCount } = await getTeacherFullMW({ id: ANNA });
    await api.createClientReviewMW(review);
    expect(sandbox.requests('/api/client/review')).toMatchObject([{ body: { goalAchievement: null } }]);
    expect(await api.getClientLessonCourseMW({ orderId: ORDER_OF_ANNA })).toMatchObject({
      review: { review: 'Спасибо!', isConfirmed: false },
      reviewPermission: { permission: TReviewRequestPermission.AlreadyDone },
    });
    expect(await getTeacherFullMW({ id: ANNA })).toMatchObject({ reviewCount });
    await api.createClientReviewMW({ ...review, review: 'Еще лучше!' });
    expect(sandbox.world.reviews.filter(({ clientId, teacherId }) => clientId && teacherId === ANNA)).toMatchObject([
      { review: 'Еще лучше!' },
    ]);
  });
});

it.each([
  ['/api/client/lessonCourses', () => api.getLessonCoursesForClientMW()],
  ['/api/client/lessonCourse', () => api.getClientLessonCourseMW({ orderId: ORDER_OF_ANNA })],
  ['/api/invite/getInvitesForUser', () => api.getInvitesForUserMW()],
  ['/api/invite/acceptClientInvite', async () => api.acceptClientInviteMW({ invite: await inviteOf(INVITED_BY) })],
  ['/api/invite/decline', async () => api.declineInviteMW({ invite: await inviteOf(INVITED_BY) })],
  ['/api/complaint', () => api.createComplaintMW(complaint)],
])('tells a refusal from success: %s', async (path, call) => {
  sandbox.next(path, { refuse: {} });
  await expect(call()).rejects.toThrow();
});

it('takes a complaint from somebody who has not signed in', async () => {
  connectAs(sandbox);
  await expect(api.createComplaintMW(complaint)).resolves.toBeUndefined();
});
