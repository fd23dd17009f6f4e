import { mdiLightbulb, mdiStar } from '@mdi/js';
import { StyleSheet, View } from 'react-native';
import type { OrderForTeacher } from '../../api';
import { mediaQueries, Palette } from '../../app/theme';
import { getOrderPriceString } from '../../app/utils';
import { getAreaDifference, getSubjectDescription, getTodayRelativeDate } from '../../orderParams';
import { Badge, Text, useMediaQuery } from '../../ui';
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
export const OrderListItemInfo = ({ order, areaId, collapsed = false }: OrderListItemInfoProps) => {
  const { mobile } = useMediaQuery(mediaQueries);
  const description = getSubjectDescription(order);
  return (
    <>
      <View style={styles.heading}>
        <View style={styles.subject}>
          <Text fontStyle="medium" fontSize={mobile ? 18 : 20} numberOfLines={1}>
            {order.subject?.name || 'Предмет не выбран'}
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
};

const styles = StyleSheet.create({
  heading: { flexDirection: 'row' },
  row: { alignItems: 'center', flexDirection: 'row' },
  subject: { flex: 1, marginRight: 15 },
  difference: { marginLeft: 7 },
  details: { gap: 7, marginTop: 10 },
  price: { alignItems: 'flex-end', flexDirection: 'row', justifyContent: 'space-between' },
});
