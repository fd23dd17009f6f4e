/*
 * Shows the message for an order that isn't there.
 */
import { NoSuchRecord } from '../../src/widgets/NoSuchRecord';
import type { States } from '../exhibit';

export const states: States = { order: <NoSuchRecord message="У вас нет заявки с номером 532000" /> };
