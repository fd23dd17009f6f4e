import type { CountryCode } from 'libphonenumber-js/min';
import { callingCodeOf, compact, digitsOf, groupDigits, readPhone } from './phoneNumber';

/** What the field shows. A text with "+" is a whole number whose country isn't known yet. */
export type PhoneField = { country?: CountryCode; text: string };

/** The compact international number: "+" and digits. */
export const numberOf = ({ country, text }: PhoneField) =>
  !country || text.startsWith('+') ? compact(text) : callingCodeOf(country) + digitsOf(text);

/** A whole number taken apart into country and grouped digits, if it is valid. */
export const fieldFor = (number: string, country?: CountryCode): PhoneField | undefined => {
  const phone = readPhone(number, country);
  if (!phone) return undefined;
  return phone.country
    ? { country: phone.country, text: groupDigits(phone.national, phone.country) }
    : { country: undefined, text: phone.phoneNumber };
};

/**
 * The field after an edit. Whole numbers come with a calling code or a dialling prefix, by pasting, filling in or
 * habit ("8 916 …"), and are taken apart. Digits are grouped while typing at the end; within the text that would
 * throw the caret about, so there they stay as typed until the field is left.
 */
export const typeInto = (field: PhoneField, typed: string): PhoneField => {
  const digits = digitsOf(typed);
  const country = field.country ?? 'RU';
  if (typed.trim().startsWith('+')) return fieldFor(typed, country) ?? { ...field, text: `+${digits}` };
  const phone = readPhone(typed, country);
  if (phone && phone.national !== digits) return fieldFor(typed, country) ?? field;
  const isAtEnd = typed.startsWith(field.text) || field.text.startsWith(typed);
  return { country, text: isAtEnd ? groupDigits(digits, country) : typed.replace(/[^\d ]/g, '') };
};
