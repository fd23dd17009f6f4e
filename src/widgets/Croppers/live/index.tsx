import { useMemo } from 'react';
import { View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, {
  type SharedValue,
  useAnimatedReaction,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN, scheduleOnUI } from 'react-native-worklets';
import { type AreaProps, type Gestures, GLIDE_DURATION, type Look, type Point } from './types';

/** A value that fingers change many times a second, without a drawing of its component. */
export type Live<Value> = SharedValue<Value>;

export const useLive = <Value,>(initial: Value): Live<Value> => useSharedValue(initial);

/**
 * Changes the value from outside of a gesture. The change is a worklet too: what the script could read here may be older
 * than what it wrote last.
 */
export const update = <Value, By>(live: Live<Value>, change: (value: Value, by: By) => Value, by: By) =>
  scheduleOnUI(() => {
    'worklet';
    live.value = change(live.value, by);
  });

/**
 * Tells at once, and after each change, what `reportOf` makes of the value; nothing where it makes nothing. Another
 * `onReport` is told at once too.
 */
export const useReport = <Value, Report>(
  live: Live<Value>,
  reportOf: (value: Value) => Report | undefined,
  onReport: (report: Report) => void,
) => {
  useAnimatedReaction(
    () => reportOf(live.value),
    (report) => {
      if (report) scheduleOnRN(onReport, report);
    },
    [live, reportOf, onReport],
  );
};

type LiveViewProps<Value> = AreaProps & Look<Value> & { live: Live<Value> };

export const LiveView = <Value,>({ live, styleOf, glides, style, children }: LiveViewProps<Value>) => {
  const moving = useAnimatedStyle(() => {
    const isGliding = glides?.(live.value);
    return styleOf(live.value, (place) => (isGliding ? withTiming(place, { duration: GLIDE_DURATION }) : place));
  }, [live, styleOf, glides]);
  return <Animated.View style={[style, moving]}>{children}</Animated.View>;
};

type GestureAreaProps<Value> = AreaProps & Gestures<Value> & { live: Live<Value> };

export const GestureArea = <Value,>(props: GestureAreaProps<Value>) => {
  const { live, grabs, onDrag, onPinch, style, children } = props;
  const drag = useSharedValue<{ start: Value; from: Point } | undefined>(undefined);
  const pinched = useSharedValue<Value | undefined>(undefined);

  const gestures = useMemo(() => {
    const pan = Gesture.Pan()
      .onTouchesDown(({ allTouches: [touch], numberOfTouches }, manager) => {
        if (!touch || numberOfTouches > 1 || (grabs && !grabs(live.value, touch))) return manager.fail();
        drag.value = { start: live.value, from: { x: touch.x, y: touch.y } };
        // At once: otherwise a scrolling dialog would take the finger.
        manager.activate();
      })
      .onUpdate(({ translationX, translationY }) => {
        if (drag.value) live.value = onDrag(live.value, { ...drag.value, by: { x: translationX, y: translationY } });
      });
    if (!onPinch) return pan;
    const pinch = Gesture.Pinch()
      .onStart(() => {
        pinched.value = live.value;
      })
      .onUpdate(({ scale }) => {
        if (pinched.value) live.value = onPinch(live.value, { start: pinched.value, factor: scale });
      });
    return Gesture.Simultaneous(pan, pinch);
  }, [live, grabs, onDrag, onPinch, drag, pinched]);

  return (
    <GestureDetector gesture={gestures}>
      <View collapsable={false} style={style}>
        {children}
      </View>
    </GestureDetector>
  );
};
