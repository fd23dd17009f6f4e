/*
 * Shows an order as a teacher sees it: as a list item, a state card, and its subject, price and
 * full details apart.
 */
import { Text } from '../../src/ui';
import {
  OrderFullInfo,
  OrderListItemInfo,
  OrderPriceInfo,
  OrderStateCard,
  OrderSubjectName,
} from '../../src/widgets/OrderForTeacher';
import { nothing, type States } from '../exhibit';
import { ordersForTeacher } from '../samples';

/**
 * Throws while the module loads if the sandbox has too few orders, so no component gets an
 * undefined one.
 */
const of = (position: number) => {
  const order = ordersForTeacher[position];
  if (!order) throw new Error(`No order ${position}`);
  return order;
};

export const size = { width: 420 };

/**
 * Most states use the order at position 0, so its parts can be compared; the other region is had
 * by passing areaId 77.
 */
export const states: States = {
  OrderListItemInfo: <OrderListItemInfo order={of(0)} areaId={1} />,
  'OrderListItemInfo, from another region': <OrderListItemInfo order={of(1)} areaId={77} />,
  'OrderListItemInfo, collapsed': <OrderListItemInfo order={of(0)} areaId={1} collapsed />,
  OrderStateCard: (
    <OrderStateCard order={of(0)} areaId={1} onPress={nothing}>
      <Text>Статус заявки: не оплачена</Text>
    </OrderStateCard>
  ),
  OrderSubjectName: <OrderSubjectName order={of(0)} />,
  OrderPriceInfo: <OrderPriceInfo order={of(0)} />,
  OrderFullInfo: <OrderFullInfo order={of(0)} />,
};
