import { mdiArrowRightCircleOutline } from '@mdi/js';
import { StyleSheet, View } from 'react-native';
import { Screens, useNavigation } from '../../../app/navigation';
import { useSelector } from '../../../app/store';
import { selectPayments, selectPaymentsSummary } from '../../../features/money/incomingPayments';
import { Icon, Notice, Text, Touchable } from '../../../ui';
import { LoadingOrError } from '../../../widgets';
import { IncomeSummary } from '../../../widgets/IncomeSummary';
import { LoadFailure } from '../../../widgets/LoadFailure';

/** Leads to where the missing card for payouts can be added. */
const CheckBankCard = () => {
  const { navigate } = useNavigation();
  const bankCardNotAdded = useSelector(({ incomingPayments }) => incomingPayments.state.bankCardNotAdded);
  if (!bankCardNotAdded) return null;
  const openCards = () =>
    navigate(Screens.Teacher, { screen: Screens.SettingsForTeacher, params: { chapter: 'bankcard' } });
  return (
    <Touchable onPress={openCards}>
      <Notice type="info" containerStyle={styles.notice}>
        <Text lineHeight={22} style={styles.text}>
          Для получения оплат необходимо добавить банковскую карту.
        </Text>
        <Icon path={mdiArrowRightCircleOutline} />
      </Notice>
    </Touchable>
  );
};

/** What the teacher has earned. */
export const PaymentsHeader = () => {
  const { request, payments, loadingDealOperationsError, loadingDealStatisticsError, controls } =
    useSelector(selectPayments);
  const { totalIncome, incomeThisMonth, requestDealStatistics } = useSelector(selectPaymentsSummary);
  // One spinner is enough: an empty list shows its own right here.
  if (requestDealStatistics)
    return <LoadingOrError loading={!request || payments.length > 0} error={false} errorMessage="" />;
  if (loadingDealStatisticsError && loadingDealOperationsError) return null;
  if (loadingDealStatisticsError) {
    return <LoadFailure message="Ошибка при загрузке статистики" onRetry={controls.reload} />;
  }
  return (
    <View style={styles.header}>
      <IncomeSummary
        title1="заработано в этом месяце"
        value1={incomeThisMonth}
        title2="заработано за все время"
        value2={totalIncome}
      />
      <CheckBankCard />
    </View>
  );
};

const styles = StyleSheet.create({
  header: { gap: 15, marginBottom: 15 },
  notice: { padding: 20 },
  text: { flex: 1, marginRight: 15 },
});
