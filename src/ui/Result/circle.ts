/** A circle around the middle of a square grid, from its rightmost point clockwise. */
export const circle = (grid: number, radius: number) => {
  const middle = grid / 2;
  const half = (x: number) => `A ${radius} ${radius} 0 0 1 ${x} ${middle}`;
  return {
    path: `M ${middle + radius} ${middle} ${half(middle - radius)} ${half(middle + radius)}`,
    length: 2 * Math.PI * radius,
  };
};
