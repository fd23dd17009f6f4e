import { useEffect } from 'react';
import type { CodeVerification, LoginResult } from '../../api';
import { sendShortCodeToPhoneMW, verifyPhoneAndLoginMW } from '../../api';
import { PhoneConfirmation } from './PhoneConfirmation';
import { usePhoneConfirmation } from './usePhoneConfirmation';

type LoginWithPhoneProps = {
  onPhoneConfirmed: (verification: CodeVerification, reply: LoginResult) => void;
  loginWithPassword?: () => void;
  initialPhone?: string;
  /** Asks for the code as soon as the form is shown. */
  sendCodeImmediately?: boolean;
  askForAgreement?: boolean;
  canChangeNumber?: boolean;
};

const remoteApi = { requestOtp: sendShortCodeToPhoneMW, verifyOtp: verifyPhoneAndLoginMW };

export const LoginWithPhone = ({
  onPhoneConfirmed,
  loginWithPassword,
  initialPhone,
  sendCodeImmediately,
  askForAgreement = true,
  canChangeNumber = true,
}: LoginWithPhoneProps) => {
  const confirmation = usePhoneConfirmation<LoginResult>({
    remoteApi,
    checkUser: true,
    initialPhoneNumber: initialPhone,
    askForAgreement,
    isConfirmed: ({ userLoggedIn }) => userLoggedIn,
    onConfirmationCompleted: onPhoneConfirmed,
  });
  const { requestOtpBySMS } = confirmation.controls;
  useEffect(() => {
    if (initialPhone && sendCodeImmediately) requestOtpBySMS();
  }, [initialPhone, sendCodeImmediately, requestOtpBySMS]);

  return (
    <PhoneConfirmation
      {...confirmation}
      askForAgreement={askForAgreement}
      canChangeNumber={canChangeNumber}
      onPressLoginWithPassword={loginWithPassword}
    />
  );
};
