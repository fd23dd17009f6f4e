import type { Route } from '../routing';
import { sessionRoutes } from './session';

export const routes: Route[] = [...sessionRoutes];
