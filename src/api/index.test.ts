import { expect, it, vi } from 'vitest';
import { createSandbox } from '../../sandbox';
import { connect } from '../../sandbox/connect';
import { bindSessionService } from '../app/sessionService';
import * as facade from '.';

type Domain = Record<string, (input: object) => Promise<unknown>>;

const domains = import.meta.glob<Domain>(['./*.ts', '!./*.test.ts', '!./index.ts', '!./wrapper.ts'], { eager: true });
const api: Domain = Object.assign({}, ...Object.values(domains));

/** The endpoint function of every call that the cabinet's server offers to the app. */
const calls = `
  regDevice updateDevice setFcmToken unregDevice getUserInfo getInitialSettings markPushAsDelivered
  markPushAsRead sendShortCodeToPhone authWithShortCode verifyPhoneAndLogin profileChangePhone
  verifyPhoneNumber loginWithPassword teacherRegister getAutoLoginUrl getEnums submitAppReview

  getSettings changeEmail setPassword setTeacherProfile setMessageSettings telegramBotInfo deleteProfile

  checkForUnreadMessages markMessagesAsRead getBellMessages

  createNewOrder editOrder getEditableOrder getOrder getOrdersForClient getClientOrdersIds getClientOrders
  getClientOrderUpdate isOrderReadyToPublish publishOrder hideOrder showOrder cancelOrder createDuplicateOrder

  getNumberOfTeachers getPriceRangesWithNumberOfTeachers searchTeachersIds searchTeachersIdsForOrder
  searchTeachers getTeacherFull getOrderTeachers getOrderRelatedTeachers getOrderRelatedTeacherFull
  appointTeacher addTeacherToPreferred removeTeacherFromPreferred addTeacherToUnsuitableForClient
  removeTeacherFromUnsuitableForClient markTeacherRequestsAsViewed

  getLessonCoursesForClient getClientLessonCourse getLessonsForClient searchLessonIdsForClient
  getInvitesForUser acceptClientInvite declineInvite createClientReview createComplaint getLessonsForPayment
  getLessonPaymentSettings createLessonPayment getLessonPayment

  getOrdersFilterForTeacher searchOrders getNewOrders getNewOrderForTeacher getMyInfo submitRequest
  declineOrder appointToOrder availableTeacherEnable availableTeacherDisable getTeacherRequests
  getTeacherRequest declineTeacherRequest getMyOrderIdsForTeacher getMyOrdersForTeacherByIds reportOptions
  sendReport getReports

  getLessonCoursesForTeacher getLessonCourses getLessonCourseFull createLessonCourse editLessonCourse
  suspendTeacherLessonCourse unsuspendTeacherLessonCourse activateTeacherLessonCourse
  deactivateTeacherLessonCourse saveTeacherLessonCourseUserContact deleteTeacherLessonCourseUserContact
  getLessons getTinyLessons getLessonsByIds createLesson editLesson deleteLesson getUnpaidLessons
  getUnpaidLessonsForClient uploadAttachments uploadHometaskAttachments deleteLessonAttachment getTimeFrames
  createOneTimeThing editOneTimeThing deleteOneTimeThing sendPaymentLink

  getTeacherEditInfo saveTeacherInfo uploadAvatar uploadTeacherCertificate uploadVideoPresentation
  verifyDocument teacherProfileStatus teacherRating reviewRequest saveReviewResponse getTeacherTeachingSubjects

  getBalance getInvoices refillTeacherBalance getBalanceRefillPaymentSettings createBalanceRefillPayment
  getPayment getBankCards addBankCardForPayouts deleteProfileBankCard getDealOperationsIds
  getDealOperationsByIds getDealStatistics setReceiptStatus

  getSubjectsFull getSubjectsGroupsFull getSubjectsGroupsShort getSearchSubjects getSubjectAdditions
  getSubjectDivisions getAdditions getDivisions getPupilCategories getKnowledgeLevels getAreas
  getAreaByGeolocationCoords getDistricts getDistrictsShort getAddresses checkAddress getLocalities
  getEducationalInstitutions getInstitutions getFaculties getSpecialities getSchools getCountries
`
  .trim()
  .split(/\s+/);

/** Only their wrappers are for everybody. */
const hidden = `
  acceptClientInvite appointTeacher availableTeacherDisable availableTeacherEnable createComplaint createLessonCourse
  deactivateTeacherLessonCourse declineInvite deleteProfileBankCard deleteTeacherLessonCourseUserContact getClientOrders
  getClientOrdersIds getClientOrderUpdate getInvitesForUser getNumberOfTeachers getOrderTeachers
  getPriceRangesWithNumberOfTeachers getTeacherFull getTeacherTeachingSubjects hideOrder isOrderReadyToPublish
  markTeacherRequestsAsViewed publishOrder refillTeacherBalance saveReviewResponse saveTeacherLessonCourseUserContact
  searchTeachers searchTeachersIds searchTeachersIdsForOrder showOrder suspendTeacherLessonCourse uploadVideoPresentation
`
  .trim()
  .split(/\s+/);

it('gives everything that the domains have but the hidden calls', () => {
  const missing = Object.keys(api).filter((name) => !(name in facade));
  expect(missing.sort()).toEqual(hidden.sort());
});

/** Something for every parameter that a call takes apart. */
const anything = {
  file: { file: new File([], 'file') },
  data: {},
  messageSettings: {},
  lesson: {},
  attachments: [{ file: new File([], 'file') }],
  messageIds: [1],
  recipientIds: [1],
};

it('reaches the server with every call', async () => {
  // What the app prints of each request would bury the one that the sandbox misses.
  vi.spyOn(console, 'log').mockImplementation(() => {});
  const sandbox = createSandbox();
  const statuses: number[] = [];
  connect({
    fetch: async (request) => {
      const reply = await sandbox.fetch(request);
      statuses.push(reply.status);
      return reply;
    },
  });
  // With an ended token every call that the server knows gets 401 before anything is read from it; others get 404.
  bindSessionService({
    getSessionState: () => ({ token: 'ended', deviceId: 1 }),
    updateAuthenticationToken: async () => {},
    logout: async () => {},
    endSession: async () => {},
  });
  const unanswered: string[] = [];
  for (const name of calls) {
    statuses.length = 0;
    await api[name]?.(anything);
    if (!statuses.length || statuses.some((status) => status !== 401)) unanswered.push(name);
  }
  expect(unanswered, 'The sandbox answers every call').toEqual([]);
});
