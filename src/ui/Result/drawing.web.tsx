import { useLayoutEffect, useRef } from 'react';
import { motionIsReduced } from '../motion/reducedMotion';
import type { DrawingProps, StrokeProps } from './drawing.types';

export const Drawing = ({ grid, side, opacity, children }: DrawingProps) => (
  <svg
    width={side}
    height={side}
    viewBox={`0 0 ${grid} ${grid}`}
    fill="none"
    opacity={opacity}
    style={{ display: 'block' }}
    aria-hidden
  >
    {children}
  </svg>
);

/** A line that is drawn from its start on; the browser runs the motion, the component is not drawn again. */
export const Stroke = (props: StrokeProps) => {
  const { path, length, width, color, linecap = 'round', share, duration = 0, delay = 0, easing = 'ease' } = props;
  const element = useRef<SVGPathElement>(null);
  useLayoutEffect(() => {
    const stroke = element.current;
    if (!stroke) return;
    // Measuring makes the browser take note of the former share; without it there is nothing to start from.
    stroke.getBoundingClientRect();
    stroke.style.strokeDashoffset = `${length * (1 - share)}px`;
    stroke.style.strokeOpacity = share > 0 ? '1' : '0';
  }, [share, length]);
  const motion = `stroke-dashoffset ${duration}ms ${easing} ${delay}ms, stroke-opacity 0s ${delay}ms`;
  return (
    <path
      ref={element}
      d={path}
      stroke={color}
      strokeWidth={width}
      strokeLinecap={linecap}
      strokeDasharray={length}
      strokeDashoffset={length}
      // A round end is seen even where there is no line yet.
      strokeOpacity={0}
      style={{ transition: duration && !motionIsReduced() ? motion : undefined }}
    />
  );
};
