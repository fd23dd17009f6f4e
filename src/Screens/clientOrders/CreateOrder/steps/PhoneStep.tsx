import { useEffect, useState } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { AppEvents, emit, PhoneConfirmationEvents, PhoneConfirmationSteps, useEvent } from '../../../../app/events';
import { useSelector } from '../../../../app/store';
import { mediaQueries } from '../../../../app/theme';
import { Step } from '../../../../features/clientOrders/createOrder';
import { CreateOrderEvent } from '../../../../services';
import {
  Button,
  ignoreSecondPress,
  PhoneInput,
  type StyleSets,
  stringToPhoneInputValue,
  Text,
  useMediaQuery,
} from '../../../../ui';
import { LoginWithPhone } from '../../../../widgets';
import { useForward } from '../useForward';
import { StepScreen } from './StepScreen';

type PhoneSelectProps = { phone: string; onSetPhone: (phone: string) => void; invalidMessage?: string };

const PhoneSelect = ({ phone, onSetPhone, invalidMessage }: PhoneSelectProps) => {
  const { goForward } = useForward();
  const [value, setValue] = useState(() => (phone ? stringToPhoneInputValue(phone) : null));
  return (
    <PhoneInput
      label="Ваш номер телефона"
      value={value}
      invalidMessage={invalidMessage}
      onChange={(next) => {
        setValue(next);
        onSetPhone(next?.phoneNumber ?? '');
      }}
      onSubmitEditing={goForward}
    />
  );
};

/** Proves the phone that the order was made with, which signs its client in. */
const PhoneConfirmation = ({ phone }: { phone: string }) => {
  const { signIn, provePhone, changePhone } = useSelector(({ session, createOrder }) => ({
    signIn: session.controls.handleLoginWithPhoneResult,
    provePhone: createOrder.orderControls.provePhone,
    changePhone: createOrder.orderControls.changePhone,
  }));
  // "Изменить номер" has come in the place of "Готово!".
  useEffect(ignoreSecondPress, []);
  useEvent(PhoneConfirmationEvents.CHANGE_PHONE_CONFIRMATION_STEP, ({ phoneConfirmationStep }) => {
    if (phoneConfirmationStep === PhoneConfirmationSteps.CODE_INPUT_FORM) {
      emit(AppEvents.LOG_ANALYTIC_EVENT, CreateOrderEvent.CO_Code);
    }
  });
  return (
    <>
      <LoginWithPhone
        initialPhone={phone}
        sendCodeImmediately
        askForAgreement={false}
        canChangeNumber={false}
        onPhoneConfirmed={(verification, reply) => {
          if (reply.userInfo) provePhone(reply.userInfo.id);
          signIn(verification, reply);
        }}
      />
      <Button appearance="transparent" onPress={changePhone}>
        <Text>Изменить номер</Text>
      </Button>
    </>
  );
};

/** The last question to a guest: the phone that the order is tied to. */
export const PhoneStep = () => {
  const { phone, invalidMessage, isCreated, setPhone } = useSelector(({ createOrder }) => ({
    phone: createOrder.state.orderParams.phone,
    invalidMessage: createOrder.state.stepsValidity[Step.Phone],
    isCreated: !!createOrder.state.createOrderResponse,
    setPhone: createOrder.phoneControls.setPhone,
  }));
  const place = useMediaQuery(mediaQueries).select(places);

  if (isCreated) {
    return (
      <View style={place}>
        <PhoneConfirmation phone={phone} />
      </View>
    );
  }
  return (
    <StepScreen
      step={Step.Phone}
      heading="Почти готово"
      subheading="Мы пришлем СМС для входа в личный кабинет. Мы не публикуем ваш номер и не звоним с рекламой."
      style={place}
    >
      <View style={styles.phone}>
        <PhoneSelect phone={phone} onSetPhone={setPhone} invalidMessage={invalidMessage} />
      </View>
      <Text appearance="secondary" fontSize={12} lineHeight={20}>
        Регистрируясь, вы принимаете условия использования и соглашаетесь на обработку персональных данных.
      </Text>
    </StepScreen>
  );
};

const places: StyleSets<ViewStyle> = {
  common: { flexGrow: 1, justifyContent: 'center' },
  desktop: { alignSelf: 'center', width: '55%' },
};

const styles = StyleSheet.create({ phone: { marginBottom: 25 } });
