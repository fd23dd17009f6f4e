import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { TeacherRatingData } from '../../../../api';
import { Palette, uiProperties } from '../../../../app/theme';
import { Text } from '../../../../ui';
import { Description } from './Description';
import { getRatingColorAndDescription, toFixed } from './verdict';

/** By a component's status. */
const colors = [Palette.Danger(), Palette.Warning(), Palette.Success()];

type LineProps = { name: string; value: number; color?: string; children?: ReactNode };

const Line = ({ name, value, color, children }: LineProps) => (
  <View style={styles.line}>
    <View style={styles.what}>
      <Text fontSize={18}>{name}</Text>
      {children}
    </View>
    <Text fontSize={18} fontStyle="medium" color={color} textAlign="right" style={styles.value}>
      {toFixed(value, 2)}
    </Text>
  </View>
);

/** What the rating is made of. */
export const RatingFull = ({ rating }: { rating: TeacherRatingData }) => {
  const { components, coef, coefDescription, reportsCoef, reportsCoefDescription, totalRating } = rating;
  const sum = components.reduce((points, { value }) => points + value, 0);
  const factors = [sum, coef, ...(reportsCoef === null ? [] : [reportsCoef])];
  return (
    <View style={styles.panel}>
      {components.map(({ name, description, status, value }) => (
        <Line key={name} name={name} value={value} color={colors[status]}>
          <Description html={description} />
        </Line>
      ))}
      <Line name="Сумма всех баллов" value={sum} />
      <Line name="Коэффициент за использование сервиса" value={coef}>
        <Description html={coefDescription} />
      </Line>
      {reportsCoef !== null && !!reportsCoefDescription && (
        <Line name="Коэффициент за своевременную отчетность" value={reportsCoef}>
          <Description html={reportsCoefDescription} />
        </Line>
      )}
      <View style={styles.total}>
        <Text>Итоговый рейтинг равен сумме всех баллов, умноженной на коэффициенты</Text>
        <Text fontSize={19} fontStyle="medium" appearance="secondary">
          {`${factors.map((factor) => toFixed(factor, 2)).join(' * ')} = `}
          <Text fontSize={19} fontStyle="extra-bold" color={getRatingColorAndDescription(rating).ratingColor}>
            {toFixed(totalRating, 2)}
          </Text>
        </Text>
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  panel: {
    gap: 25,
    marginHorizontal: 10,
    padding: 20,
    borderRadius: uiProperties.roundness.card,
    backgroundColor: Palette.White(),
  },
  line: { flexDirection: 'row' },
  what: { width: '75%', gap: 5 },
  value: { flex: 1 },
  total: { gap: 10 },
});
