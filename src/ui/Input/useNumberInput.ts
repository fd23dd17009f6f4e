import { useState } from 'react';

/** The part of the blur event that callers read. */
type LeavingEvent = { nativeEvent: { text: string } };

export type NumberInputSettings = {
  type?: 'integer' | 'decimal';
  value?: number | null;
  /** Applied when the field is left, so that typing towards a valid number is never disturbed. */
  minValue?: number;
  maxValue?: number;
  /** Receives the typed number, 0 for an emptied field. */
  onChange?: (value: number) => void;
  /** Receives the text that the field is left with. */
  onBlur?: (event: LeavingEvent) => void;
};

const SAFE_DIGITS = 15;

const cleaned = (typed: string, type: 'integer' | 'decimal', signed: boolean) => {
  const [whole = '', ...fractions] = typed.replace(/[^\d.,]/g, '').split(/[.,]/);
  const sign = signed && typed.trim().startsWith('-') ? '-' : '';
  const digits = whole.slice(0, SAFE_DIGITS).replace(/^0+(?=\d)/, '');
  if (type === 'decimal') return sign + digits + (fractions.length > 0 ? `,${fractions.join('')}` : '');
  // A whole number keeps a typed comma too: without it, the digits typed next would join those before.
  return sign + digits + (/\d[.,]/.test(typed) ? ',' : '');
};

const textToNumber = (text: string) => Number(text.replace(',', '.')) || 0;
const numberToText = (value: number | null | undefined) =>
  typeof value === 'number' && Number.isFinite(value) ? String(value).replace('.', ',') : '';

const ANY_VALUE = Symbol('compare the text with the next value');

/** What a numeric field shows and reports. The text follows `value`, but stays as typed while it says the same number. */
export const useNumberInput = ({
  type = 'integer',
  value,
  minValue = Number.NEGATIVE_INFINITY,
  maxValue = Number.POSITIVE_INFINITY,
  onChange,
  onBlur,
}: NumberInputSettings) => {
  const [text, setText] = useState(() => numberToText(value));
  const [shownValue, setShownValue] = useState<typeof value | typeof ANY_VALUE>(value);
  // NaN is no other value than NaN: that would be drawn again without end.
  if (!Object.is(shownValue, value)) {
    setShownValue(value);
    if (textToNumber(text) !== value) setText(numberToText(value));
  }

  const handleChangeText = (typed: string) => {
    const next = cleaned(typed, type, minValue < 0);
    setText(next);
    onChange?.(textToNumber(next));
  };

  const handleBlur = () => {
    const typed = textToNumber(text);
    const bounded = Math.min(Math.max(typed, minValue), maxValue);
    const final = text && bounded !== typed ? numberToText(bounded) : text.replace(/,$/, '');
    if (final !== text) handleChangeText(final);
    // The caller may answer with the very value that it had, and the typed text has to give way to it.
    if (value !== undefined) setShownValue(ANY_VALUE);
    onBlur?.({ nativeEvent: { text: final } });
  };

  return { text, handleChangeText, handleBlur };
};
