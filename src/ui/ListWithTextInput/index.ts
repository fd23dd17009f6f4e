export { ListWithTextInput, type ListWithTextInputProps } from './ListWithTextInput';
