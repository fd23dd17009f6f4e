import { useEffect } from 'react';
import type { ApiEnvelope, CodeVerification, OtpTicket, ShortCodeRequest } from '../../api';
import { AppEvents, emit, PhoneConfirmationEvents, PhoneConfirmationSteps } from '../../app/events';
import { createLatest } from '../../app/latest';
import { type SetState, useControls, useLocalStore } from '../../app/store';
import { CommonRemoteApiErrors, OTPType } from '../../enums';
import { type PhoneInputValue, stringToPhoneInputValue } from '../../ui';

/** What every reply to a code check has in common; whether it passed is the flow's to tell. */
type Verdict = { errorMessage?: string };

export type PhoneConfirmationOptions<Reply extends Verdict> = {
  remoteApi: {
    requestOtp: (request: ShortCodeRequest) => Promise<ApiEnvelope<OtpTicket>>;
    verifyOtp: (verification: CodeVerification) => Promise<Reply>;
  };
  isConfirmed: (reply: Reply) => boolean;
  onConfirmationCompleted?: (verification: CodeVerification, reply: Reply) => void;
  captchaAction?: string;
  checkUser?: boolean;
  initialPhoneNumber?: string;
  /** The consent to the terms is shown and required. */
  askForAgreement?: boolean;
  /** Seconds before another code may be asked for. */
  timeToNextTry?: number;
};

type State = {
  loading: boolean;
  agreementAccepted: boolean;
  otpType: OTPType;
  phone: PhoneInputValue | null;
  currentStep: PhoneConfirmationSteps;
  resendTimer: number;
  error: string;
  codeIsSentMessage: string;
};

const NO_PHONE = 'Номер телефона указан некорректно.';
const NO_CONSENT = 'Необходимо ваше согласие на обработку персональных данных и согласие с условиями использования.';
const ROBOT = 'У нас есть подозрение, что вы робот. Убедитесь, что у вас выключен VPN, и повторите попытку.';
const FAILURE = 'Что-то пошло не так. Попробуйте еще раз. Если ошибка повторится, обратитесь в поддержку.';

const REFUSALS: Partial<Record<CommonRemoteApiErrors, string>> = {
  [CommonRemoteApiErrors.ErrorSendingSMS]: 'Отправка SMS на этот номер невозможна. Попробуйте получить код по звонку.',
  [CommonRemoteApiErrors.MissingCaptchaToken]: ROBOT,
  [CommonRemoteApiErrors.FailedCaptcha]: ROBOT,
  [CommonRemoteApiErrors.UnknownCaptchaError]: ROBOT,
};

const getCodeIsSentMessage = ({ phone, otpType }: State) => {
  if (!phone) return '';
  if (otpType === OTPType.SMS) return `Код подтверждения отправлен на номер ${phone.phoneNumber}.`;
  return `Введите 4 цифры, продиктованные во входящем звонке на номер ${phone.phoneNumber}.`;
};

export const createPhoneConfirmationControls = <Reply extends Verdict>(
  getState: () => State,
  setState: SetState<State>,
  options: PhoneConfirmationOptions<Reply>,
) => {
  const { remoteApi, captchaAction, checkUser, askForAgreement, timeToNextTry = 60 } = options;
  const work = createLatest();
  let ticket: OtpTicket = { hash: '', phoneNumber: '' };
  let countdown: ReturnType<typeof setInterval> | undefined;

  const stopCountdown = () => {
    clearInterval(countdown);
    setState({ resendTimer: 0 });
  };

  const startCountdown = () => {
    clearInterval(countdown);
    setState({ resendTimer: timeToNextTry });
    const end = Date.now() + timeToNextTry * 1000;
    countdown = setInterval(() => {
      // No steps are taken while a phone sleeps, or its owner reads the SMS.
      const left = Math.round((end - Date.now()) / 1000);
      const resendTimer = Math.max(0, Math.min(left, getState().resendTimer - 1));
      if (!resendTimer) clearInterval(countdown);
      setState({ resendTimer });
    }, 1000);
  };

  /** Runs one server call of the flow under its spinner. */
  const run = async <Result>(call: Promise<Result>, onReply: (reply: Result) => void) => {
    const isCurrent = work.start();
    setState({ loading: true });
    try {
      const reply = await call;
      if (!isCurrent()) return;
      setState({ loading: false });
      onReply(reply);
    } catch (error) {
      if (isCurrent()) setState({ loading: false, error: FAILURE });
      emit(AppEvents.LOG_ERROR, error);
    }
  };

  /** Tells whether the code was asked for: without a number and the consent it isn't. */
  const requestOtp = (otpType: OTPType) => {
    const { phone, agreementAccepted } = getState();
    const missing = [!phone && NO_PHONE, askForAgreement && !agreementAccepted && NO_CONSENT].filter(Boolean);
    if (!phone || missing.length) {
      setState({ error: missing.join('\n\n') });
      return false;
    }
    ticket = { hash: '', phoneNumber: '' };
    setState({ otpType, error: '' });
    const request = { phoneNumber: phone.phoneNumber, checkUser, captchaAction, otpType };
    run(remoteApi.requestOtp(request), ({ success, result, errorCode, errorMessage }) => {
      if (!success) {
        setState({ error: REFUSALS[errorCode] ?? errorMessage ?? '' });
        return;
      }
      if (result) ticket = result;
      setState({
        currentStep: PhoneConfirmationSteps.CODE_INPUT_FORM,
        codeIsSentMessage: getCodeIsSentMessage(getState()),
      });
      startCountdown();
    });
    return true;
  };

  return {
    setPhone: (phone: PhoneInputValue | null) => setState({ phone }),
    toggleAgreement: () => setState({ agreementAccepted: !getState().agreementAccepted }),
    requestOtpBySMS: () => requestOtp(OTPType.SMS),
    requestOtpByPhoneCall: () => requestOtp(OTPType.PHONE_CALL),
    getCodeIsSentMessage: () => getCodeIsSentMessage(getState()),

    setOtp: (confirmationCode: string) => {
      const verification = { ...ticket, confirmationCode };
      run(remoteApi.verifyOtp(verification), (reply) => {
        if (!options.isConfirmed(reply)) {
          setState({ error: reply.errorMessage || 'Неизвестная ошибка' });
          return;
        }
        stopCountdown();
        setState({ currentStep: PhoneConfirmationSteps.COMPLETE });
        options.onConfirmationCompleted?.(verification, reply);
      });
    },

    changePhoneNumber: () => {
      ticket = { hash: '', phoneNumber: '' };
      setState({ currentStep: PhoneConfirmationSteps.PHONE_INPUT_FORM, otpType: OTPType.SMS, error: '' });
    },

    stop: () => {
      work.cancel();
      clearInterval(countdown);
    },
  };
};

/** Proves a phone number by a four-digit code that the server sends or dictates. */
export const usePhoneConfirmation = <Reply extends Verdict>(options: PhoneConfirmationOptions<Reply>) => {
  const [getState, setState] = useLocalStore<State>(() => ({
    loading: false,
    agreementAccepted: !options.askForAgreement,
    otpType: OTPType.SMS,
    phone: options.initialPhoneNumber ? stringToPhoneInputValue(options.initialPhoneNumber) : null,
    currentStep: PhoneConfirmationSteps.PHONE_INPUT_FORM,
    resendTimer: 0,
    error: '',
    codeIsSentMessage: '',
  }));
  const controls = useControls(() => createPhoneConfirmationControls(getState, setState, options));
  useEffect(() => controls.stop, [controls]);

  const state = getState();
  useEffect(() => {
    emit(PhoneConfirmationEvents.CHANGE_PHONE_CONFIRMATION_STEP, { phoneConfirmationStep: state.currentStep });
  }, [state.currentStep]);

  return { state, controls };
};
