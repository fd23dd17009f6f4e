/*
 * Shows the notification list, whose only prop here is a press handler.
 */
import { BellMessages } from '../../src/widgets';
import { nothing, type States } from '../exhibit';

export const size = { height: 400 };

export const states: States = { 'of the signed-in': <BellMessages onPressNotification={nothing} /> };
