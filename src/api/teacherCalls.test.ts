import { expect, it, vi } from 'vitest';
import { createSandbox } from '../../sandbox';
import { connectAs } from '../../sandbox/connectAs';
import { ANNA, DARIA } from '../../sandbox/phones';
import { LessonPaymentStatus } from '../enums';
import * as attachments from './attachments';
import * as lessonCourses from './lessonCourses';
import { type Lesson, type ReportOption, type TimeFrame, type UserContact, UserContactType } from './records';
import * as schedule from './schedule';
import * as teacherOrders from './teacherOrders';

const api = { ...attachments, ...lessonCourses, ...schedule, ...teacherOrders };

type Wrapper = Extract<keyof typeof api, `${string}MW`>;

const COURSE = { lessonCourseId: 105 };
const TAKEN_ORDER = { orderId: 531_000 };
const PERIOD = { dateFrom: '2026-03-01', dateTo: '2026-03-31' };

const HOUR = 60 * 60 * 1000;
const time = { date: '2026-06-01T00:00:00', timeFrom: 10 * HOUR, timeTo: 11 * HOUR };

/** A later call works on what an earlier one gave. */
let lesson: Lesson;
let contact: UserContact;
let event: TimeFrame;
let reportOption: ReportOption;

const given = <Value>(value: Value | null | undefined): Value => {
  if (value === null || value === undefined) throw new Error('The call before gave nothing');
  return value;
};

/** Each call once, in an order in which all succeed; a new wrapper without a place here is a type error. */
const calls: { [name in Wrapper]: () => Promise<unknown> } = {
  availableTeacherEnableMW: () => api.availableTeacherEnableMW(),
  availableTeacherDisableMW: () => api.availableTeacherDisableMW(),
  getMyInfoMW: () => api.getMyInfoMW(),

  getOrdersFilterForTeacherMW: () => api.getOrdersFilterForTeacherMW(),
  searchOrdersMW: async () => api.searchOrdersMW({ filter: given(await api.getOrdersFilterForTeacherMW()) }),
  getNewOrdersMW: () => api.getNewOrdersMW({ ids: [510_002, 510_003] }),
  getNewOrderForTeacherMW: () => api.getNewOrderForTeacherMW({ id: 510_002 }),
  appointToOrderMW: () => api.appointToOrderMW({ orderId: 510_002 }),
  submitRequestMW: () => api.submitRequestMW({ order: { id: 510_003 }, comments: '' }),
  declineOrderMW: () => api.declineOrderMW({ id: 510_004 }),
  getTeacherRequestsMW: () => api.getTeacherRequestsMW({ span: 0, status: 0, sequenceLength: 20, offset: 0 }),
  getTeacherRequestMW: () => api.getTeacherRequestMW(1003),
  declineTeacherRequestMW: () => api.declineTeacherRequestMW(1003),

  getMyOrderIdsForTeacherMW: () => api.getMyOrderIdsForTeacherMW(),
  getMyOrdersForTeacherByIdsMW: () => api.getMyOrdersForTeacherByIdsMW({ ids: [TAKEN_ORDER.orderId] }),
  reportOptionsMW: async () => {
    reportOption = given((await api.reportOptionsMW(TAKEN_ORDER))[0]);
  },
  sendReportMW: () => api.sendReportMW({ reportOption }),
  getReportsMW: () => api.getReportsMW(TAKEN_ORDER),

  getLessonCoursesForTeacherMW: () => api.getLessonCoursesForTeacherMW({ isActive: true }, { abortUnfinished: true }),
  getLessonCoursesMW: () => api.getLessonCoursesMW({ isActive: null }),
  getLessonCourseFullMW: () => api.getLessonCourseFullMW(COURSE),
  createLessonCourseMW: () =>
    api.createLessonCourseMW({ firstName: 'Нина', lastName: '', phoneNumber: '+79005550011', subjectId: 8 }),
  editLessonCourseMW: () => api.editLessonCourseMW({ lessonCourse: { id: 105, teacherNotes: '' } }),
  suspendTeacherLessonCourseMW: () =>
    api.suspendTeacherLessonCourseMW({ id: 105, suspendTillDate: '2026-04-01T00:00:00Z' }),
  unsuspendTeacherLessonCourseMW: () => api.unsuspendTeacherLessonCourseMW({ id: 105 }),
  saveTeacherLessonCourseUserContactMW: async () => {
    const contactType = UserContactType.LessonCourseAdditional;
    const texts = { alias: 'Мама', name: 'Мама', phoneNumber: '+79005550012', email: '' };
    const userContact = { id: 0, contactType, ...COURSE, ...texts };
    contact = given((await api.saveTeacherLessonCourseUserContactMW({ userContact })).result);
  },
  deleteTeacherLessonCourseUserContactMW: () => api.deleteTeacherLessonCourseUserContactMW({ id: contact.id }),

  getLessonsMW: () => api.getLessonsMW(PERIOD),
  getTinyLessonsMW: () => api.getTinyLessonsMW(COURSE),
  getLessonsByIdsMW: () => api.getLessonsByIdsMW({ ids: [105_000] }),
  createLessonMW: async () => {
    const course = await api.getLessonCourseFullMW(COURSE);
    const rest = { isRegular: false, regularTill: '', hometask: '', attachments: [], subjectName: '' };
    const payment = { price: 1000, paymentStatus: LessonPaymentStatus.None };
    lesson = given((await api.createLessonMW({ lesson: { course, ...time, ...rest, ...payment } })).result);
  },
  editLessonMW: () => api.editLessonMW({ lesson: { ...lesson, price: 900 } }),
  getUnpaidLessonsForTeacherMW: () => api.getUnpaidLessonsForTeacherMW(COURSE),
  sendPaymentLinkMW: () => api.sendPaymentLinkMW({ lessonIds: [lesson.id], phoneNumber: '+79005550012' }),
  uploadHometaskAttachmentsMW: async () => {
    const file = new File(['text'], 'one.txt');
    await api.uploadHometaskAttachmentsMW({ lessonId: lesson.id, attachments: [{ file }] });
    lesson = given((await api.getLessonsByIdsMW({ ids: [lesson.id] }))[0]);
  },
  deleteLessonAttachmentMW: () => api.deleteLessonAttachmentMW({ id: given(lesson.attachments[0]).id }),
  deleteLessonMW: () => api.deleteLessonMW({ id: lesson.id, deleteFollowing: true }),

  getTimeFramesMW: () => api.getTimeFramesMW(PERIOD),
  createOneTimeThingMW: async () => {
    event = await api.createOneTimeThingMW({ ...time, description: 'Врач' });
  },
  editOneTimeThingMW: () => api.editOneTimeThingMW(event),
  deleteOneTimeThingMW: () => api.deleteOneTimeThingMW({ id: event.id }),

  deactivateTeacherLessonCourseMW: () => api.deactivateTeacherLessonCourseMW({ id: 105 }),
  activateTeacherLessonCourseMW: () => api.activateTeacherLessonCourseMW({ id: 105 }),
  getUnpaidLessonsForClientMW: () => api.getUnpaidLessonsForClientMW({ lessonCourseId: 100 }),
};

it('every call of a teacher is answered', async () => {
  // What the app prints of each request would bury the one that fails.
  vi.spyOn(console, 'log').mockImplementation(() => {});
  const sandbox = createSandbox({ now: '2026-03-10T12:00:00' });
  for (const [name, call] of Object.entries(calls)) {
    connectAs(sandbox, name.endsWith('ForClientMW') ? DARIA : ANNA);
    const reply = await call();
    expect({ name, reply }).not.toMatchObject({ reply: { success: false } });
  }
});
