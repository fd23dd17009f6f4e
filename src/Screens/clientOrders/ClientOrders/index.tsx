import { useEffect } from 'react';
import { FlatList } from 'react-native';
import type { OrderForClient } from '../../../api';
import { ClientOrderEvents, useEvent } from '../../../app/events';
import { Screens, useNavigation } from '../../../app/navigation';
import { useSelector } from '../../../app/store';
import { OrderState } from '../../../enums';
import { EmptyView } from '../../../ui';
import { LoadingOrError } from '../../../widgets';
import { ClientOrderListItem } from './ClientOrderListItem';

/** Below the last card, which has a margin of 15, there are 70 free for a floating button. */
const content = { padding: 15, paddingBottom: 55 };

/** The client's own orders. */
const ClientOrders = () => {
  const { navigate } = useNavigation();
  const { state, controls } = useSelector(({ clientOrders }) => clientOrders);
  const { orders, isEmpty, loading, errorLoading } = state;
  useEffect(() => controls.initialize(), [controls]);

  useEvent(ClientOrderEvents.CANCEL_ORDER, controls.filterOrders);
  useEvent(ClientOrderEvents.SHOW_ORDER, (id) => controls.setOrderRequestsEnabledFlag(id, true));
  useEvent(ClientOrderEvents.HIDE_ORDER, (id) => controls.setOrderRequestsEnabledFlag(id, false));

  const openOrder = ({ id, state: orderState }: OrderForClient) =>
    navigate(Screens.ClientOrder, {
      orderId: String(id),
      screen: orderState === OrderState.InProgress ? Screens.ClientOrderCatalog : Screens.ClientOrderConditions,
    });

  return (
    <FlatList
      data={orders}
      keyExtractor={({ id }) => String(id)}
      renderItem={({ item }) => <ClientOrderListItem order={item} onPress={openOrder} />}
      contentContainerStyle={content}
      onEndReached={controls.loadOrders}
      onEndReachedThreshold={0.3}
      ListEmptyComponent={isEmpty ? <EmptyView text="У вас пока нет заявок" /> : null}
      ListFooterComponent={
        <LoadingOrError
          loading={loading && !isEmpty}
          error={!!errorLoading}
          errorMessage="Ошибка при загрузке заявок"
          onRetry={controls.retryLoadOrders}
        />
      }
    />
  );
};

export default ClientOrders;
