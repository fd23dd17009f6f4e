/*
 * Shows a number as editable text in the framed field. `useNumberInput` keeps the text and applies
 * the bounds, while this component shares out the props between the frame and the input. Each
 * typed change goes through `handleChangeText`; Enter and leaving the field both end in
 * `handleBlur`.
 */
import { FormFieldUnderlay, type FormFieldUnderlayProps } from '../FormField';
import { hasKeyboard } from '../ListRow';
import { BaseTextInput, type BaseTextInputProps, inputArea } from './BaseTextInput';
import { type NumberInputSettings, useNumberInput } from './useNumberInput';

/**
 * `onBlur` comes from the settings and not from the text input: callers get just the text that the
 * field is left with.
 */
export type NumberInputProps = NumberInputSettings &
  Omit<BaseTextInputProps, keyof NumberInputSettings | 'style' | 'onLayout'> &
  Omit<FormFieldUnderlayProps, 'ref' | 'onBlur' | 'onPress' | 'children' | 'labelStyle' | 'centerContentVertically'>;

export const NumberInput = ({
  type,
  value,
  minValue,
  maxValue,
  onChange,
  onBlur,
  label,
  leftIcon,
  rightIcon,
  leftComponent,
  rightComponent,
  boxStyle,
  valueWrapperStyle,
  appearance,
  onLayout,
  disabled = false,
  invalid,
  invalidMessage,
  ...props
}: NumberInputProps) => {
  const { text, handleChangeText, handleBlur } = useNumberInput({
    type,
    value,
    minValue,
    maxValue,
    onChange,
    onBlur,
  });
  // In the input below, `value`, `editable` and the hook's handlers follow the spread, so callers
  // can't replace them; `onSubmitEditing` and `blurOnSubmit` precede it and can be replaced.
  return (
    <FormFieldUnderlay
      label={label}
      leftIcon={leftIcon}
      rightIcon={rightIcon}
      leftComponent={leftComponent}
      rightComponent={rightComponent}
      boxStyle={boxStyle}
      valueWrapperStyle={[inputArea, valueWrapperStyle]}
      appearance={appearance}
      onLayout={onLayout}
      disabled={disabled}
      invalid={invalid}
      invalidMessage={invalidMessage}
      centerContentVertically
    >
      <BaseTextInput
        aria-label={label}
        // Enter takes the number, and leaves the field only where that closes an on-screen keyboard.
        onSubmitEditing={handleBlur}
        blurOnSubmit={!hasKeyboard()}
        {...props}
        editable={!disabled}
        value={text}
        autoCorrect={false}
        autoCapitalize="none"
        keyboardType={type === 'decimal' ? 'decimal-pad' : 'numeric'}
        onChangeText={handleChangeText}
        onBlur={handleBlur}
      />
    </FormFieldUnderlay>
  );
};
