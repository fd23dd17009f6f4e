import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, {
  Reanimated3DefaultSpringConfig,
  useAnimatedStyle,
  useSharedValue,
  withSpring,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { Palette } from '../../app/theme';
import {
  CLOSING_TIME,
  DRAWER_WIDTH,
  type DrawersProps,
  getDragged,
  getMainPlace,
  isClosedBy,
  OPEN,
  useDrawnSide,
} from './drawerRules';
import { useAside } from './useAside';

const opening = { ...Reanimated3DefaultSpringConfig, mass: 0.5 };

/** A drawer on either side of the main view, which uncovers them by moving aside. All motion runs on the interface thread. */
export const Drawers = ({ open, drawers, onClose, children }: DrawersProps) => {
  const side = useDrawnSide(open);
  const { aside, beneath } = useAside(open !== undefined, onClose);
  const asideProps: object = aside;
  const beneathProps: object = beneath;
  const position = useSharedValue(0);
  const startPosition = useSharedValue(0);
  const width = useSharedValue(0);

  useEffect(() => {
    position.value = open ? withSpring(OPEN[open], opening) : withTiming(0, { duration: CLOSING_TIME });
  }, [open, position]);

  /** Only the strip of the main view that an open drawer leaves uncovered answers a finger. */
  const isOnStrip = (x: number) => {
    'worklet';
    return open === 'left' ? x >= DRAWER_WIDTH * width.value : x <= (1 - DRAWER_WIDTH) * width.value;
  };
  const pan = Gesture.Pan()
    .manualActivation(true)
    .onTouchesDown(({ allTouches: [touch] }, manager) => {
      if (open && touch && isOnStrip(touch.x)) manager.activate();
      else manager.fail();
    })
    .onStart(() => {
      startPosition.value = position.value;
    })
    .onUpdate(({ translationX }) => {
      position.value = getDragged(startPosition.value, translationX);
    })
    .onEnd(({ translationX }) => {
      if (isClosedBy(startPosition.value, translationX)) scheduleOnRN(onClose);
      else position.value = withSpring(startPosition.value > 0 ? 100 : -100, Reanimated3DefaultSpringConfig);
    });

  const drawerLook = useAnimatedStyle(() => ({ opacity: Math.abs(position.value) / 100 }));
  const mainLook = useAnimatedStyle(() => {
    const { shift, scale, radius } = getMainPlace(position.value);
    return { borderRadius: radius, transform: [{ translateX: shift * width.value }, { scale }] };
  });

  return (
    <GestureDetector gesture={pan}>
      <View
        onLayout={({ nativeEvent }) => {
          width.value = nativeEvent.layout.width;
        }}
        style={[styles.frame, side && styles.green]}
      >
        {side && (
          <Animated.View
            {...asideProps}
            role="dialog"
            aria-label={drawers[side].title}
            style={[styles.drawer, { [side]: 0 }, drawerLook]}
          >
            {drawers[side].content}
          </Animated.View>
        )}
        <Animated.View {...beneathProps} pointerEvents={side ? 'none' : 'auto'} style={[styles.main, mainLook]}>
          {children}
        </Animated.View>
      </View>
    </GestureDetector>
  );
};

const styles = StyleSheet.create({
  frame: { flex: 1 },
  green: { backgroundColor: Palette.Primary() },
  drawer: { bottom: 0, overflow: 'hidden', position: 'absolute', top: 0, width: `${DRAWER_WIDTH * 100}%` },
  main: { backgroundColor: Palette.White(), flex: 1, overflow: 'hidden' },
});
