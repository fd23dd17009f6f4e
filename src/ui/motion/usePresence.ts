import { useEffect, useEffectEvent, useState } from 'react';
import { motionIsReduced } from './reducedMotion';

/**
 * Whether content that may be leaving is still to be drawn: true while `visible`, and for `duration` ms more, the time
 * of its exit. `onGone` comes once after each exit; content that is shown again while it leaves just stays.
 */
export const usePresence = (visible: boolean, duration: number, onGone?: () => void) => {
  const [leaving, setLeaving] = useState(false);
  const [wasVisible, setWasVisible] = useState(visible);
  if (visible !== wasVisible) {
    setWasVisible(visible);
    setLeaving(!visible);
  }
  const leave = useEffectEvent(() => {
    setLeaving(false);
    onGone?.();
  });
  useEffect(() => {
    if (!leaving) return;
    const timer = setTimeout(leave, motionIsReduced() ? 0 : duration);
    return () => clearTimeout(timer);
  }, [leaving, duration]);
  return visible || leaving;
};
