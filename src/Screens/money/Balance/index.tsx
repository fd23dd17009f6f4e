import { useEffect } from 'react';
import { RefreshControl, View } from 'react-native';
import { Screens, useNavigation } from '../../../app/navigation';
import { useSelector } from '../../../app/store';
import { selectBalance } from '../../../features/money/balance';
import { LoadingOrError } from '../../../widgets';
import { IncomeSummary } from '../../../widgets/IncomeSummary';
import { LoadFailure } from '../../../widgets/LoadFailure';
import { PagedList } from '../../../widgets/PagedList';
import { OperationRow } from './OperationRow';

const Summary = () => {
  const { navigate } = useNavigation();
  const {
    current,
    expected,
    requestBalance,
    invoices,
    requestInvoices,
    loadingBalanceError,
    loadingInvoicesError,
    controls,
  } = useSelector(selectBalance);
  // One spinner is enough: an empty list shows its own right here.
  if (requestBalance)
    return <LoadingOrError loading={!requestInvoices || invoices.length > 0} error={false} errorMessage="" />;
  if (loadingBalanceError && loadingInvoicesError) return null;
  if (loadingBalanceError) {
    return <LoadFailure message="Ошибка при загрузке баланса" onRetry={controls.reload} />;
  }
  return (
    <View style={{ marginBottom: 15 }}>
      <IncomeSummary
        title1="текущий баланс"
        value1={current ?? 0}
        title2="предполагаемый баланс"
        value2={expected ?? 0}
        onPressTopUp={() => navigate(Screens.BalanceRefill)}
      />
    </View>
  );
};

/** The teacher's money with the service, and what has come and gone. */
const Balance = () => {
  const { invoices, isEmpty, requestInvoices, loadingInvoicesError, loadingBalanceError, controls } =
    useSelector(selectBalance);
  useEffect(() => controls.initialize(), [controls]);

  return (
    <PagedList
      items={invoices}
      renderItem={(invoice) => <OperationRow {...invoice} />}
      loading={requestInvoices}
      error={loadingInvoicesError}
      errorMessage={loadingBalanceError ? 'Ошибка при загрузке' : 'Ошибка при загрузке операций'}
      empty={isEmpty}
      emptyText="Нет операций"
      onLoadNext={controls.loadInvoices}
      onRetry={controls.reload}
      ListHeaderComponent={<Summary />}
      refreshControl={<RefreshControl refreshing={false} onRefresh={controls.loadBalanceAndInvoices} />}
    />
  );
};

export default Balance;
