import { type ComponentType, useEffect, useState } from 'react';
import { ClientOrderEvents, useEvent } from '../../../app/events';
import { type InnerScreen, Screens, useNavigation, useParams } from '../../../app/navigation';
import { useSelector } from '../../../app/store';
import { OrderState } from '../../../enums';
import { Spinner } from '../../../ui';
import { isOrderNumber, NoSuchOrder, OrderFailure } from '../NoSuchOrder';
import { useNewsCheck } from './useNewsCheck';

declare module '../../../app/navigation' {
  interface RouteParams {
    ClientOrder: { orderId: string } & InnerScreen<
      Screens.ClientOrderConditions | Screens.ClientOrderCatalog | Screens.ClientOrderTeachers
    >;
  }
}

/** The tabs of an order; those named as disabled can't be opened. */
type Tabs = ComponentType<{ disabled: readonly Screens[]; windowTitle: string }>;

const getDisabledTabs = (state: OrderState) => {
  if (state === OrderState.InProgress) return [];
  if (state === OrderState.Finished) return [Screens.ClientOrderCatalog];
  return [Screens.ClientOrderCatalog, Screens.ClientOrderTeachers];
};

const Order = ({ orderId, Tabs }: { orderId: number; Tabs: Tabs }) => {
  const { setOptions, popTo } = useNavigation();
  const { openId, orderState, loadingOrder, error, orderControls, catalogControls, orderTeachersControls } =
    useSelector(({ clientOrder: { state, ...controls } }) => ({
      openId: state.orderId,
      orderState: state.order?.state,
      loadingOrder: state.loadingOrder,
      error: state.errorLoadingOrder,
      ...controls,
    }));
  const isInProgress = orderState === OrderState.InProgress;
  const hasTeachers = isInProgress || orderState === OrderState.Finished;

  const title = `Заявка № ${orderId}`;
  useEffect(() => setOptions({ title }), [title, setOptions]);
  // Until then the slice may hold the same order for the page that this one replaces. Drawn from it, the tabs would begin
  // anew a moment later, and forget which one the address names.
  const [hasStarted, setHasStarted] = useState(false);
  useEffect(() => {
    orderControls.setOrderId(orderId);
    orderControls.loadOrder(orderId);
    setHasStarted(true);
  }, [orderId, orderControls]);
  useEffect(() => orderControls.reset, [orderControls]);

  useEffect(() => {
    if (hasTeachers) orderTeachersControls.loadOrderTeachers(orderId);
  }, [hasTeachers, orderId, orderTeachersControls]);
  useEffect(() => {
    if (isInProgress) catalogControls.loadCatalogTeachers(orderId);
  }, [isInProgress, orderId, catalogControls]);

  useEvent(ClientOrderEvents.EDIT_ORDER, (editedId) => {
    if (editedId !== orderId) return;
    orderControls.reset();
    orderControls.setOrderId(orderId);
    orderControls.loadOrder(orderId);
  });

  useNewsCheck(orderId);
  // A teacher's card may lie above.
  useEvent(ClientOrderEvents.PRESS_ORDER_TEACHER_TOAST, () =>
    popTo(Screens.ClientOrder, { orderId: String(orderId), screen: Screens.ClientOrderTeachers }),
  );

  if (!hasStarted || loadingOrder || openId !== orderId) return <Spinner style={{ flex: 1 }} />;
  if (!orderState) {
    return <OrderFailure orderId={orderId} error={error} onRetry={() => orderControls.retryLoadOrder(orderId)} />;
  }
  return <Tabs disabled={getDisabledTabs(orderState)} windowTitle={title} />;
};

/** One of the client's own orders: its conditions, the teachers who match it, and those who are tied to it. */
export const ClientOrder = ({ Tabs }: { Tabs: Tabs }) => {
  const { orderId } = useParams<Screens.ClientOrder>();
  return isOrderNumber(orderId) ? <Order orderId={Number(orderId)} Tabs={Tabs} /> : <NoSuchOrder orderId={orderId} />;
};
