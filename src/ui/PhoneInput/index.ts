export { PhoneInput, type PhoneInputProps } from './PhoneInput';
export { type PhoneInputValue, stringToPhoneInputValue, toInternationalPhone } from './phoneNumber';
export { usePhoneRules } from './phoneRules';
