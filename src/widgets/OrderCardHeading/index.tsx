import { StyleSheet, View } from 'react-native';
import type { OrderForClient, OrderForTeacher } from '../../api';
import { mediaQueries } from '../../app/theme';
import { useClock } from '../../app/useClock';
import { getSubjectDescription, getTodayRelativeDate } from '../../orderParams';
import { Text, useMediaQuery } from '../../ui';

type OrderCardHeadingProps = {
  order: OrderForClient | OrderForTeacher;
  /** Cuts a longer subject. */
  subjectLines?: number;
};

/** What an order is about, when it came, and its number. */
export const OrderCardHeading = ({ order, subjectLines }: OrderCardHeadingProps) => {
  const { mobile } = useMediaQuery(mediaQueries);
  const ordered = useClock((now) => getTodayRelativeDate(order.orderDate, now));
  const description = getSubjectDescription(order);
  return (
    <View style={styles.row}>
      <View style={styles.subject}>
        <Text fontStyle="medium" fontSize={mobile ? 18 : 20} numberOfLines={subjectLines}>
          {order.subject?.name || 'Предмет не выбран'}
        </Text>
        {!!description && (
          <Text appearance="secondary" numberOfLines={2}>
            {description}
          </Text>
        )}
      </View>
      <Text appearance="secondary" textAlign="right">
        {`${ordered}\n№ ${order.id}`}
      </Text>
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  subject: { flex: 1, marginRight: 15 },
});
