import { mdiCurrencyRub } from '@mdi/js';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import identity from '../../../app/identity.json';
import { useNavigation } from '../../../app/navigation';
import { useSelector } from '../../../app/store';
import { useBalanceRefill } from '../../../features/money/yookassa';
import { Button, ignoreSecondPress, NoticeInfo, NumberInput, Spinner, Text } from '../../../ui';
import { ResultView } from '../../../widgets/ResultView';
import { PaymentPage } from '../../../widgets/UnpaidLessons';
import { PaymentWindow } from './PaymentWindow';

/** Nobody can pay less than a kopeck. The small part makes up for how fractions are kept. */
const toKopecks = (typed: number) => Math.floor(typed * 100 + 0.001) / 100;

type AmountFormProps = { amount: number; onChange: (amount: number) => void; loading: boolean; onSubmit: () => void };

const AmountForm = ({ amount, onChange, loading, onSubmit }: AmountFormProps) => {
  // It comes back in place of the card's form, "Продолжить" where "Изменить сумму" was.
  useEffect(ignoreSecondPress, []);
  return (
    <>
      <NoticeInfo>При включенном VPN платежи могут не проходить.</NoticeInfo>
      <View style={styles.amount}>
        <NumberInput
          type="decimal"
          label="Сумма платежа"
          placeholder="укажите сумму"
          leftIcon={mdiCurrencyRub}
          value={amount || null}
          onChange={(typed) => onChange(toKopecks(typed))}
          onSubmitEditing={onSubmit}
          autoFocus
        />
      </View>
      <Button disabled={amount <= 0} loading={loading} onPress={onSubmit} style={styles.button}>
        <Text>Продолжить</Text>
      </Button>
    </>
  );
};

/** The teacher pays money into his balance. */
const BalanceRefillWeb = () => {
  const { goBack } = useNavigation();
  const [amount, setAmount] = useState(0);
  const [{ loadPaymentSettings, paymentInProgress, paymentSuccess, paymentError }, { pay, leave }] = useBalanceRefill();
  const customerId = useSelector(({ session }) => session.state.userInfo?.customerId);
  const { loadBalanceAndInvoices } = useSelector(({ balance }) => balance.controls);
  useEffect(() => () => void leave(loadBalanceAndInvoices), [leave, loadBalanceAndInvoices]);

  const finish = () => {
    goBack();
    if (!leave(loadBalanceAndInvoices)) loadBalanceAndInvoices();
  };

  const refill = () => {
    if (amount > 0) pay({ amount, title: identity.displayName, subtitle: 'Подбор учеников - 1 шт.', customerId });
  };

  if (paymentError || paymentSuccess) {
    return (
      <PaymentPage>
        <ResultView
          type={paymentError ? 'error' : 'success'}
          title={paymentError ? 'Упс!' : 'Спасибо!'}
          message={paymentError || 'Платеж успешно принят'}
          buttonTitle="Назад"
          onButtonPress={finish}
          containerStyle={styles.result}
        />
      </PaymentPage>
    );
  }
  return (
    <PaymentWindow>
      <PaymentPage>
        {paymentInProgress ? (
          <Spinner style={styles.spinner} />
        ) : (
          <AmountForm amount={amount} onChange={setAmount} loading={loadPaymentSettings} onSubmit={refill} />
        )}
      </PaymentPage>
    </PaymentWindow>
  );
};

export default BalanceRefillWeb;

const styles = StyleSheet.create({
  result: { flexGrow: 1, paddingVertical: 20 },
  spinner: { flex: 1 },
  amount: { marginVertical: 20 },
  button: { marginTop: 'auto' },
});
