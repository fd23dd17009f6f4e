export { PhoneInput, type PhoneInputProps } from './PhoneInput';
export { type PhoneInputValue, stringToPhoneInputValue } from './phoneNumber';
