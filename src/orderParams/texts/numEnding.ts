/** The noun's forms after 1 ("час"), after 2 to 4 ("часа") and after 5 and more ("часов"). */
export type WordForms = readonly [afterOne: string, afterFew: string, afterMany: string];

/** Picks the form of a noun that follows a number. The sign never matters; a fraction takes the form for many. */
export const getNumEnding = (number: number, [afterOne, afterFew, afterMany]: WordForms): string => {
  const lastTwoDigits = Math.abs(number) % 100;
  const lastDigit = lastTwoDigits % 10;

  if (lastTwoDigits >= 11 && lastTwoDigits <= 19) return afterMany;
  if (lastDigit === 1) return afterOne;
  return [2, 3, 4].includes(lastDigit) ? afterFew : afterMany;
};
