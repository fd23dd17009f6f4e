import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { MyOrderForTeacher } from '../../../api';
import { mediaQueries, Palette, uiProperties } from '../../../app/theme';
import { Card, Text, Touchable, useMediaQuery } from '../../../ui';
import { CardAppearanceAnimation } from '../../../widgets/CardAppearanceAnimation';
import { OrderListItemInfo } from '../../../widgets/OrderForTeacher';
import { getStatusWording } from './statusWording';

const COLORS = [Palette.Gray240(), Palette.Gray240(0.5)];

const Entry = ({ title, value }: { title: string; value: string | number }) => (
  <Text fontSize={15} appearance="secondary">
    <Text fontSize={15} fontStyle="medium">{`${title}: `}</Text>
    {value}
  </Text>
);

type MyOrderListItemProps = { order: MyOrderForTeacher; areaId: number; onPress: (order: MyOrderForTeacher) => void };

const Item = ({ order, areaId, onPress }: MyOrderListItemProps) => {
  const { desktop } = useMediaQuery(mediaQueries);
  const { forTeacher, amountToPay, orderCoef } = order;
  // The order is his already: nobody needs to be told that he suits.
  const withoutBadges = { ...order, forTeacher: undefined };
  return (
    <CardAppearanceAnimation style={styles.item}>
      <Touchable onPress={() => onPress(order)}>
        <Card colors={COLORS} style={desktop ? styles.row : styles.column}>
          <View style={desktop && styles.summary}>
            <OrderListItemInfo order={withoutBadges} areaId={areaId} />
          </View>
          <View style={[styles.status, desktop && styles.growing]}>
            <Entry title="Статус заявки" value={getStatusWording(order)} />
            {forTeacher?.paymentPerLesson ? (
              <Entry title="Комиссия" value="19%" />
            ) : (
              <>
                <Entry title="Сумма к оплате" value={`${amountToPay} руб`} />
                <Entry title="Коэффициент" value={orderCoef} />
              </>
            )}
          </View>
        </Card>
      </Touchable>
    </CardAppearanceAnimation>
  );
};

/** Drawn again only when its order has been replaced. */
export const MyOrderListItem = memo(Item, (before, after) => before.order === after.order);

const styles = StyleSheet.create({
  item: { marginBottom: 15 },
  row: { flexDirection: 'row', gap: 20 },
  column: { gap: 15 },
  summary: { width: '60%' },
  growing: { flex: 1 },
  status: {
    backgroundColor: Palette.White(0.6),
    borderRadius: uiProperties.roundness.formItem,
    gap: 5,
    justifyContent: 'center',
    padding: 15,
  },
});
