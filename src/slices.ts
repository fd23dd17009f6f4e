import type { SliceTable } from './app/store';
import { useBellMessages } from './features/bellMessages';
import { useClientInvites } from './features/clientLessons/clientInvites';
import { useClientLessonCourse } from './features/clientLessons/clientLessonCourse';
import { useClientLessonCourses } from './features/clientLessons/clientLessonCourses';
import { useClientLessons } from './features/clientLessons/clientLessons';
import { useClientReview } from './features/clientLessons/clientReview';
import { useComplaint } from './features/clientLessons/complaint';
import { useClientOrder } from './features/clientOrders/clientOrder';
import { useClientOrderEditor } from './features/clientOrders/clientOrderEditor';
import { useClientOrders } from './features/clientOrders/clientOrders';
import { usePupilProfile } from './features/lessonCourses/pupilProfile';
import { useTeacherLessonCourses } from './features/lessonCourses/teacherLessonCourses';
import { useBalance } from './features/money/balance';
import { useClientLessonsPayment } from './features/money/clientLessonsPayment';
import { useIncomingPayments } from './features/money/incomingPayments';
import { useLessonsPayment } from './features/money/lessonsPayment';
import { useEditLesson } from './features/schedule/editLesson';
import { useSchedule } from './features/schedule/schedule';
import { useSession } from './features/session';
import { useSettings } from './features/settings/settings';
import { useAvailableTeacherSwitch } from './features/teacherOrders/availableTeacherSwitch';
import { useMyOrdersForTeacher } from './features/teacherOrders/myOrders';
import { useNewOrdersForTeacher } from './features/teacherOrders/newOrders';
import { useReports } from './features/teacherOrders/reports';
import { useTeacherRequests } from './features/teacherOrders/requests';
import { useMyInfo } from './features/teacherProfile/myInfo';
import { useProfileStatus } from './features/teacherProfile/profileStatus';
import { useTeacherEdit } from './features/teacherProfile/teacherEdit';
import { useVerification } from './features/teacherProfile/verification';
import { guestSlices } from './guestSlices';

/**
 * The slices of the store, in the order in which they are built: each may read only those before it. The session starts
 * with the app, the others come with the first screen that may need them, and go when the user signs out.
 */
export const slices: SliceTable = {
  session: useSession,
  ...guestSlices,
  availableTeacherSwitch: useAvailableTeacherSwitch,
  newOrdersForTeacher: useNewOrdersForTeacher,
  myOrders: useMyOrdersForTeacher,
  teacherLessonCourses: useTeacherLessonCourses,
  pupilProfile: usePupilProfile,
  schedule: useSchedule,
  editLesson: useEditLesson,
  balance: useBalance,
  incomingPayments: useIncomingPayments,
  lessonsPayment: useLessonsPayment,
  teacherRequests: useTeacherRequests,
  reports: useReports,
  clientOrders: useClientOrders,
  clientOrder: useClientOrder,
  clientOrderEditor: useClientOrderEditor,
  clientLessonCourses: useClientLessonCourses,
  clientInvites: useClientInvites,
  clientLessonCourse: useClientLessonCourse,
  clientReview: useClientReview,
  complaint: useComplaint,
  profileStatus: useProfileStatus,
  myInfo: useMyInfo,
  teacherEdit: useTeacherEdit,
  verification: useVerification,
  clientLessons: useClientLessons,
  clientLessonsPayment: useClientLessonsPayment,
  settings: useSettings,
  bellMessages: useBellMessages,
};
