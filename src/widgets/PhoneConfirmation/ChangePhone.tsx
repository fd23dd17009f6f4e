import type { CodeVerification, PhoneChangeResult } from '../../api';
import { profileChangePhoneMW, verifyPhoneNumberMW } from '../../api';
import { PhoneConfirmation } from './PhoneConfirmation';
import { usePhoneConfirmation } from './usePhoneConfirmation';

type ChangePhoneProps = {
  initialPhone?: string;
  onPhoneConfirmed: (verification: CodeVerification, reply: PhoneChangeResult) => void;
};

const remoteApi = { requestOtp: profileChangePhoneMW, verifyOtp: verifyPhoneNumberMW };

/** Gives the signed-in user another phone number; the new one stands in the verification. */
export const ChangePhone = ({ initialPhone, onPhoneConfirmed }: ChangePhoneProps) => (
  <PhoneConfirmation
    {...usePhoneConfirmation<PhoneChangeResult>({
      remoteApi,
      initialPhoneNumber: initialPhone,
      isConfirmed: ({ phoneNumberConfirmed }) => phoneNumberConfirmed,
      onConfirmationCompleted: onPhoneConfirmed,
    })}
  />
);
