import { type RefObject, useEffect, useEffectEvent, useLayoutEffect, useRef } from 'react';
import { motionIsReduced } from '../motion/reducedMotion';

export const ITEM_HEIGHT = 40;

/** No scroll event for so long: the wheel stands still. */
const REST = 100;

/** A mouse wheel turns by notches this long at least, and each is one number; a touchpad scrolls smoothly. */
const MOUSE_NOTCH = 50;

const placeOf = (wheel: HTMLElement) => Math.round(wheel.scrollTop / ITEM_HEIGHT);

/**
 * Keeps the scrolled place and the chosen one together. Turned by hand, the wheel chooses each number that comes to the
 * middle; when it rests on one that was refused, or when another is chosen elsewhere, it turns there by itself.
 */
export const useTurning = (
  scroller: RefObject<HTMLElement | null>,
  chosen: number,
  choose: (place: number) => void,
) => {
  const aim = useRef<number>(undefined);
  const isInHand = useRef(false);
  const wasShown = useRef(false);

  const turnToChosen = () => {
    const wheel = scroller.current;
    if (!wheel || isInHand.current) return;
    aim.current = placeOf(wheel) === chosen ? undefined : chosen;
    const behavior = wasShown.current && !motionIsReduced() ? 'smooth' : 'instant';
    wheel.scrollTo({ top: chosen * ITEM_HEIGHT, behavior });
    wasShown.current = true;
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: nothing else turns a wheel at rest
  useLayoutEffect(turnToChosen, [chosen]);

  const follow = useEffectEvent((wheel: HTMLElement) => {
    const place = placeOf(wheel);
    if (aim.current === undefined && place !== chosen) {
      isInHand.current = true;
      choose(place);
    }
    if (place === aim.current) aim.current = undefined;
  });
  const rest = useEffectEvent(() => {
    isInHand.current = false;
    turnToChosen();
  });
  const takeInHand = useEffectEvent(() => {
    aim.current = undefined;
  });
  const turnByMouse = useEffectEvent((event: WheelEvent) => {
    const isNotch = event.deltaMode !== WheelEvent.DOM_DELTA_PIXEL || Math.abs(event.deltaY) >= MOUSE_NOTCH;
    if (!isNotch) return takeInHand();
    event.preventDefault();
    choose(chosen + Math.sign(event.deltaY));
  });

  useEffect(() => {
    const wheel = scroller.current;
    if (!wheel) return;
    let timer: ReturnType<typeof setTimeout> | undefined;
    const handleScroll = () => {
      clearTimeout(timer);
      timer = setTimeout(() => rest(), REST);
      follow(wheel);
    };
    const handleTouch = () => takeInHand();
    const handleMouse = (event: WheelEvent) => turnByMouse(event);
    wheel.addEventListener('scroll', handleScroll);
    wheel.addEventListener('touchstart', handleTouch, { passive: true });
    // Only a listener that says so beforehand may keep the browser from scrolling.
    wheel.addEventListener('wheel', handleMouse, { passive: false });
    return () => {
      clearTimeout(timer);
      wheel.removeEventListener('scroll', handleScroll);
      wheel.removeEventListener('touchstart', handleTouch);
      wheel.removeEventListener('wheel', handleMouse);
    };
  }, [scroller]);
};
