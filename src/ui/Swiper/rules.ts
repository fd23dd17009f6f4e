/** How far (in points) and how fast (in points a second) the finger moved sideways; to the left is negative. */
export type Release = { travel: number; velocity: number };

const FLICK_SPEED = 600;
const FLICK_TRAVEL = 30;

/** Where a released drag leads: 1 to the next page, -1 to the previous one, 0 back. */
export const stepAfter = (
  { travel, velocity }: Release,
  { index, count, pageWidth }: { index: number; count: number; pageWidth: number },
) => {
  'worklet';
  const isEnough = (direction: number) =>
    travel * direction >= pageWidth / 3 || (velocity * direction >= FLICK_SPEED && travel * direction >= FLICK_TRAVEL);
  if (isEnough(-1) && index < count - 1) return 1;
  if (isEnough(1) && index > 0) return -1;
  return 0;
};

/** How far sideways a gesture must go before it is one of the pager's. */
export const DRAG_START = 5;

/** A gesture that has gone this much more up or down than sideways no longer moves the pages. */
export const VERTICAL_LEAD = 10;

export const SLIDE_DURATION = 150;
