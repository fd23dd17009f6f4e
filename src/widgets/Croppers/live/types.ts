import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export type Point = { x: number; y: number };

/**
 * How a drag or a pinch changes a value. All of these are worklets, which use nothing but their arguments: phones run
 * them on the interface thread, so that a picture follows the finger while the script is busy.
 */
export type Gestures<Value> = {
  /** Whether a drag may begin at a point of the area; anywhere, when left out. */
  grabs?: (value: Value, at: Point) => boolean;
  /** `start` is the value at which the drag began, `from` the point of the area, `by` its way since. */
  onDrag: (value: Value, drag: { start: Value; from: Point; by: Point }) => Value;
  onPinch?: (value: Value, pinch: { start: Value; factor: number }) => Value;
};

/** Marks what should glide, a number or a text with a unit. */
export type Glide = <Place extends number | string>(place: Place) => Place;

export type AreaProps = { style?: StyleProp<ViewStyle>; children?: ReactNode };

export type Look<Value> = {
  styleOf: (value: Value, glide: Glide) => ViewStyle;
  /** Whether the last change is no gesture's, so that the view glides to its new place instead of jumping. */
  glides?: (value: Value) => boolean;
};

export const GLIDE_DURATION = 100;
