import { useEffect } from 'react';
import { FlatList } from 'react-native';
import type { MyOrderForTeacher } from '../../../api';
import { Screens, useNavigation } from '../../../app/navigation';
import { useSelector } from '../../../app/store';
import { selectMyOrdersList } from '../../../features/teacherOrders/myOrders';
import { EmptyView } from '../../../ui';
import { LoadingOrError } from '../../../widgets';
import { MyOrderListItem } from './MyOrderListItem';

/** Below the last card, which has a margin of 15, there are 70 free for a floating button. */
const content = { padding: 15, paddingBottom: 55 };

/** The orders that the teacher has received. */
const MyOrders = () => {
  const { navigate } = useNavigation();
  const { myOrders, empty, loading, loadingError, controls } = useSelector(selectMyOrdersList);
  const areaId = useSelector(({ session }) => session.state.userInfo?.area?.id ?? 0);
  useEffect(() => controls.initialize(), [controls]);

  const openOrder = ({ id }: MyOrderForTeacher) => navigate(Screens.MyOrder, { id });
  const loadNextPage = () => {
    if (!loading) controls.getMyOrders();
  };

  return (
    <FlatList
      data={myOrders}
      keyExtractor={({ id }) => String(id)}
      renderItem={({ item }) => <MyOrderListItem order={item} areaId={areaId} onPress={openOrder} />}
      contentContainerStyle={content}
      onEndReached={loadNextPage}
      onEndReachedThreshold={0.3}
      ListEmptyComponent={empty ? <EmptyView text="Вы еще не получили заявки" /> : null}
      ListFooterComponent={
        <LoadingOrError
          loading={loading && !empty}
          error={loadingError}
          errorMessage="Ошибка при загрузке заявок"
          onRetry={controls.reloadOrders}
        />
      }
    />
  );
};

export default MyOrders;
