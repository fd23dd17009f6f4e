import { createNavigator } from '../createNavigator';
import { CabinetTabNavigator } from './CabinetTabNavigator';

export type { CabinetTabOptions } from './options';

/** The frame of one role's cabinet: header, menus and the open tab. */
export const createCabinetTabNavigator = () => createNavigator(CabinetTabNavigator);
