import { cdp } from 'vitest/browser';

export type Point = { x: number; y: number };

/** Tests run in a frame of the page that the browser's input goes to. */
const onPage = ({ x, y }: Point) => {
  const frame = window.frameElement?.getBoundingClientRect();
  const scale = frame ? frame.width / window.innerWidth : 1;
  return { x: (frame?.left ?? 0) + x * scale, y: (frame?.top ?? 0) + y * scale };
};

export const pause = (milliseconds: number) => new Promise((resolve) => setTimeout(resolve, milliseconds));

type Drag = { from: Point; by: Partial<Point>; duration?: number; restBeforeRelease?: number; finger?: boolean };

/** A drag by mouse or finger, as the browser itself gets it. */
export const drag = async ({ from, by, duration = 100, restBeforeRelease = 0, finger = false }: Drag) => {
  const send = (type: 'press' | 'move' | 'release', point: Point) => {
    const position = onPage(point);
    if (!finger) {
      const mouse = { press: 'mousePressed', move: 'mouseMoved', release: 'mouseReleased' } as const;
      return cdp().send('Input.dispatchMouseEvent', {
        type: mouse[type],
        ...position,
        button: 'left',
        buttons: 1,
        clickCount: 1,
      });
    }
    const touch = { press: 'touchStart', move: 'touchMove', release: 'touchEnd' } as const;
    return cdp().send('Input.dispatchTouchEvent', {
      type: touch[type],
      touchPoints: type === 'release' ? [] : [position],
    });
  };
  const steps = 5;
  const at = (step: number) => ({ x: from.x + ((by.x ?? 0) * step) / steps, y: from.y + ((by.y ?? 0) * step) / steps });
  // A view learns of its size in the frame after it was drawn.
  for (let frame = 0; frame < 2; frame++) await new Promise(requestAnimationFrame);
  await send('press', from);
  for (let step = 1; step <= steps; step++) {
    await pause(duration / steps);
    await send('move', at(step));
  }
  await pause(restBeforeRelease);
  await send('release', at(steps));
};
