/*
 * Keeps the country and text being typed in its own state and tells the parent the whole number,
 * or null. An edit goes through typeInto, a picked country through the picker, and both end in
 * change, which stores the field and reports it. The way back is handled while drawing: another
 * value, newly loaded rules or another default country may replace or regroup the field, but the
 * echo of its own report leaves it alone.
 */
import type { CountryCode } from 'libphonenumber-js/min';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import type { TextInputProps, TextStyle, ViewStyle } from 'react-native';
import { FormFieldUnderlay, type FormFieldUnderlayProps } from '../FormField';
import { BaseTextInput } from '../Input';
import { CountryButton } from './CountryButton';
import { fieldFor, numberOf, type PhoneField, typeInto } from './phoneField';
import { compact, type PhoneInputValue, stringToPhoneInputValue } from './phoneNumber';
import { usePhoneRules } from './phoneRules';
import { useCountryPicker } from './useCountryPicker';

export type PhoneInputProps = Pick<
  FormFieldUnderlayProps,
  'label' | 'appearance' | 'boxStyle' | 'disabled' | 'invalid' | 'invalidMessage' | 'onLayout'
> &
  Pick<TextInputProps, 'autoFocus' | 'onFocus' | 'onKeyPress' | 'onSubmitEditing'> & {
    /** The stored number: "+" and digits. */
    value?: string | PhoneInputValue | null;
    /** Receives the whole number after each change, null while it is none. */
    onChange?: (value: PhoneInputValue | null) => void;
    /** Shown until a number tells another. */
    defaultCountry?: CountryCode;
  };

const area: ViewStyle = {
  alignSelf: 'stretch',
  paddingHorizontal: 0,
  marginVertical: 5,
  flexDirection: 'row',
  alignItems: 'center',
};
const input: TextStyle = { flex: 1, height: 38, minWidth: 0, paddingHorizontal: 10 };

export const PhoneInput = ({
  value,
  onChange,
  defaultCountry = 'RU',
  disabled = false,
  autoFocus,
  onFocus,
  onKeyPress,
  onSubmitEditing,
  label,
  ...chrome
}: PhoneInputProps) => {
  const rules = usePhoneRules();
  const held = typeof value === 'string' ? value : value?.phoneNumber;
  const [field, setField] = useState<PhoneField>(
    () => (held && fieldFor(held)) || { country: defaultCountry, text: '' },
  );
  // From the first edit on, a stored value replaces the field only if it holds another number.
  const [isEdited, setIsEdited] = useState(false);

  const [seen, setSeen] = useState({ held, rules, defaultCountry });
  // React allows a component to set its own state while drawing and draws it again at once, so the
  // old field is never shown. Without updating seen here the condition would hold each time and
  // the drawing would not end.
  if (seen.held !== held || seen.rules !== rules || seen.defaultCountry !== defaultCountry) {
    setSeen({ held, rules, defaultCountry });
    const stored = held ? fieldFor(held) : undefined;
    // After the last digit of 916 123 45 67 the parent hands +79161234567 back. That equals the
    // field's own number, so it is no news and the text stays as typed. The empty value that
    // follows an unfinished number gives no stored field, which keeps the digits too.
    const isNews = seen.held !== held && stored && numberOf(stored) !== numberOf(field);
    if (stored && (isNews || !isEdited)) setField(stored);
    else if (seen.rules !== rules) setField(typeInto(field, field.text));
    else if (seen.defaultCountry !== defaultCountry && !field.text) setField({ country: defaultCountry, text: '' });
  }

  const reported = useRef<{ field: PhoneField; value: PhoneInputValue | null }>(undefined);
  const report = (changed: PhoneField) => {
    const number = numberOf(changed);
    const known = typeof value === 'string' ? value : value && compact(value.phoneNumber);
    // A space typed behind a stored number changes the text but not the number, so the parent
    // isn't told again.
    if (number === known) return;
    reported.current = { field: changed, value: stringToPhoneInputValue(number) };
    onChange?.(reported.current.value);
  };
  const change = (changed: PhoneField) => {
    setField(changed);
    setIsEdited(true);
    report(changed);
  };

  // What was typed before the rules came may prove to be no number after all, or to be one. Judged is what was reported
  // last: it may be newer than what is drawn.
  const judgeAgain = useEffectEvent(() => {
    if (!reported.current) return;
    const { field: typed, value: told } = reported.current;
    // With BY as the default country, 291234567 typed before the rules has no calling code yet and
    // is reported as null. Read again with the rules it is +375291234567, which is then reported.
    const judged = typeInto(typed, typed.text);
    if (stringToPhoneInputValue(numberOf(judged))?.phoneNumber !== told?.phoneNumber) report(judged);
  });
  useEffect(() => {
    if (rules) judgeAgain();
  }, [rules]);

  const { open, picker } = useCountryPicker({
    selected: field.country,
    // With an empty field before them the digits count as typed at the end, so they are grouped in
    // the new country's way. Only the text is taken over: the chosen country stands even if
    // typeInto reads another one from the number.
    onSelect: (country) => change({ country, text: typeInto({ country, text: '' }, field.text).text }),
  });

  return (
    <>
      <FormFieldUnderlay {...chrome} label={label} disabled={disabled} valueWrapperStyle={area} centerContentVertically>
        <CountryButton country={field.country} disabled={disabled} onPress={open} />
        <BaseTextInput
          aria-label={label ?? 'Номер телефона'}
          placeholder="номер телефона"
          value={field.text}
          onChangeText={(typed) => change(typeInto(field, typed))}
          onBlur={() => setField(typeInto(field, field.text))}
          autoFocus={autoFocus}
          onFocus={onFocus}
          onKeyPress={onKeyPress}
          onSubmitEditing={onSubmitEditing}
          blurOnSubmit={!onSubmitEditing}
          editable={!disabled}
          inputMode="tel"
          autoComplete="tel"
          textContentType="telephoneNumber"
          autoCorrect={false}
          style={input}
        />
      </FormFieldUnderlay>
      {picker}
    </>
  );
};
