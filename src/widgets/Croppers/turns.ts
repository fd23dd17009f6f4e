export type Size = { width: number; height: number };

/** The same angle, more than -180 and up to 180 degrees. */
export const normalizeAngle = (angle: number) => {
  'worklet';
  const rest = angle % 360;
  if (rest <= -180) return rest + 360;
  // A remainder may be a negative zero.
  return (rest > 180 ? rest - 360 : rest) + 0;
};

export const isQuarterTurned = (rotation: number) => {
  'worklet';
  return rotation % 180 !== 0;
};

/** The size that a picture has on the screen's axes once it is turned. */
export const turnedSize = ({ width, height }: Size, rotation: number): Size => {
  'worklet';
  return isQuarterTurned(rotation) ? { width: height, height: width } : { width, height };
};
