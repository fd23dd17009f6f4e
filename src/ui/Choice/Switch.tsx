/*
 * Draws a switch from two animated views, a track and a knob within it, in a pressable row with an
 * optional label. The value prop alone decides the colour and the knob's place; a change of it
 * starts both transitions, and a press is only reported to the owner.
 */
import { type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { Palette } from '../../app/theme';
import { type AnimatedStyle, AnimatedView } from '../motion';
import { Text } from '../Text';
import { Touchable } from '../Touchable';

export type SwitchProps = {
  value: boolean;
  onPress?: () => void;
  disabled?: boolean;
  label?: string;
  /** The end of the row at which the track stands, or from which the label pushes it away. */
  position?: 'left' | 'right';
  labelStyle?: StyleProp<TextStyle>;
  wrapperStyle?: StyleProp<ViewStyle>;
  /** Of the track: off, then on. */
  colors?: readonly [string, string];
  /** Its name where it has no label. */
  'aria-label'?: string;
};

/**
 * What the knob can move: the track's 50, less the knob's 26 and its margin of 3 on both sides, is
 * 18.
 */
const TRAVEL = 18;
const defaultColors = [Palette.Gray210(0.6), Palette.Primary()] as const;

/**
 * Each view lists the one property it animates, so other changes of its style take effect at once.
 */
const sliding = (key: 'backgroundColor' | 'transform'): AnimatedStyle => ({
  transitionProperty: [key],
  transitionDuration: 200,
  transitionTimingFunction: 'ease-in-out',
});
const trackMotion = sliding('backgroundColor');
const knobMotion = sliding('transform');

export const Switch = ({
  value,
  onPress,
  disabled = false,
  label,
  position = 'left',
  labelStyle,
  wrapperStyle,
  colors = defaultColors,
  ...names
}: SwitchProps) => {
  const isLeft = position === 'left';
  // Built once and placed before or after the label below, as the position asks.
  const track = (
    <AnimatedView style={[styles.track, trackMotion, { backgroundColor: colors[value ? 1 : 0] }]}>
      <AnimatedView style={[styles.knob, knobMotion, { transform: [{ translateX: value ? TRAVEL : 0 }] }]} />
    </AnimatedView>
  );
  // The press handler is wrapped so that the owner's callback gets no event. On the right, the
  // free space goes between label and track. The label's margin towards the track comes after its
  // own style, which therefore can't remove the gap.
  return (
    <Touchable
      {...names}
      role="switch"
      aria-checked={value}
      disabled={disabled}
      onPress={() => onPress?.()}
      style={[
        styles.row,
        { justifyContent: isLeft ? 'flex-start' : 'space-between', opacity: disabled ? 0.5 : 1 },
        wrapperStyle,
      ]}
    >
      {isLeft && track}
      {label ? (
        <Text style={[styles.label, labelStyle, isLeft ? { marginLeft: 10 } : { marginRight: 10 }]}>{label}</Text>
      ) : null}
      {!isLeft && track}
    </Touchable>
  );
};

/**
 * The knob with its margins, 26 + 2 × 3, fills the track's height of 32.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', marginVertical: 11, borderRadius: 16 },
  track: { width: 50, height: 32, borderRadius: 16 },
  knob: { width: 26, height: 26, margin: 3, borderRadius: 13, backgroundColor: Palette.White() },
  label: { flexShrink: 1 },
});
