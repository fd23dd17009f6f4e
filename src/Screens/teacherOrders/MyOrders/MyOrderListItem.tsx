import { memo } from 'react';
import type { MyOrderForTeacher } from '../../../api';
import { Text } from '../../../ui';
import { OrderStateCard } from '../../../widgets/OrderForTeacher';
import { getStatusWording } from './statusWording';

const Entry = ({ title, value }: { title: string; value: string | number }) => (
  <Text fontSize={15} appearance="secondary">
    <Text fontSize={15} fontStyle="medium">{`${title}: `}</Text>
    {value}
  </Text>
);

type MyOrderListItemProps = { order: MyOrderForTeacher; areaId: number; onPress: (order: MyOrderForTeacher) => void };

const Item = ({ order, areaId, onPress }: MyOrderListItemProps) => (
  <OrderStateCard order={order} areaId={areaId} onPress={() => onPress(order)}>
    <Entry title="Статус заявки" value={getStatusWording(order)} />
    {order.forTeacher?.paymentPerLesson ? (
      <Entry title="Комиссия" value="19%" />
    ) : (
      <>
        <Entry title="Сумма к оплате" value={`${order.amountToPay} руб.`} />
        <Entry title="Коэффициент" value={order.orderCoef} />
      </>
    )}
  </OrderStateCard>
);

/** Drawn again only when its order has been replaced. */
export const MyOrderListItem = memo(Item, (before, after) => before.order === after.order);
