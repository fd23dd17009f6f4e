import type { CountryCode } from 'libphonenumber-js/min';
import { phoneRules } from './phoneRules';

/** A whole number and nothing else: callers store `phoneNumber`, "+" and digits, or an empty text. */
export type PhoneInputValue = { phoneNumber: string };

type WholeNumber = { country?: CountryCode; national: string; phoneNumber: string };

const RUSSIAN = /^(?:\+?7|8)?([3-9]\d{9})$/;
const INTERNATIONAL = /^\+\d{8,15}$/;

export const digitsOf = (text: string) => text.replace(/\D/g, '');
export const compact = (text: string) => (text.trim().startsWith('+') ? '+' : '') + digitsOf(text);

/** Before the rules are there, Russian numbers are known by their length, others taken as they are. */
const readPlainly = (text: string, country: CountryCode): WholeNumber | undefined => {
  const national = country === 'RU' || text.startsWith('+7') ? text.match(RUSSIAN)?.[1] : undefined;
  if (national) return { country: 'RU', national, phoneNumber: `+7${national}` };
  return INTERNATIONAL.test(text) && !text.startsWith('+7') ? { national: text, phoneNumber: text } : undefined;
};

/** The parts of a valid number; a text without "+" is read as somebody in that country would dial it. */
export const readPhone = (text: string, country: CountryCode = 'RU'): WholeNumber | undefined => {
  const rules = phoneRules();
  const number = compact(text);
  if (!rules) return readPlainly(number, country);
  const phone = rules.parsePhoneNumberFromString(number, country);
  if (!phone?.isValid()) return undefined;
  return { country: phone.country, national: phone.nationalNumber, phoneNumber: phone.number };
};

export const stringToPhoneInputValue = (text: string): PhoneInputValue | null => {
  const phone = readPhone(text);
  return phone ? { phoneNumber: phone.phoneNumber } : null;
};

/** "+7"; an empty text for other countries until the rules are there. */
export const callingCodeOf = (country: CountryCode) => {
  const rules = phoneRules();
  if (rules) return `+${rules.getCountryCallingCode(country)}`;
  return country === 'RU' ? '+7' : '';
};

/** The digits in groups, as far as they are typed: "916 123 4". */
export const groupDigits = (digits: string, country: CountryCode) => {
  const rules = phoneRules();
  if (!rules) return digits.replace(/^(\d{3})(\d{1,3})?(\d{1,2})?(\d+)?$/, '$1 $2 $3 $4').trim();
  const code = callingCodeOf(country);
  const groups = new rules.AsYouType().input(code + digits).replace(/[^\d+]+/g, ' ');
  // Some countries share a calling code and are told apart by the first digits, which may stand in one group with it.
  return groups.startsWith(`${code} `) ? groups.slice(code.length).trim() : digits;
};

/** How a stored number is shown: "+7 900 000 00 02". What is no number is shown by its digits. */
export const toInternationalPhone = (text: string) => {
  const digits = digitsOf(text);
  if (!digits) return '';
  const rules = phoneRules();
  if (rules) return rules.parsePhoneNumberFromString(`+${digits}`)?.formatInternational() ?? digits;
  return digits.startsWith('7') ? `+7 ${groupDigits(digits.slice(1), 'RU')}` : `+${digits}`;
};
