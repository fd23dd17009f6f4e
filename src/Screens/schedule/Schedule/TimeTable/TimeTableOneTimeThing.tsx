import { StyleSheet, View } from 'react-native';
import type { TimeFrame } from '../../../../api';
import { Palette } from '../../../../app/theme';
import { Text, Touchable } from '../../../../ui';
import { balanced, block, periodOf } from './block';

type TimeTableOneTimeThingProps = { timeFrame: TimeFrame; onPress: () => void };

export const TimeTableOneTimeThing = ({ timeFrame, onPress }: TimeTableOneTimeThingProps) => (
  <Touchable
    aria-label={`${timeFrame.description}, ${periodOf(timeFrame)}`}
    onPress={onPress}
    style={[block, styles.white]}
  >
    <View style={styles.frame}>
      <Text fontSize={12} color={Palette.Info()} style={balanced}>
        {timeFrame.description}
      </Text>
    </View>
  </Touchable>
);

const styles = StyleSheet.create({
  white: { backgroundColor: Palette.White() },
  frame: {
    flex: 1,
    padding: 2,
    overflow: 'hidden',
    borderWidth: 2,
    borderRadius: 6,
    borderColor: Palette.Info(),
    backgroundColor: Palette.Info(0.15),
  },
});
