import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppEvents, emit } from '../../../app/events';
import type { PaymentStep } from '../../../platform/paymentWindow';
import { YookassaSdkResult } from '../../../platform/yookassa.types';
import { Button, Input, ignoreSecondPress, Spinner, Text } from '../../../ui';
import { PaymentPage } from '../../../widgets/UnpaidLessons';
import { followTyping, toCard, toCardNumber, toExpiry } from './cardText';
import { type CardErrors, loadCheckout, tokenizeCard } from './checkout';

type CardFormProps = Extract<PaymentStep, { ask: 'card' }>;

const { RESULT_OK, RESULT_CANCELED, RESULT_ERROR } = YookassaSdkResult;
const EMPTY = { number: '', expiry: '', cvc: '' };

/** Asks for the card to pay with. What is typed here leaves it for the payment provider only. */
export const CardForm = ({ options, answer }: CardFormProps) => {
  const { title, subtitle, amount, shopId } = options;
  const [isReady, setIsReady] = useState(false);
  const [isBusy, setIsBusy] = useState(false);
  const [card, setCard] = useState(EMPTY);
  const [errors, setErrors] = useState<CardErrors>({});
  const sum = `${amount.value.toLocaleString('ru-RU')} ₽`;

  useEffect(() => {
    const fail = (error: unknown) => {
      emit(AppEvents.LOG_ERROR, error);
      answer({ result: RESULT_ERROR });
    };
    loadCheckout().then(() => setIsReady(true), fail);
  }, [answer]);

  // "Изменить сумму" appears where "Продолжить" was pressed.
  useEffect(() => {
    if (isReady) ignoreSecondPress();
  }, [isReady]);

  const type = (field: keyof typeof EMPTY, text: string) => {
    setCard((typed) => ({ ...typed, [field]: text }));
    setErrors((shown) => ({ ...shown, [field]: undefined }));
  };

  const pay = async () => {
    if (isBusy) return;
    setIsBusy(true);
    // The provider's own error may name the card.
    const reply = await tokenizeCard(shopId, toCard(card)).catch(() => undefined);
    if (reply?.token) answer({ result: RESULT_OK, paymentToken: reply.token, paymentMethodType: 'BANK_CARD' });
    else if (!reply?.errors) answer({ result: RESULT_ERROR });
    else {
      setErrors(reply.errors);
      setIsBusy(false);
    }
  };

  if (!isReady) {
    return (
      <PaymentPage>
        <Spinner style={{ flex: 1 }} />
      </PaymentPage>
    );
  }
  return (
    <PaymentPage>
      <View style={styles.purchase}>
        <View style={styles.what}>
          <Text fontStyle="medium">{title}</Text>
          <Text appearance="secondary" fontSize={14}>
            {subtitle}
          </Text>
        </View>
        <Text fontStyle="bold" fontSize={20}>
          {sum}
        </Text>
      </View>
      <View style={styles.fields}>
        <View>
          <Input
            label="Номер карты"
            placeholder="0000 0000 0000 0000"
            inputMode="numeric"
            autoComplete="cc-number"
            value={card.number}
            onChangeText={(text) => type('number', followTyping(toCardNumber, card.number, text))}
            onSubmitEditing={pay}
            invalidMessage={errors.number}
            autoFocus
          />
        </View>
        <View style={styles.row}>
          <View style={styles.half}>
            <Input
              label="Срок действия"
              placeholder="ММ/ГГ"
              inputMode="numeric"
              autoComplete="cc-exp"
              value={card.expiry}
              onChangeText={(text) => type('expiry', followTyping(toExpiry, card.expiry, text))}
              onSubmitEditing={pay}
              invalidMessage={errors.expiry}
            />
          </View>
          <View style={styles.half}>
            <Input
              label="Код CVC"
              placeholder="000"
              inputMode="numeric"
              autoComplete="cc-csc"
              maxLength={4}
              value={card.cvc}
              onChangeText={(text) => type('cvc', text)}
              onSubmitEditing={pay}
              invalidMessage={errors.cvc}
            />
          </View>
        </View>
        <Text appearance="secondary" fontSize={13}>
          Данные карты получает только платежный сервис ЮKassa.
        </Text>
      </View>
      <View style={styles.buttons}>
        <Button loading={isBusy} onPress={pay}>
          <Text>{`Оплатить ${sum}`}</Text>
        </Button>
        <Button appearance="transparent" onPress={() => answer({ result: RESULT_CANCELED })}>
          <Text>Изменить сумму</Text>
        </Button>
      </View>
    </PaymentPage>
  );
};

const styles = StyleSheet.create({
  purchase: { flexDirection: 'row', alignItems: 'center', gap: 15, marginBottom: 20 },
  what: { flex: 1, gap: 3 },
  row: { flexDirection: 'row', gap: 15 },
  half: { flex: 1 },
  fields: { gap: 15, marginBottom: 20 },
  buttons: { marginTop: 'auto', gap: 5 },
});
