import { type StyleProp, StyleSheet, View, type ViewProps } from 'react-native';
import { Palette } from '../../../app/theme';
import { AnimatedView, Text } from '../../../ui';
import type { AnimatedStyle } from '../../../ui/motion';
import { Stars } from '../../../widgets/Rating';
import { getGradeText } from './getGradeText';

type AverageGradeProps = Pick<ViewProps, 'onLayout' | 'aria-hidden'> & {
  /** 0 until all is graded. */
  grade: number;
  animatedStyle?: StyleProp<AnimatedStyle>;
};

/** A bar with the average of the grades given. */
export const AverageGrade = ({ grade, animatedStyle, ...props }: AverageGradeProps) => (
  <AnimatedView {...props} pointerEvents="none" style={[styles.place, animatedStyle]}>
    <View style={styles.bar}>
      <Text fontStyle="bold" fontSize={18} color={Palette.White()} style={styles.title}>
        Средняя оценка
      </Text>
      <Stars rating={grade} starSize={20} frontColor={Palette.Warning()} backColor={Palette.White(0.8)} />
      <View style={styles.circle}>
        {grade > 0 && (
          <Text fontStyle="bold" color={Palette.PrimaryDark()}>
            {getGradeText(grade)}
          </Text>
        )}
      </View>
    </View>
  </AnimatedView>
);

const styles = StyleSheet.create({
  place: { paddingHorizontal: 20 },
  bar: {
    alignItems: 'center',
    backgroundColor: Palette.PrimaryDark(),
    borderRadius: 13,
    flexDirection: 'row',
    gap: 8,
    padding: 20,
  },
  title: { flex: 1 },
  circle: {
    alignItems: 'center',
    backgroundColor: Palette.White(),
    borderRadius: 18,
    height: 36,
    justifyContent: 'center',
    width: 36,
  },
});
