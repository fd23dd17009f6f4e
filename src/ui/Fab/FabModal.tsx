/*
 * Swaps a floating button for a panel that grows from the button's place, and back. Opening first
 * measures the button, then stores its frame and sets `isOpen`; closing only clears `isOpen`, and
 * `usePresence` keeps the panel mounted until its exit has ended. The button's press, a press
 * beside the panel, the layer's close request and the handle all go through the same `toggle`. A
 * change of the window's width closes the panel too.
 */
import { type ReactNode, type Ref, type RefObject, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { Palette } from '../../app/theme';
import { areaFrom, type Frame, measureFrame } from '../Modal/anchor';
import { ModalLayer } from '../Modal/ModalLayer';
import { PressCatcher } from '../Modal/PressCatcher';
import { AnimatedView, usePresence } from '../motion';
import { type Corner, corners } from './corners';
import { buttonMotion, closingTime, openingTime, panelMotion } from './menuMotion';

export type FabModalHandle = { toggle: () => void };

type FabModalProps = {
  position?: Corner;
  children?: ReactNode;
  /** Draws the button; it takes the reference for its touchable and calls `onPress`. */
  renderFab: (button: RefObject<View | null>, onPress: () => void, isOpen: boolean) => ReactNode;
  /** The panel has gone, its exit animation included. */
  onClose?: () => void;
  'aria-label'?: string;
  ref?: Ref<FabModalHandle>;
};

/** A floating button that makes room for a panel growing out of its corner. */
export const FabModal = ({
  position = 'bottomRight',
  children,
  renderFab,
  onClose,
  'aria-label': label,
  ref,
}: FabModalProps) => {
  const button = useRef<View>(null);
  // Stays set after closing, because the leaving panel still needs its place. While it is
  // undefined, before the first opening, the button has no animation here, so it doesn't play its
  // closing motion when the screen appears.
  const [buttonFrame, setButtonFrame] = useState<Frame>();
  const [isOpen, setIsOpen] = useState(false);
  const isPresent = usePresence(isOpen, closingTime, onClose);
  const window = useWindowDimensions();

  const open = (frame: Frame) => {
    setButtonFrame(frame);
    setIsOpen(true);
  };
  const toggle = () => (isOpen ? setIsOpen(false) : measureFrame(button.current, open));
  // Without a dependency list the handle is renewed at each render. A `toggle` kept from the first
  // one would see the old `isOpen` and measure again instead of closing.
  useImperativeHandle(ref, () => ({ toggle }));

  // In another window the button stands elsewhere. The height also changes with the on-screen keyboard.
  // biome-ignore lint/correctness/useExhaustiveDependencies: that is the moment
  useEffect(() => setIsOpen(false), [window.width]);

  const phase = isOpen ? 'opening' : 'closing';
  // Linear, because the keyframes already carry the elastic curve; another easing would speed up
  // and slow down within each tenth of it.
  const timing = { animationDuration: isOpen ? openingTime : closingTime, animationTimingFunction: 'linear' } as const;
  const panel = (frame: Frame) => {
    const up = frame.y > window.height - frame.y + frame.height;
    const left = frame.x >= window.width - frame.x + frame.width;
    // Scaling starts at the corner that panel and button share. With `up` and `left` both true it
    // is 'right bottom', so that corner stays still while the rest grows.
    const growth = { transformOrigin: `${left ? 'right' : 'left'} ${up ? 'bottom' : 'top'}` };
    return (
      <ModalLayer active={isOpen} onRequestClose={toggle} dimmed={false} aria-label={label}>
        <PressCatcher onPress={toggle} />
        <View pointerEvents="box-none" style={areaFrom(frame, { up, left })}>
          <AnimatedView
            style={[styles.panel, { maxWidth: window.width - 50, animationName: panelMotion[phase] }, timing, growth]}
          >
            {children}
          </AnimatedView>
        </View>
      </ModalLayer>
    );
  };

  return (
    <>
      <AnimatedView
        style={[styles.button, corners[position], buttonFrame && { animationName: buttonMotion[phase], ...timing }]}
      >
        {renderFab(button, toggle, isOpen)}
      </AnimatedView>
      {isPresent && buttonFrame && panel(buttonFrame)}
    </>
  );
};

const styles = StyleSheet.create({
  button: { position: 'absolute' },
  panel: {
    borderRadius: 28,
    backgroundColor: Palette.White(),
    boxShadow: [
      { offsetX: 0, offsetY: 3, blurRadius: 5, spreadDistance: -1, color: Palette.Black(0.2) },
      { offsetX: 0, offsetY: 5, blurRadius: 8, color: Palette.Black(0.14) },
      { offsetX: 0, offsetY: 1, blurRadius: 10, color: Palette.Black(0.12) },
    ],
  },
});
