import { mdiFilter } from '@mdi/js';
import { useEffect, useState } from 'react';
import { RefreshControl } from 'react-native';
import { useSelector } from '../../../app/store';
import { selectPayments } from '../../../features/money/incomingPayments';
import { FilterButton } from '../../../widgets/FilterButton';
import { PagedList } from '../../../widgets/PagedList';
import { PaymentItem } from './PaymentItem';
import { PaymentsFilterDialog } from './PaymentsFilter';
import { PaymentsHeader } from './PaymentsHeader';

const PaymentsList = () => {
  const { payments, empty, request, loadingDealOperationsError, loadingDealStatisticsError, controls } =
    useSelector(selectPayments);
  useEffect(() => controls.initialize(), [controls]);

  return (
    <PagedList
      items={payments}
      renderItem={(payment) => <PaymentItem payment={payment} onToggleReceiptStatus={controls.toggleReceiptStatus} />}
      loading={request}
      error={loadingDealOperationsError}
      errorMessage={loadingDealStatisticsError ? 'Ошибка при загрузке' : 'Ошибка при загрузке оплат'}
      empty={empty}
      emptyText="Нет оплат"
      onLoadNext={controls.getDealOperations}
      onRetry={controls.reload}
      ListHeaderComponent={<PaymentsHeader />}
      refreshControl={<RefreshControl refreshing={false} onRefresh={controls.refresh} />}
    />
  );
};

/** What pupils have paid for lessons through the service. */
const Payments = () => {
  const [isFilterOpen, setIsFilterOpen] = useState(false);
  return (
    <>
      <PaymentsList />
      <FilterButton text="Фильтр оплат" icon={mdiFilter} onPress={() => setIsFilterOpen(true)} />
      <PaymentsFilterDialog visible={isFilterOpen} onRequestClose={() => setIsFilterOpen(false)} />
    </>
  );
};

export default Payments;
