/*
 * Draws one handle of a slider and turns keys and accessibility actions into wanted values for
 * `onMove`. It holds no value of its own: the position comes from `share`, so it moves when the
 * parent passes new props.
 */
import { StyleSheet, View } from 'react-native';
import { Palette } from '../../app/theme';
import { useKeyboard } from '../Touchable/keyboard';
import type { Scale } from './values';

export const MARKER_SIZE = 22;

type MarkerProps = {
  value: number;
  /**
   * The position as a fraction of the parent's width: 0.25 becomes `left: 25%`.
   */
  share: number;
  scale: Scale;
  onMove: (value: number) => void;
  'aria-label': string;
};

const stepsByKey: Record<string, number> = {
  ArrowLeft: -1,
  ArrowDown: -1,
  ArrowRight: 1,
  ArrowUp: 1,
  PageDown: -10,
  PageUp: 10,
};

/** Moved by the slider under a finger or mouse, and by itself with the keys and the actions of a screen reader. */
export const Marker = ({ value, share, scale, onMove, 'aria-label': label }: MarkerProps) => {
  const { min, max, step } = scale;
  const keyboard = useKeyboard([], (event) => {
    const steps = stepsByKey[event.key];
    // No bounds are applied here: PageUp at 50 with a step of 10 asks for 150, even if `max` is
    // 100. Limiting that is left to `onMove`.
    const wanted = steps ? value + steps * step : { Home: min, End: max }[event.key];
    if (wanted === undefined) return;
    // Reached only by the keys handled here, which would otherwise scroll the page; Tab and the
    // rest keep their usual effect.
    event.preventDefault();
    onMove(wanted);
  });
  return (
    <View
      accessible
      tabIndex={0}
      role="slider"
      aria-label={label}
      aria-valuemin={min}
      aria-valuemax={max}
      aria-valuenow={value}
      accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
      onAccessibilityAction={({ nativeEvent }) =>
        onMove(value + (nativeEvent.actionName === 'increment' ? step : -step))
      }
      {...keyboard}
      style={[styles.marker, { left: `${share * 100}%` }]}
    />
  );
};

/**
 * The negative margin of half the size puts the marker's middle, not its left edge, on the share.
 * With a size of 22, `top` is -8, which puts the middle 3 below the parent's top.
 */
const styles = StyleSheet.create({
  marker: {
    position: 'absolute',
    top: (6 - MARKER_SIZE) / 2,
    marginLeft: -MARKER_SIZE / 2,
    width: MARKER_SIZE,
    height: MARKER_SIZE,
    borderRadius: MARKER_SIZE / 2,
    borderWidth: 2.5,
    borderColor: Palette.Primary(),
    backgroundColor: Palette.White(0.99),
    boxShadow: `0 1px 2.2px ${Palette.Black(0.35)}`,
  },
});
