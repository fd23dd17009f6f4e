import { Children, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { OrderForTeacher } from '../../api';
import { mediaQueries } from '../../app/theme';
import { DistrictType } from '../../enums';
import { getPlannedLessonNumber } from '../../orderParams';
import { Text, useMediaQuery } from '../../ui';
import { getRegionName } from '../Lookups/AreaSelect';
import { District } from './District';
import { LessonPlaceInfo } from './LessonPlaceInfo';

const UNKNOWN = 'не указано';

const Entry = ({ title, children }: { title: string; children: ReactNode }) => (
  <View>
    <Text role="heading" fontSize={18} fontStyle="medium" style={styles.title}>
      {title}
    </Text>
    {typeof children === 'string' ? (
      <Text appearance="secondary" fontSize={15} lineHeight={24}>
        {children}
      </Text>
    ) : (
      children
    )}
  </View>
);

/** Two entries beside each other where there is room. */
const Pair = ({ children }: { children: ReactNode }) => {
  const { desktop } = useMediaQuery(mediaQueries);
  if (!desktop) return children;
  return (
    <View style={styles.pair}>
      {Children.map(children, (entry) => (
        <View style={styles.half}>{entry}</View>
      ))}
    </View>
  );
};

/** The conditions of an order, as the client gave them. */
export const OrderFullInfo = ({ order }: { order: OrderForTeacher }) => {
  const { desktop } = useMediaQuery(mediaQueries);
  const { area, homeMetro, lessonPlace, plannedLessonNumber, purpose, information } = order;
  return (
    <View style={desktop ? styles.wide : styles.narrow}>
      <Pair>
        <Entry title="Регион">{area ? `${area.cityName} ${getRegionName(area)}`.trim() : UNKNOWN}</Entry>
        <Entry title={homeMetro?.type === DistrictType.MetroStation ? 'Ближайшее метро' : 'Район'}>
          <District district={homeMetro} textStyle={styles.value} />
        </Entry>
      </Pair>
      <Pair>
        <Entry title="Место проведения">
          {lessonPlace ? <LessonPlaceInfo lessonPlace={lessonPlace} textStyle={styles.value} /> : UNKNOWN}
        </Entry>
        <Entry title="Длительность курса">{getPlannedLessonNumber(plannedLessonNumber) ?? UNKNOWN}</Entry>
      </Pair>
      <Entry title="Цель занятий">{purpose?.trim() || UNKNOWN}</Entry>
      <Entry title="Дополнительные пожелания">{information?.trim() || UNKNOWN}</Entry>
    </View>
  );
};

const styles = StyleSheet.create({
  wide: { gap: 30, paddingBottom: 30 },
  narrow: { gap: 25, paddingBottom: 30, paddingHorizontal: 25, paddingTop: 30 },
  pair: { flexDirection: 'row', justifyContent: 'space-between' },
  half: { width: '46%' },
  title: { marginBottom: 10 },
  value: { fontSize: 15, lineHeight: 24 },
});
