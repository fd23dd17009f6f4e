export const LENGTH = 4;

/** Four digits that are no part of a longer number, such as a phone number in the message. */
export const findCode = (message: string) => message.match(/\d+/g)?.find((number) => number.length === LENGTH);

/**
 * What is typed, pasted or filled in: "12", "12 34", or a whole message with the code in it. A code that is pasted behind
 * other digits takes their place.
 */
export const readCode = (text: string, digitsBefore: string) =>
  findCode(text.slice(digitsBefore.length)) ?? findCode(text) ?? text.replace(/\D/g, '').slice(0, LENGTH);
