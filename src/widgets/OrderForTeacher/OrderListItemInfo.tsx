import { mdiLightbulb, mdiStar } from '@mdi/js';
import { StyleSheet, View } from 'react-native';
import type { OrderForTeacher } from '../../api';
import { Palette } from '../../app/theme';
import { getOrderPriceString } from '../../app/utils';
import { getAreaDifference } from '../../orderParams';
import { Badge, Text } from '../../ui';
import { OrderCardHeading } from '../OrderCardHeading';
import { District } from './District';
import { LessonPlaceInfo } from './LessonPlaceInfo';

type OrderListItemInfoProps = {
  order: OrderForTeacher;
  /** The teacher's own region: an order from there tells its district, another one its city. */
  areaId: number;
  collapsed?: boolean;
};

const Place = ({ order, areaId }: OrderListItemInfoProps) => {
  const { area, homeMetro, areaDifference } = order;
  if (!area || (homeMetro && area.id === areaId)) return <District district={homeMetro} />;
  const difference = getAreaDifference(areaDifference);
  return (
    <View style={styles.row}>
      <Text appearance="secondary">{area.cityName}</Text>
      {difference && <Badge text={difference} color={Palette.PrimaryLight()} wrapperStyle={styles.difference} />}
    </View>
  );
};

const Relation = ({ forTeacher }: Pick<OrderForTeacher, 'forTeacher'>) => {
  if (forTeacher?.preferredByClient) {
    return <Badge text="ВАС ВЫБРАЛ УЧЕНИК" color={Palette.Success()} icon={mdiStar} />;
  }
  if (forTeacher?.isSuitable) return <Badge text="ВЫ ПОДХОДИТЕ" color={Palette.Warning()} icon={mdiLightbulb} />;
  return null;
};

/** What a list card tells of an order. */
export const OrderListItemInfo = ({ order, areaId, collapsed = false }: OrderListItemInfoProps) => (
  <>
    <OrderCardHeading order={order} subjectLines={1} />
    {!collapsed && (
      <View style={styles.details}>
        <Place order={order} areaId={areaId} />
        <LessonPlaceInfo lessonPlace={order.lessonPlace} />
        <View style={styles.price}>
          <Text>{getOrderPriceString(order)}</Text>
          <Relation forTeacher={order.forTeacher} />
        </View>
      </View>
    )}
  </>
);

const styles = StyleSheet.create({
  row: { alignItems: 'center', flexDirection: 'row' },
  difference: { marginLeft: 7 },
  details: { gap: 7, marginTop: 10 },
  price: { alignItems: 'flex-end', flexDirection: 'row', justifyContent: 'space-between' },
});
