import { View } from 'react-native';
import type { OrderForTeacher } from '../../api';
import { Palette } from '../../app/theme';
import { getOrderPriceString } from '../../app/utils';
import { getNumEnding } from '../../orderParams';
import { Card, Text } from '../../ui';

const GRADIENT = [Palette.PrimaryDark(), Palette.Primary()];

const Row = ({ title, value }: { title: string; value: string }) => (
  <View>
    <Text fontSize={12} color={Palette.White(0.7)}>
      {title}
    </Text>
    <Text fontSize={19} fontStyle="medium" color={Palette.White()}>
      {value}
    </Text>
  </View>
);

const getLessonsWord = (coefficient: number) =>
  Number.isInteger(coefficient) ? getNumEnding(coefficient, ['занятие', 'занятия', 'занятий']) : 'занятия';

/** What the pupil will pay for a lesson, and the teacher for the order. */
export const OrderPriceInfo = ({ order }: { order: OrderForTeacher }) => {
  const { orderCoef, forTeacher } = order;
  return (
    <Card colors={GRADIENT} style={{ gap: 20, padding: 25 }}>
      <Row title="ЖЕЛАЕМАЯ СТОИМОСТЬ ЗАНЯТИЯ" value={getOrderPriceString(order)} />
      {forTeacher?.paymentPerLesson ? (
        <Row title="КОМИССИЯ" value="19% стоимости каждого занятия" />
      ) : (
        !!orderCoef && <Row title="КОЭФФИЦИЕНТ ЗАЯВКИ" value={`${orderCoef} ${getLessonsWord(orderCoef)}`} />
      )}
    </Card>
  );
};
