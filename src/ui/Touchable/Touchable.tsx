import type { ReactNode, Ref } from 'react';
import { Pressable, type PressableProps, type Role, type StyleProp, type View, type ViewStyle } from 'react-native';
import { type KeyPress, useKeyboard } from './keyboard';
import { notSelectable } from './notSelectable';

export type TouchableProps = Omit<PressableProps, 'style' | 'children'> & {
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  /** Opacity while pressed; 1 leaves the feedback to the caller. */
  pressedOpacity?: number;
  /** At work: takes no presses, but keeps the keyboard's focus, which would be lost with `disabled`. */
  busy?: boolean;
  /** A radio whose choice leads on at once: the arrow keys only move the focus, instead of choosing on the way. */
  leadsOn?: boolean;
  /** For the arrow keys of lists and menus; Enter and the space bar press by themselves. */
  onKeyDown?: (event: KeyPress) => void;
  ref?: Ref<View>;
};

/** The framework lets the space bar press buttons only; people expect it to work switches and choices too. */
const pressedBySpace: readonly Role[] = ['checkbox', 'radio', 'switch', 'tab', 'option'];
const space = [' '];
const none: string[] = [];

const atWork = { 'aria-busy': true, onPress: undefined, onLongPress: undefined };

/**
 * What every pressable of the kit is made of: a role ("button" unless said otherwise), a place in the order of the Tab
 * key, a visible keyboard focus, and a dimmed look while pressed. Give it an `aria-label` when it holds no text.
 */
export const Touchable = ({
  style,
  pressedOpacity = 0.5,
  role = 'button',
  busy = false,
  leadsOn = false,
  onKeyDown,
  ...props
}: TouchableProps) => (
  <Pressable
    role={role}
    {...props}
    {...(busy && atWork)}
    {...useKeyboard(pressedBySpace.includes(role) ? space : none, onKeyDown, leadsOn)}
    style={({ pressed }) => [
      notSelectable,
      style,
      pressed && !busy && pressedOpacity < 1 && { opacity: pressedOpacity },
    ]}
  />
);
