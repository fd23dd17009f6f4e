/** The ring stands in the square around the video, which is 10 larger at each side. */
export const AROUND_VIDEO = 10;

/** Played share, from 0 to 100. */
export const calcProgressInPercentage = (currentTime: number, duration: number) =>
  Math.min(100, Math.max(0, (100 * currentTime) / duration));

export const calcProgressRadius = (size: number) => size / 2 + AROUND_VIDEO;

/** Leaves an opening out of the ring: the share of the circle that stays, and the turn that centres it at the bottom. */
export const calcSegmentLength = (gapWidth: number, radius: number) => {
  const opening = gapWidth / (2 * Math.PI * radius);
  return { progressLength: 1 - opening, rotation: (360 * opening) / 2 };
};
