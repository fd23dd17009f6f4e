import { StyleSheet, View } from 'react-native';
import { useSelector } from '../../../app/store';
import { Palette } from '../../../app/theme';
import { selectChangeCoef } from '../../../features/teacherOrders/newOrders';
import { Slider, Text } from '../../../ui';

const LOWEST_TO_CHANGE = 1.5;

const toHundredths = (coefficient: number) => Math.round(coefficient * 100);

/** Lets the teacher ask for the order at a lower coefficient. */
export const ChangeCoef = () => {
  const { orderCoef, minCoef, orderNewCoef, controls } = useSelector(selectChangeCoef);
  if (orderCoef <= LOWEST_TO_CHANGE) return null;
  return (
    <View style={styles.block}>
      <Text role="heading" aria-level={2} fontSize={18} fontStyle="medium" style={styles.title}>
        Не согласны с таким коэффициентом?
      </Text>
      <Text appearance="secondary">Вы можете предложить свои условия</Text>
      <View style={styles.row}>
        <Slider
          aria-label="Коэффициент"
          min={minCoef}
          max={orderCoef}
          step={0.05}
          values={[orderNewCoef]}
          onValuesChange={([coefficient = 0]) => controls.setNewCoef(toHundredths(coefficient))}
          unselectedTrackColor={Palette.Primary(0.15)}
        />
        <View style={styles.value}>
          <Text fontSize={25} fontStyle="medium" textAlign="center">
            {orderNewCoef.toFixed(2)}
          </Text>
        </View>
      </View>
      <Text appearance="secondary">
        Внимание: уменьшение коэффициента снижает вероятность передачи вам этого ученика
      </Text>
    </View>
  );
};

const styles = StyleSheet.create({
  block: { padding: 25 },
  title: { marginBottom: 10 },
  row: { alignItems: 'center', flexDirection: 'row', gap: 15, height: 50, marginVertical: 15 },
  value: {
    alignSelf: 'stretch',
    backgroundColor: Palette.White(),
    borderRadius: 8,
    justifyContent: 'center',
    width: 70,
  },
});
