import { memo, useEffect } from 'react';
import { Screens, useNavigation } from '../../../app/navigation';
import { useSelector } from '../../../app/store';
import { type FeedOrder, selectOrdersList } from '../../../features/teacherOrders/newOrders';
import { PagedList } from '../../../widgets/PagedList';
import { AvailableTeacherSwitch } from './AvailableTeacherSwitch';
import { NewOrderListItem } from './NewOrderListItem';
import { OrdersDelayBanner } from './OrdersDelayBanner';

const NewOrdersListHeader = memo(() => (
  <>
    <OrdersDelayBanner />
    <AvailableTeacherSwitch />
  </>
));

export const NewOrdersList = () => {
  const { navigate } = useNavigation();
  const { requestOrders, empty, orders, error, controls } = useSelector(selectOrdersList);
  const areaId = useSelector(({ session }) => session.state.userInfo?.area?.id ?? 0);
  // biome-ignore lint/correctness/useExhaustiveDependencies: another region has other orders
  useEffect(() => controls.initialize(), [controls, areaId]);

  const openOrder = ({ id }: FeedOrder) => navigate(Screens.NewOrder, { id });

  return (
    <PagedList
      items={orders}
      renderItem={(order) => <NewOrderListItem order={order} areaId={areaId} onPress={openOrder} />}
      ListHeaderComponent={NewOrdersListHeader}
      loading={requestOrders}
      error={error}
      errorMessage="Ошибка при загрузке заявок"
      empty={empty}
      emptyText="Заявки не найдены"
      onLoadNext={controls.loadOrders}
      onRetry={controls.reloadOrders}
    />
  );
};
