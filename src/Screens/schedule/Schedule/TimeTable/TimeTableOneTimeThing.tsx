/*
 * Draws an affair as an outlined block with its description. The shared block style makes it fill
 * the box it is put in, so its place and size are decided outside.
 */
import { StyleSheet } from 'react-native';
import type { TimeFrame } from '../../../../api';
import { Palette } from '../../../../app/theme';
import { rgbaToHex } from '../../../../app/utils';
import { Text, Touchable } from '../../../../ui';
import { block, blockText, periodOf } from './block';

type TimeTableOneTimeThingProps = { timeFrame: TimeFrame; isNarrow: boolean; onPress: () => void };

/**
 * The period is found just in the label; blockText decides by isNarrow whether the description
 * wraps or is kept to one line.
 */
export const TimeTableOneTimeThing = ({ timeFrame, isNarrow, onPress }: TimeTableOneTimeThingProps) => (
  <Touchable
    aria-label={`${timeFrame.description}, ${periodOf(timeFrame)}`}
    onPress={onPress}
    style={[block, styles.event]}
  >
    <Text fontSize={12} color={Palette.Info()} {...blockText(isNarrow)}>
      {timeFrame.description}
    </Text>
  </Touchable>
);

const styles = StyleSheet.create({
  event: {
    padding: 2,
    borderWidth: 2,
    borderColor: Palette.Info(),
    // The tint as it looks on white: the lines of the grid don't show through.
    backgroundColor: rgbaToHex(Palette.Info(0.15)),
  },
});
