/*
 * Shows the client's orders in a paged list and keeps them in step with what happens to an order
 * elsewhere. The clientOrders slice holds the orders and its controls load them. A created or
 * edited order reloads the list, while a cancelled, shown or hidden one is passed on by its id.
 */
import { useEffect } from 'react';
import { View } from 'react-native';
import type { OrderForClient } from '../../../api';
import { ClientOrderEvents, useEvent } from '../../../app/events';
import { Screens, useNavigation } from '../../../app/navigation';
import { useSelector } from '../../../app/store';
import { OrderState } from '../../../enums';
import { SearchNewTeacherButton } from '../../../widgets';
import { PagedList } from '../../../widgets/PagedList';
import { ClientOrderListItem } from './ClientOrderListItem';

/** The client's own orders. */
const ClientOrders = () => {
  const { navigate } = useNavigation();
  const { state, controls } = useSelector(({ clientOrders }) => clientOrders);
  const { orders, isEmpty, loading, errorLoading } = state;
  // The arrow hands on what initialize returns, and React takes that as the cleanup of the effect.
  useEffect(() => controls.initialize(), [controls]);

  // Wrapped, so that what the event carries doesn't become an argument of reloadOrders. For a
  // cancelled order the id is wanted, so filterOrders is passed as it is.
  useEvent(ClientOrderEvents.CREATE_ORDER, () => controls.reloadOrders());
  useEvent(ClientOrderEvents.EDIT_ORDER, () => controls.reloadOrders());
  useEvent(ClientOrderEvents.CANCEL_ORDER, controls.filterOrders);
  useEvent(ClientOrderEvents.SHOW_ORDER, (id) => controls.setOrderRequestsEnabledFlag(id, true));
  useEvent(ClientOrderEvents.HIDE_ORDER, (id) => controls.setOrderRequestsEnabledFlag(id, false));

  // List items may keep this function from an earlier render. That does no harm, since the order
  // comes as an argument.
  const openOrder = ({ id, state: orderState }: OrderForClient) =>
    navigate(Screens.ClientOrder, {
      orderId: String(id),
      screen: orderState === OrderState.InProgress ? Screens.ClientOrderCatalog : Screens.ClientOrderConditions,
    });

  return (
    <View style={{ flex: 1 }}>
      <PagedList
        items={orders}
        renderItem={(order) => <ClientOrderListItem order={order} onPress={openOrder} />}
        loading={loading}
        error={!!errorLoading}
        errorMessage="Ошибка при загрузке заявок"
        empty={isEmpty}
        emptyText="У вас пока нет заявок"
        onLoadNext={controls.loadOrders}
        onRetry={controls.retryLoadOrders}
      />
      <SearchNewTeacherButton appearance="bottom-positioned-fab" text="Новый поиск репетитора" />
    </View>
  );
};

export default ClientOrders;
