import type { Route } from '../routing';
import { bellMessageRoutes } from './bellMessages';
import { clientLessonRoutes } from './clientLessons';
import { clientOrderRoutes } from './clientOrders';
import { lessonCoursesRoutes } from './lessonCourses';
import { referenceRoutes } from './reference';
import { scheduleRoutes } from './schedule';
import { sessionRoutes } from './session';
import { siteRoutes } from './site';
import { teacherOrdersRoutes } from './teacherOrders';
import { teacherSearchRoutes } from './teacherSearch';

export const routes: Route[] = [
  ...sessionRoutes,
  ...bellMessageRoutes,
  ...referenceRoutes,
  ...siteRoutes,
  ...teacherOrdersRoutes,
  ...lessonCoursesRoutes,
  ...scheduleRoutes,
  ...clientOrderRoutes,
  ...teacherSearchRoutes,
  ...clientLessonRoutes,
];
