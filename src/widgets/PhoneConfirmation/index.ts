export { ChangePhone } from './ChangePhone';
export { LoginWithPhone } from './LoginWithPhone';
export { PhoneConfirmationSteps } from './usePhoneConfirmation';
