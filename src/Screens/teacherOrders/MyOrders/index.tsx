import { useEffect } from 'react';
import type { MyOrderForTeacher } from '../../../api';
import { Screens, useNavigation } from '../../../app/navigation';
import { useSelector } from '../../../app/store';
import { selectMyOrdersList } from '../../../features/teacherOrders/myOrders';
import { PagedList } from '../../../widgets/PagedList';
import { MyOrderListItem } from './MyOrderListItem';

/** The orders that the teacher has received. */
const MyOrders = () => {
  const { navigate } = useNavigation();
  const { myOrders, empty, loading, loadingError, controls } = useSelector(selectMyOrdersList);
  const areaId = useSelector(({ session }) => session.state.userInfo?.area?.id ?? 0);
  useEffect(() => controls.initialize(), [controls]);

  const openOrder = ({ id }: MyOrderForTeacher) => navigate(Screens.MyOrder, { id });

  return (
    <PagedList
      items={myOrders}
      renderItem={(order) => <MyOrderListItem order={order} areaId={areaId} onPress={openOrder} />}
      loading={loading}
      error={loadingError}
      errorMessage="Ошибка при загрузке заявок"
      empty={empty}
      emptyText="Вы еще не получили заявки"
      onLoadNext={controls.getMyOrders}
      onRetry={controls.reloadOrders}
    />
  );
};

export default MyOrders;
