import { memo } from 'react';
import { Palette } from '../../../app/theme';
import type { FeedOrder } from '../../../features/teacherOrders/newOrders';
import { Card, Touchable } from '../../../ui';
import { CardAppearanceAnimation } from '../../../widgets/CardAppearanceAnimation';
import { OrderListItemInfo } from '../../../widgets/OrderForTeacher';

const VIEWED = [Palette.Gray240(0.2), Palette.Gray240(0.1)];

type NewOrderListItemProps = { order: FeedOrder; areaId: number; onPress: (order: FeedOrder) => void };

const Item = ({ order, areaId, onPress }: NewOrderListItemProps) => (
  <CardAppearanceAnimation style={{ marginBottom: 15 }}>
    <Touchable onPress={() => onPress(order)}>
      <Card colors={order.viewed ? VIEWED : undefined}>
        <OrderListItemInfo order={order} areaId={areaId} />
      </Card>
    </Touchable>
  </CardAppearanceAnimation>
);

/** Drawn again only when its order has been replaced. */
export const NewOrderListItem = memo(Item, (before, after) => before.order === after.order);
