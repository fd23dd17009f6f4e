import { type Ref, useEffect, useImperativeHandle, useRef } from 'react';
import { type StyleProp, StyleSheet, type TextInput, type TextStyle } from 'react-native';
import { FormFieldUnderlay, type FormFieldUnderlayProps } from '../FormField';
import { hasKeyboard } from '../ListRow';
import { BaseTextInput, type BaseTextInputProps, inputArea } from './BaseTextInput';
import { useAutoGrowingInput } from './useAutoGrowingInput';
import { useContentHeight } from './useContentHeight';

type Chrome = Pick<
  FormFieldUnderlayProps,
  | 'label'
  | 'labelStyle'
  | 'leftIcon'
  | 'rightIcon'
  | 'leftComponent'
  | 'rightComponent'
  | 'appearance'
  | 'invalid'
  | 'invalidMessage'
  | 'onLayout'
  | 'boxStyle'
  | 'disabled'
>;

export type InputProps = Omit<BaseTextInputProps, 'style' | 'onLayout'> &
  Chrome & {
    /** A `height` here makes a tall field whose icons and text stand at the top. */
    inputStyle?: StyleProp<TextStyle>;
    /** A multi-line field that grows with its text, up to `maxGrowHeight`. */
    autoGrow?: boolean;
    maxGrowHeight?: number;
    ref?: Ref<TextInput>;
  };

/** Before that the screen is still moving in, and the keyboard would disturb it. */
const AUTO_FOCUS_DELAY = 150;

export const Input = ({
  label,
  labelStyle,
  leftIcon,
  rightIcon,
  leftComponent,
  rightComponent,
  appearance,
  invalid,
  invalidMessage,
  onLayout,
  boxStyle,
  disabled = false,
  editable = !disabled,
  inputStyle,
  autoGrow = false,
  maxGrowHeight,
  autoFocus,
  onFocus,
  ref,
  ...props
}: InputProps) => {
  const input = useRef<TextInput>(null);
  useImperativeHandle<TextInput | null, TextInput | null>(ref, () => input.current);
  const grows = autoGrow && Boolean(props.multiline);
  const styles = useAutoGrowingInput({ autoGrow: grows, maxGrowHeight, inputStyle, boxStyle });
  useContentHeight(input, grows, props.value);
  const centred = StyleSheet.flatten(inputStyle)?.height === undefined;

  // Whoever has been here already may have gone on: the focus isn't taken from him.
  const hadFocus = useRef(false);
  useEffect(() => {
    if (!autoFocus) return;
    const timer = setTimeout(() => {
      if (!hadFocus.current) input.current?.focus();
    }, AUTO_FOCUS_DELAY);
    return () => clearTimeout(timer);
  }, [autoFocus]);

  return (
    <FormFieldUnderlay
      label={label}
      labelStyle={labelStyle}
      leftIcon={leftIcon}
      rightIcon={rightIcon}
      leftComponent={leftComponent}
      rightComponent={rightComponent}
      appearance={appearance}
      invalid={invalid}
      invalidMessage={invalidMessage}
      onLayout={onLayout}
      disabled={disabled}
      boxStyle={styles.boxStyle}
      valueWrapperStyle={inputArea}
      centerContentVertically={centred}
    >
      <BaseTextInput
        aria-label={label}
        autoCapitalize="none"
        // Enter leaves the field only where that closes an on-screen keyboard.
        blurOnSubmit={!props.multiline && !hasKeyboard()}
        {...props}
        onFocus={(event) => {
          hadFocus.current = true;
          onFocus?.(event);
        }}
        ref={input}
        editable={editable}
        autoCorrect={false}
        textAlignVertical={centred ? 'center' : 'top'}
        style={styles.inputStyle}
      />
    </FormFieldUnderlay>
  );
};
