// Stored orders may lack a value or hold one of another kind. Each of these takes what is usable and else the fallback.

export const numberOr = <Value, Fallback>(value: Value, fallback: Fallback) =>
  typeof value === 'number' ? value : fallback;

export const nonZeroNumberOr = <Value, Fallback>(value: Value, fallback: Fallback) =>
  typeof value === 'number' && value !== 0 ? value : fallback;

export const listOrEmpty = <Item>(value: readonly Item[] | null | undefined): readonly Item[] =>
  Array.isArray(value) ? value : [];
