import { mdiShieldCheckOutline } from '@mdi/js';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Palette } from '../../../app/theme';
import { openUrl } from '../../../platform/openUrl';
import type { PaymentStep } from '../../../platform/paymentWindow';
import { YookassaSdkResult } from '../../../platform/yookassa.types';
import { Button, Icon, ignoreSecondPress, Text, useArrival } from '../../../ui';
import { PaymentPage } from '../../../widgets/UnpaidLessons';

type ConfirmationProps = Extract<PaymentStep, { ask: 'confirmation' }>;

const { FINISHED, RESULT_CANCELED } = YookassaSdkResult;

/**
 * Leads to the bank's page, which opens at a press only: a browser blocks windows that come by themselves. That page tells
 * nobody here how it ended, so that coming back from it counts as the end.
 */
export const Confirmation = ({ options, answer }: ConfirmationProps) => {
  const arrival = useArrival();
  const [isOpened, setIsOpened] = useState(false);

  useEffect(() => {
    if (!isOpened) return;
    const finish = () => {
      if (document.visibilityState === 'visible') answer({ result: FINISHED });
    };
    window.addEventListener('focus', finish);
    document.addEventListener('visibilitychange', finish);
    return () => {
      window.removeEventListener('focus', finish);
      document.removeEventListener('visibilitychange', finish);
    };
  }, [isOpened, answer]);

  const openBank = () => {
    ignoreSecondPress();
    openUrl(options.confirmationUrl);
    setIsOpened(true);
  };

  return (
    <PaymentPage>
      <View ref={arrival} style={styles.texts}>
        <Icon path={mdiShieldCheckOutline} size={56} color={Palette.Primary()} />
        <Text fontStyle="medium" fontSize={20} textAlign="center">
          Подтвердите платеж
        </Text>
        <Text textAlign="center" lineHeight={22}>
          {isOpened
            ? 'Ответьте банку на его странице и вернитесь сюда.'
            : 'Банк просит подтвердить платеж на своей странице. Она откроется в новой вкладке.'}
        </Text>
      </View>
      <View style={styles.buttons}>
        <Button appearance={isOpened ? 'transparent' : 'primary'} onPress={openBank}>
          <Text>{isOpened ? 'Открыть страницу банка еще раз' : 'Открыть страницу банка'}</Text>
        </Button>
        {isOpened ? (
          <Button onPress={() => answer({ result: FINISHED })}>
            <Text>Проверить оплату</Text>
          </Button>
        ) : (
          <Button appearance="transparent" onPress={() => answer({ result: RESULT_CANCELED })}>
            <Text>Отменить</Text>
          </Button>
        )}
      </View>
    </PaymentPage>
  );
};

const styles = StyleSheet.create({
  texts: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 15, paddingVertical: 25 },
  buttons: { gap: 5 },
});
