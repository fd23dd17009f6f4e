export const valueIsNumber = (value: unknown): value is number => typeof value === 'number';

export const valueIsString = (value: unknown): value is string => typeof value === 'string' && value.length > 0;

export const valueIsStringAndHasLength = valueIsString;

/** Without a length, any list of at least one element passes. */
export const valueIsArrayAndHasLength = (value: unknown, length?: unknown): value is readonly unknown[] => {
  if (!Array.isArray(value)) return false;
  return valueIsNumber(length) ? value.length === length : value.length > 0;
};

export const valueIsValidDate = (value: unknown): value is Date =>
  value instanceof Date && !Number.isNaN(value.getTime());

export const sortNumbersInAscendingOrder = (a: number, b: number) => a - b;

export const sortNumbersInDescendingOrder = (a: number, b: number) => b - a;

export const isLoadingStateFromExternalStorage = (flags: readonly unknown[]) => flags.every((flag) => flag === true);
