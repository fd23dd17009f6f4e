import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Keyboard, Pressable, TextInput, type TextStyle, type ViewStyle } from 'react-native';
import { AndroidAutoFillManager } from './AndroidAutoFillManager';
import { OTPBox } from './OTPBox';
import { LENGTH, readCode } from './readCode';
import { keepOutOtherKeys, moveCaretToEnd } from './typing';

export type OTPInputProps = {
  /** Receives the four digits, a moment after the last one has shown up in its box. */
  onComplete: (code: string) => void;
  /** Marks a complete code as wrong. */
  invalid?: boolean;
  autoFocus?: boolean;
  disabled?: boolean;
};

const COMPLETION_DELAY = 150;

const row: ViewStyle = {
  flexDirection: 'row',
  justifyContent: 'space-between',
  alignItems: 'center',
  width: 300,
  minWidth: 275,
};
// With smaller letters an iPhone's browser would zoom in on it.
const hidden: TextStyle = { position: 'absolute', opacity: 0, width: 0, height: 0, fontSize: 16 };

/** Four boxes that mirror one invisible text input. */
export const OTPInput = ({ onComplete, invalid = false, autoFocus = false, disabled = false }: OTPInputProps) => {
  const input = useRef<TextInput>(null);
  const [code, setCode] = useState('');
  const [isFocused, setIsFocused] = useState(autoFocus);
  const isComplete = code.length === LENGTH;

  const complete = useEffectEvent(onComplete);
  const pending = useRef(new Set<ReturnType<typeof setTimeout>>()).current;
  useEffect(() => {
    if (code.length < LENGTH) return;
    // An edit in between takes nothing back: the person has seen the full code accepted.
    const timer = setTimeout(() => {
      pending.delete(timer);
      complete(code);
    }, COMPLETION_DELAY);
    pending.add(timer);
  }, [code, pending]);
  useEffect(() => () => pending.forEach(clearTimeout), [pending]);

  useEffect(() => {
    const subscription = Keyboard.addListener('keyboardDidHide', () => input.current?.blur());
    return () => subscription.remove();
  }, []);

  return (
    <Pressable
      role="group"
      aria-label="Код из четырёх цифр"
      tabIndex={-1}
      disabled={disabled}
      onPress={() => input.current?.focus()}
      style={row}
    >
      {Array.from({ length: LENGTH }, (_, position) => (
        <OTPBox
          // biome-ignore lint/suspicious/noArrayIndexKey: a box is its position
          key={position}
          digit={code[position]}
          highlighted={!disabled && (isComplete || (isFocused && code.length === position))}
          invalid={invalid && isComplete}
        />
      ))}
      <TextInput
        ref={input}
        aria-label="Код подтверждения"
        value={code}
        onChangeText={(text) => setCode(readCode(text, code))}
        onKeyPress={keepOutOtherKeys}
        onFocus={(event) => {
          moveCaretToEnd(event);
          setIsFocused(true);
        }}
        onBlur={() => setIsFocused(false)}
        autoFocus={autoFocus}
        editable={!disabled}
        focusable={!disabled}
        inputMode="numeric"
        autoCorrect={false}
        autoComplete="one-time-code"
        textContentType="oneTimeCode"
        contextMenuHidden
        caretHidden
        selectionColor="transparent"
        style={hidden}
      />
      <AndroidAutoFillManager onAutoFill={setCode} />
    </Pressable>
  );
};
