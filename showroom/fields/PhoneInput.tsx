/*
 * Shows the phone field for numbers from different countries.
 */
import { PhoneInput, type PhoneInputValue } from '../../src/ui';
import { Kept, type States } from '../exhibit';

/**
 * Starts from a string, a PhoneInputValue or null for none, and then keeps whatever form the field
 * hands to onChange.
 */
const field = (props: Parameters<typeof PhoneInput>[0], from: string | PhoneInputValue | null = null) => (
  <Kept from={from}>
    {(value, change) => <PhoneInput label="Телефон" {...props} value={value} onChange={change} />}
  </Kept>
);

export const states: States = {
  empty: field({}),
  filled: field({}, '+79000000002'),
  'from abroad': field({}, '+37412345678'),
  invalid: field({ invalid: true, invalidMessage: 'Такого номера нет' }, '+79000000002'),
  disabled: field({ disabled: true }, '+79000000002'),
};
