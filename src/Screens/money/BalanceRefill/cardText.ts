const digitsOf = (text: string) => text.replace(/\D/g, '');

export const toCardNumber = (text: string) =>
  digitsOf(text)
    .slice(0, 19)
    .replace(/(\d{4})(?=\d)/g, '$1 ');

/** "ММ/ГГ", whether it was typed so, as "5/27", or filled in by the browser as "05/2027". */
export const toExpiry = (text: string) => {
  const digits = digitsOf(text.replace(/^\s*(\d)\D/, '0$1'));
  const month = digits.slice(0, 2);
  const year = digits.length === 6 ? digits.slice(4) : digits.slice(2, 4);
  return year ? `${month}/${year}` : month;
};

/** Corrections in the middle of a text stay as they are typed: putting it in order would move the cursor to its end. */
export const followTyping = (format: (text: string) => string, previous: string, typed: string) =>
  typed.startsWith(previous) ? format(typed) : typed;

export const toCard = ({ number, expiry, cvc }: { number: string; expiry: string; cvc: string }) => {
  const [month = '', year = ''] = toExpiry(expiry).split('/');
  return { number: digitsOf(number), month, year, cvc: digitsOf(cvc) };
};
