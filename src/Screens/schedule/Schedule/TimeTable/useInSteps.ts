import { useEffect, useState } from 'react';
import type { ScheduleDay } from '../../../../features/schedule/schedule';

/** Long enough for the browser to answer a finger between two steps. */
const PAUSE = 30;

let lastStep = 0;

/** The pages on both sides take turns: two steps at once would be a long one. */
const untilNextStep = () => {
  const now = performance.now();
  lastStep = Math.max(now, lastStep) + PAUSE;
  return lastStep - now;
};

/**
 * The days as they are drawn. A page out of sight gets the lessons of one day after another: those of a busy week at once
 * would hold up the swipe that leads to it.
 */
export const useInSteps = (days: readonly ScheduleDay[], isInSight: boolean) => {
  const [drawn, setDrawn] = useState(() => days.map((day) => (isInSight ? day : { ...day, events: [] })));
  // What is in sight has been drawn at once.
  const next = isInSight ? days.length - 1 : days.findIndex((day, position) => day !== drawn[position]);
  useEffect(() => {
    if (next < 0) return;
    const step = () =>
      setDrawn((now) => days.map((day, position) => (position <= next ? day : (now[position] ?? day))));
    const timer = setTimeout(step, untilNextStep());
    return () => clearTimeout(timer);
  }, [days, next]);
  return isInSight ? days : drawn;
};
