/*
 * Draws one order as a pressable card with its heading and state, memoized for use in a list. An
 * order changed in place would leave the card as it was: a change has to bring a new object.
 */
import { memo } from 'react';
import { StyleSheet } from 'react-native';
import type { OrderForClient } from '../../../api';
import { Card, Touchable } from '../../../ui';
import { ClientOrderState } from '../../../widgets';
import { CardAppearanceAnimation } from '../../../widgets/CardAppearanceAnimation';
import { OrderCardHeading } from '../../../widgets/OrderCardHeading';

/**
 * A new onPress alone doesn't reach a drawn card, so the handler must not depend on values that
 * change between renders.
 */
type ClientOrderListItemProps = { order: OrderForClient; onPress: (order: OrderForClient) => void };

const Item = ({ order, onPress }: ClientOrderListItemProps) => (
  <CardAppearanceAnimation style={styles.item}>
    <Touchable onPress={() => onPress(order)}>
      <Card style={styles.card}>
        <OrderCardHeading order={order} />
        <ClientOrderState state={order.state} isRequestsEnabled={order.isRequestsEnabled} />
      </Card>
    </Touchable>
  </CardAppearanceAnimation>
);

/** Drawn again only when its order has been replaced. */
export const ClientOrderListItem = memo(Item, (before, after) => before.order === after.order);

const styles = StyleSheet.create({
  item: { marginBottom: 15 },
  card: { gap: 15 },
});
