import type { Route } from '../routing';
import { referenceRoutes } from './reference';
import { sessionRoutes } from './session';

export const routes: Route[] = [...sessionRoutes, ...referenceRoutes];
