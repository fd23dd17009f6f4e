import { StyleSheet, View } from 'react-native';
import { Palette } from '../../../app/theme';
import { Text } from '../../../ui';
import { FiveGradeScaleSelect, getGradeColor } from '../../../widgets/Rating';

type TouchableStarsProps = {
  /** What is graded. */
  label: string;
  /** 0 for no grade yet. */
  value: number;
  onChange: (value: number) => void;
};

/** A grade from 1 to 5, given by a press on a star, with its number beside the stars. */
export const TouchableStars = ({ label, value, onChange }: TouchableStarsProps) => (
  <View>
    <Text fontSize={14}>Оцените от 1 до 5</Text>
    <View style={styles.row}>
      <FiveGradeScaleSelect
        aria-label={label}
        grade={value}
        onSetGrade={({ grade }) => onChange(grade)}
        iconSize={28}
        restColor={Palette.Gray210()}
        containerBoxProps={{ gap: 4 }}
      />
      {value > 0 && (
        <View style={[styles.badge, { borderColor: getGradeColor(value) }]}>
          <Text fontStyle="bold" fontSize={18}>{`${value} из 5`}</Text>
        </View>
      )}
    </View>
  </View>
);

const styles = StyleSheet.create({
  row: { alignItems: 'center', flexDirection: 'row', gap: 10, height: 35, marginTop: 5 },
  badge: { borderRadius: 8, borderWidth: 3, paddingHorizontal: 8, paddingVertical: 2 },
});
