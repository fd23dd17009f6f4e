import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { OrderForTeacher } from '../../api';
import { mediaQueries, Palette, uiProperties } from '../../app/theme';
import { Card, Touchable, useMediaQuery } from '../../ui';
import { CardAppearanceAnimation } from '../CardAppearanceAnimation';
import { OrderListItemInfo } from './OrderListItemInfo';

const COLORS = [Palette.Gray240(), Palette.Gray240(0.5)];

type OrderStateCardProps = {
  order: OrderForTeacher;
  /** The teacher's own region. */
  areaId: number;
  onPress: () => void;
  /** How things stand between the teacher and the order. */
  children: ReactNode;
};

/** A list card of an order that the teacher has answered. */
export const OrderStateCard = ({ order, areaId, onPress, children }: OrderStateCardProps) => {
  const { desktop } = useMediaQuery(mediaQueries);
  // He has chosen it already: nobody needs to be told that he suits.
  const withoutBadges = { ...order, forTeacher: undefined };
  return (
    <CardAppearanceAnimation style={styles.item}>
      <Touchable onPress={onPress}>
        <Card colors={COLORS} style={desktop ? styles.row : styles.column}>
          <View style={desktop && styles.summary}>
            <OrderListItemInfo order={withoutBadges} areaId={areaId} />
          </View>
          <View style={[styles.state, desktop && styles.growing]}>{children}</View>
        </Card>
      </Touchable>
    </CardAppearanceAnimation>
  );
};

const styles = StyleSheet.create({
  item: { marginBottom: 15 },
  row: { flexDirection: 'row', gap: 20 },
  column: { gap: 15 },
  summary: { width: '60%' },
  growing: { flex: 1 },
  state: {
    backgroundColor: Palette.White(0.6),
    borderRadius: uiProperties.roundness.formItem,
    gap: 5,
    justifyContent: 'center',
    padding: 15,
  },
});
