export { BaseTextInput, type BaseTextInputProps } from './BaseTextInput';
export { Input, type InputProps } from './Input';
export { NumberInput, type NumberInputProps } from './NumberInput';
