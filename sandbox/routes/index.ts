import type { Route } from '../routing';
import { referenceRoutes } from './reference';
import { sessionRoutes } from './session';
import { teacherOrdersRoutes } from './teacherOrders';

export const routes: Route[] = [...sessionRoutes, ...referenceRoutes, ...teacherOrdersRoutes];
