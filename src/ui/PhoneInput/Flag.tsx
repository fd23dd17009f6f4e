import type { CountryCode } from 'libphonenumber-js/min';
import { useState } from 'react';
import { Text } from '../Text';
import { flagFont } from './flagFont';

const LETTER_A = 0x41;
const FLAG_LETTER_A = 0x1f1e6;

/** A flag is the two letters of its country, written with the letters made for it. */
const flagOf = (country: CountryCode) =>
  String.fromCodePoint(...[...country].map((letter) => letter.charCodeAt(0) - LETTER_A + FLAG_LETTER_A));

export const Flag = ({ country }: { country: CountryCode }) => {
  const [fontFamily] = useState(flagFont);
  return (
    <Text aria-hidden fontSize={20} style={fontFamily ? { fontFamily } : undefined}>
      {flagOf(country)}
    </Text>
  );
};
