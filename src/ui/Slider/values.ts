/** Where markers may stand: every `step` from `min` on, and at `max`. */
export type Scale = { min: number; max: number; step: number; allowOverlap: boolean };

const within = (value: number, low: number, high: number) => Math.max(low, Math.min(value, high));

export const toShare = (value: number, { min, max }: Scale) =>
  max > min ? within((value - min) / (max - min), 0, 1) : 0;

export const fromShare = (share: number, { min, max }: Scale) => min + share * (max - min);

const nearestStep = (value: number, { min, max, step }: Scale) => {
  if (value >= max) return max;
  // Rounding takes away what binary fractions add to steps such as 0.1.
  return Number((min + Math.round((value - min) / step) * step).toFixed(8));
};

/** The values with one marker moved as near as it may come to the wanted place. Markers never pass each other. */
export const moveMarker = (values: readonly number[], marker: number, wanted: number, scale: Scale) => {
  const distance = scale.allowOverlap ? 0 : scale.step;
  const low = (values[marker - 1] ?? scale.min - distance) + distance;
  const high = (values[marker + 1] ?? scale.max + distance) - distance;
  const moved = within(nearestStep(wanted, scale), low, high);
  return values.map((value, index) => (index === marker ? moved : value));
};

/** Which marker a press means. Of two in one place it is the one that can go there. */
export const nearestMarker = (values: readonly number[], pressed: number) =>
  values.reduce((nearest, value, marker) => {
    const gain = Math.abs((values[nearest] ?? value) - pressed) - Math.abs(value - pressed);
    return gain > 0 || (gain === 0 && pressed > value) ? marker : nearest;
  }, 0);
