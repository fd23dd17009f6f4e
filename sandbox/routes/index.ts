import type { Route } from '../routing';
import { clientLessonRoutes } from './clientLessons';
import { clientOrderRoutes } from './clientOrders';
import { lessonCoursesRoutes } from './lessonCourses';
import { referenceRoutes } from './reference';
import { scheduleRoutes } from './schedule';
import { sessionRoutes } from './session';
import { teacherOrdersRoutes } from './teacherOrders';
import { teacherSearchRoutes } from './teacherSearch';

export const routes: Route[] = [
  ...sessionRoutes,
  ...referenceRoutes,
  ...teacherOrdersRoutes,
  ...lessonCoursesRoutes,
  ...scheduleRoutes,
  ...clientOrderRoutes,
  ...teacherSearchRoutes,
  ...clientLessonRoutes,
];
