/*
 * Draws the phone confirmation twice: for logging in, with a way to the password, and for changing
 * the number.
 */
import { ChangePhone, LoginWithPhone } from '../../src/widgets';
import { nothing, type States } from '../exhibit';

export const size = { height: 420 };

export const states: States = {
  LoginWithPhone: <LoginWithPhone onPhoneConfirmed={nothing} loginWithPassword={nothing} />,
  'ChangePhone, for the signed-in': <ChangePhone onPhoneConfirmed={nothing} />,
};
