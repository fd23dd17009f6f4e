import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Palette } from '../../app/theme';
import { AnimatedView, usePresence } from '../../ui';
import type { AnimatedStyle } from '../../ui/motion';
import { useAside } from './useAside';

type BellPanelProps = { isOpen: boolean; onClose: () => void; content: ReactNode; children: ReactNode };

/** On wide windows the bell's messages slide in over the right edge of the cabinet, its `children`. */
export const BellPanel = ({ isOpen, onClose, content, children }: BellPanelProps) => {
  const isPresent = usePresence(isOpen, DURATION);
  const { aside, beneath } = useAside(isOpen, onClose);
  const asideProps: object = aside;
  const beneathProps: object = beneath;
  return (
    <View style={styles.frame}>
      <View {...beneathProps} style={styles.frame}>
        {children}
      </View>
      {isPresent && (
        <>
          <AnimatedView style={[StyleSheet.absoluteFill, blur, timed(isOpen ? FADE_IN : FADE_OUT)]}>
            <Pressable aria-hidden tabIndex={-1} onPress={onClose} style={styles.frame} />
          </AnimatedView>
          <View pointerEvents="box-none" style={[StyleSheet.absoluteFill, styles.clip]}>
            <AnimatedView
              {...asideProps}
              role="dialog"
              aria-label="Уведомления"
              style={[styles.panel, timed(isOpen ? SLIDE_IN : SLIDE_OUT)]}
            >
              {content}
            </AnimatedView>
          </View>
        </>
      )}
    </View>
  );
};

const DURATION = 200;
const WIDTH = 400;

const here = { transform: [{ translateX: 0 }] };
const away = { transform: [{ translateX: WIDTH }] };
const SLIDE_IN = { from: away, to: here };
const SLIDE_OUT = { from: here, to: away };
const FADE_IN = { from: { opacity: 0 }, to: { opacity: 1 } };
const FADE_OUT = { from: { opacity: 1 }, to: { opacity: 0 } };

const timed = (animationName: AnimatedStyle['animationName']): AnimatedStyle => ({
  animationName,
  animationDuration: DURATION,
  animationTimingFunction: 'ease-out',
});

/** Browsers only; elsewhere the panel's own white sets it off. */
const blur: object = { backdropFilter: 'blur(5px)', WebkitBackdropFilter: 'blur(5px)' };

const styles = StyleSheet.create({
  frame: { flex: 1 },
  clip: { overflow: 'hidden' },
  panel: {
    backgroundColor: Palette.White(),
    bottom: 0,
    boxShadow: `0 0 40px ${Palette.Black(0.12)}`,
    outlineStyle: 'solid',
    outlineWidth: 0,
    position: 'absolute',
    right: 0,
    top: 0,
    width: WIDTH,
  },
});
