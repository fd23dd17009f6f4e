/*
 * Shows the field for a code; onComplete does nothing, so no digits are checked.
 */
import { OTPInput } from '../../src/ui';
import { nothing, type States } from '../exhibit';

export const states: States = {
  'type 4 digits': <OTPInput onComplete={nothing} />,
  'type 4 wrong digits': <OTPInput onComplete={nothing} invalid />,
  disabled: <OTPInput onComplete={nothing} disabled />,
};
