import { useRef, useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { PhoneConfirmationSteps } from '../../app/events';
import { uiProperties } from '../../app/theme';
import { Box, Button, NoticeWarning, OTPInput, PhoneInput, Spinner, Text } from '../../ui';
import { KeyboardHolder } from './KeyboardHolder';
import { UserAgreementCheckbox } from './UserAgreementCheckbox';
import type { usePhoneConfirmation } from './usePhoneConfirmation';

type PhoneConfirmationProps = ReturnType<typeof usePhoneConfirmation> & {
  askForAgreement?: boolean;
  canChangeNumber?: boolean;
  onPressLoginWithPassword?: () => void;
};

const BUTTON: StyleProp<ViewStyle> = { height: 55, marginBottom: 15 };
const PHONE_BOX: ViewStyle = { height: uiProperties.formItemHeightLg };

const getWaitText = (seconds: number, canChangeNumber: boolean) => {
  const what = canChangeNumber ? 'Повторно запросить код или изменить номер' : 'Повторно запросить код';
  return `${what} можно через\u00a0${seconds}\u00a0сек.`;
};

/** The phone form, then the code form; a spinner while the server answers. */
export const PhoneConfirmation = ({
  state,
  controls,
  askForAgreement = false,
  canChangeNumber = true,
  onPressLoginWithPassword,
}: PhoneConfirmationProps) => {
  const { loading, currentStep, phone, agreementAccepted, resendTimer, error, codeIsSentMessage } = state;
  const isCodeForm = currentStep === PhoneConfirmationSteps.CODE_INPUT_FORM;
  // Whoever comes back to the phone form goes on typing there.
  const [hasLeftPhoneForm, setHasLeftPhoneForm] = useState(false);
  if (!hasLeftPhoneForm && (loading || isCodeForm)) setHasLeftPhoneForm(true);

  const keyboardHolder = useRef<HTMLInputElement>(null);
  const holdKeyboard = () => keyboardHolder.current?.focus();
  const askForCode = (ask: () => boolean) => () => {
    if (ask()) holdKeyboard();
  };
  const checkCode = (code: string) => {
    holdKeyboard();
    controls.setOtp(code);
  };

  const isWaiting = loading || currentStep === PhoneConfirmationSteps.COMPLETE;
  return (
    <>
      <KeyboardHolder ref={keyboardHolder} waiting={isWaiting} />
      {isWaiting ? (
        <Spinner style={{ flex: 1 }} />
      ) : (
        <Box flex={1} justifyContent="center">
          {isCodeForm ? (
            <>
              <Text textAlign="center" style={{ marginBottom: 15 }}>
                {codeIsSentMessage}
              </Text>
              {resendTimer > 0 && (
                <Text textAlign="center" style={{ marginBottom: 25 }}>
                  {getWaitText(resendTimer, canChangeNumber)}
                </Text>
              )}
              <Box alignItems="center" marginBottom={25}>
                <OTPInput autoFocus onComplete={checkCode} />
              </Box>
            </>
          ) : (
            <>
              <Box marginBottom={20}>
                {canChangeNumber ? (
                  <PhoneInput
                    autoFocus={hasLeftPhoneForm}
                    value={phone}
                    onChange={controls.setPhone}
                    boxStyle={PHONE_BOX}
                    onSubmitEditing={askForCode(controls.requestOtpBySMS)}
                  />
                ) : (
                  <Text textAlign="center">{phone?.phoneNumber}</Text>
                )}
              </Box>
              {askForAgreement && (
                <Box marginBottom={20} paddingHorizontal={13}>
                  <UserAgreementCheckbox agreementAccepted={agreementAccepted} onPress={controls.toggleAgreement} />
                </Box>
              )}
            </>
          )}

          {!!error && (
            <Box marginBottom={20} role="alert">
              <NoticeWarning>{error}</NoticeWarning>
            </Box>
          )}

          {resendTimer === 0 && (
            <>
              <Button onPress={askForCode(controls.requestOtpBySMS)} style={BUTTON}>
                <Text>Получить код в SMS</Text>
              </Button>
              <Button appearance="transparent" onPress={askForCode(controls.requestOtpByPhoneCall)}>
                <Text>Получить код по звонку</Text>
              </Button>
              {isCodeForm && canChangeNumber && (
                <Button appearance="transparent" onPress={controls.changePhoneNumber}>
                  <Text>Изменить номер</Text>
                </Button>
              )}
              {onPressLoginWithPassword && (
                <Button appearance="transparent" onPress={onPressLoginWithPassword}>
                  <Text>Войти с логином и паролем</Text>
                </Button>
              )}
            </>
          )}
        </Box>
      )}
    </>
  );
};
