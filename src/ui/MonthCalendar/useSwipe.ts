import { useEffectEvent, useState } from 'react';
import { PanResponder } from 'react-native';

/** From here on a movement is a swipe, and no press. */
const LEAST = 15;
/** As far a swipe has to go to count. */
const ENOUGH = 40;

/** Hears of swipes to the sides: -1 for one to the right, which brings back what was before. */
export const useSwipe = (onSwipe: (step: 1 | -1) => void) => {
  const swipe = useEffectEvent(onSwipe);
  const [responder] = useState(() =>
    PanResponder.create({
      onMoveShouldSetPanResponderCapture: (_event, { dx, dy }) => Math.abs(dx) > LEAST && Math.abs(dx) > Math.abs(dy),
      onPanResponderRelease: (_event, { dx }) => {
        if (Math.abs(dx) > ENOUGH) swipe(dx < 0 ? 1 : -1);
      },
    }),
  );
  return responder.panHandlers;
};
