import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { OrderForClient } from '../../../api';
import { mediaQueries } from '../../../app/theme';
import { getSubjectDescription, getTodayRelativeDate } from '../../../orderParams';
import { Card, Text, Touchable, useMediaQuery } from '../../../ui';
import { ClientOrderState } from '../../../widgets';
import { CardAppearanceAnimation } from '../../../widgets/CardAppearanceAnimation';

type ClientOrderListItemProps = { order: OrderForClient; onPress: (order: OrderForClient) => void };

const Item = ({ order, onPress }: ClientOrderListItemProps) => {
  const { mobile } = useMediaQuery(mediaQueries);
  const description = getSubjectDescription(order);
  return (
    <CardAppearanceAnimation style={styles.item}>
      <Touchable onPress={() => onPress(order)}>
        <Card style={styles.card}>
          <View style={styles.row}>
            <View style={styles.subject}>
              <Text fontStyle="medium" fontSize={mobile ? 18 : 20}>
                {order.subject?.name ?? 'Предмет не выбран'}
              </Text>
              {!!description && (
                <Text appearance="secondary" numberOfLines={2}>
                  {description}
                </Text>
              )}
            </View>
            <Text appearance="secondary" textAlign="right">
              {`${getTodayRelativeDate(order.orderDate)}\n№ ${order.id}`}
            </Text>
          </View>
          <ClientOrderState state={order.state} isRequestsEnabled={order.isRequestsEnabled} />
        </Card>
      </Touchable>
    </CardAppearanceAnimation>
  );
};

/** Drawn again only when its order has been replaced. */
export const ClientOrderListItem = memo(Item, (before, after) => before.order === after.order);

const styles = StyleSheet.create({
  item: { marginBottom: 15 },
  card: { gap: 15 },
  row: { flexDirection: 'row' },
  subject: { flex: 1, marginRight: 15 },
});
