export { AnimateIcon } from './AnimateIcon';
export { FormFieldInvalidMessage } from './FormFieldInvalidMessage';
export { FormFieldUnderlay, type FormFieldUnderlayProps } from './FormFieldUnderlay';
export { FormFieldUnderlayBase, type FormFieldUnderlayBaseProps } from './FormFieldUnderlayBase';
export { Label } from './Label';
export { FieldContext } from './useField';
