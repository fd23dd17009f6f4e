import { type ComponentType, useEffect } from 'react';
import { type InnerScreen, Screens, useNavigation, useParams } from '../../../app/navigation';
import { useSelector } from '../../../app/store';
import { OrderState } from '../../../enums';
import { Spinner } from '../../../ui';

declare module '../../../app/navigation' {
  interface RouteParams {
    ClientOrder: { orderId: string } & InnerScreen<
      Screens.ClientOrderConditions | Screens.ClientOrderCatalog | Screens.ClientOrderTeachers
    >;
  }
}

/** The tabs of an order; those named here can't be opened. */
type Tabs = ComponentType<{ disabled: readonly Screens[] }>;

const getDisabledTabs = (state?: OrderState) => {
  if (state === OrderState.InProgress) return [];
  if (state === OrderState.Finished) return [Screens.ClientOrderCatalog];
  return [Screens.ClientOrderCatalog, Screens.ClientOrderTeachers];
};

/** One of the client's own orders: its conditions, the teachers who match it, and those who are tied to it. */
export const ClientOrder = ({ Tabs }: { Tabs: Tabs }) => {
  const { setOptions } = useNavigation();
  const params = useParams<Screens.ClientOrder>();
  const orderId = Number(params.orderId);
  const { state, orderControls, catalogControls, orderTeachersControls } = useSelector(
    ({ clientOrder }) => clientOrder,
  );
  const orderState = state.order?.state;
  const isInProgress = orderState === OrderState.InProgress;
  const hasTeachers = isInProgress || orderState === OrderState.Finished;

  useEffect(() => setOptions({ title: `Заявка № ${orderId}` }), [orderId, setOptions]);
  useEffect(() => {
    orderControls.setOrderId(orderId);
    orderControls.loadOrder(orderId);
  }, [orderId, orderControls]);
  useEffect(() => orderControls.reset, [orderControls]);

  useEffect(() => {
    if (hasTeachers) orderTeachersControls.loadOrderTeachers(orderId);
  }, [hasTeachers, orderId, orderTeachersControls]);
  useEffect(() => {
    if (isInProgress) catalogControls.loadCatalogTeachers(orderId);
  }, [isInProgress, orderId, catalogControls]);

  if (state.loadingOrder) return <Spinner style={{ flex: 1 }} />;
  return <Tabs disabled={getDisabledTabs(orderState)} />;
};
