/*
 * Draws the grey frame and animates its content by the checked prop. Being memoised, it skips a
 * render when its props are the same objects as before.
 */
import { memo, type ReactNode, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Animations, Palette } from '../../app/theme';
import { AnimatedView } from '../motion';

type MarkProps = {
  checked: boolean;
  borderRadius: number;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** The frame of a radio or a checkbox. What it holds zooms in when checked and out again; unchecked at first, it rests. */
export const Mark = memo(({ checked, borderRadius, style, children }: MarkProps) => {
  // Turns true at the first check and is never reset. Without it a mark that starts unchecked
  // would play the closing animation on mounting.
  const [wasChecked, setWasChecked] = useState(checked);
  // Setting state while rendering makes React render again at once; the condition stops this after
  // one round.
  if (checked && !wasChecked) setWasChecked(true);
  const animationName = checked ? Animations.zoomAndFadeIn : Animations.zoomAndFadeOut;
  return (
    <View style={[styles.frame, { borderRadius }, style]}>
      <AnimatedView
        style={[
          { opacity: 0 },
          (checked || wasChecked) && { animationName, animationDuration: 200, animationTimingFunction: 'ease' },
        ]}
      >
        {children}
      </AnimatedView>
    </View>
  );
});

const styles = StyleSheet.create({
  frame: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 28,
    height: 28,
    marginRight: 15,
    backgroundColor: Palette.Gray210(0.6),
  },
});
