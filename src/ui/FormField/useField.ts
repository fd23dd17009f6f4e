import { createContext, type RefObject, useId, useRef } from 'react';
import type { TextInput } from 'react-native';

type Field = {
  input: RefObject<TextInput | null>;
  /** For whatever in the field has the focus: whether it is wrong, and the message that says why. */
  state: object;
};

/** The field that a text input stands in. */
export const FieldContext = createContext<Field | undefined>(undefined);

/** Ties the frame, the label and the message of a field to the text input that it may hold. */
export const useField = ({ invalid, hasMessage }: { invalid: boolean; hasMessage: boolean }) => {
  const input = useRef<TextInput>(null);
  const messageId = useId();
  const describedBy: object = { 'aria-describedby': hasMessage ? messageId : undefined };
  const field: Field = { input, state: { 'aria-invalid': invalid || undefined, ...describedBy } };
  return {
    field,
    messageId,
    describedBy,
    /** Props of the label and the frame: a press on them puts the focus into the input. */
    forInput: {
      onStartShouldSetResponder: () => input.current !== null,
      onResponderRelease: () => input.current?.focus(),
    },
  };
};
