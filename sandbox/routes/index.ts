/*
 * Joins the route lists of the feature modules into the single `routes` array; no handler is
 * defined here.
 */
import type { Route } from '../routing';
import { bellMessageRoutes } from './bellMessages';
import { clientLessonRoutes } from './clientLessons';
import { clientOrderRoutes } from './clientOrders';
import { lessonCoursesRoutes } from './lessonCourses';
import { moneyRoutes } from './money';
import { referenceRoutes } from './reference';
import { scheduleRoutes } from './schedule';
import { sessionRoutes } from './session';
import { settingsRoutes } from './settings';
import { siteRoutes } from './site';
import { teacherOrdersRoutes } from './teacherOrders';
import { teacherProfileRoutes } from './teacherProfile';
import { teacherSearchRoutes } from './teacherSearch';

/**
 * The spreads copy the entries once, when the module loads, so a list that is changed afterwards
 * does not reach this array. A new module's routes become part of it by being imported and spread
 * here.
 */
export const routes: Route[] = [
  ...sessionRoutes,
  ...settingsRoutes,
  ...bellMessageRoutes,
  ...referenceRoutes,
  ...siteRoutes,
  ...teacherOrdersRoutes,
  ...lessonCoursesRoutes,
  ...scheduleRoutes,
  ...teacherProfileRoutes,
  ...moneyRoutes,
  ...clientOrderRoutes,
  ...teacherSearchRoutes,
  ...clientLessonRoutes,
];
