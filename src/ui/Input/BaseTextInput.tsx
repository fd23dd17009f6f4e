import { type Ref, use, useImperativeHandle, useRef } from 'react';
import { Platform, StyleSheet, TextInput, type TextInputProps, type ViewStyle } from 'react-native';
import { Palette, uiProperties } from '../../app/theme';
import { FieldContext } from '../FormField';
import { drawnFont } from '../Text';

export type BaseTextInputProps = Omit<TextInputProps, 'placeholderTextColor'> & { ref?: Ref<TextInput> };

const styles = StyleSheet.create({
  input: {
    ...drawnFont('regular'),
    fontSize: 16,
    lineHeight: 22,
    color: Palette.PrimaryTextColor(),
    minHeight: '100%',
    paddingHorizontal: 0,
    ...Platform.select({ ios: { flex: 1, paddingBottom: 5 }, web: { flexGrow: 1 } }),
  },
  multiline: { paddingVertical: uiProperties.inputVerticalIndent },
});

/** For the value area around a text input: all of the field's height takes the press. */
export const inputArea: ViewStyle = { alignSelf: 'stretch' };

/** For an input that can't be edited: presses go to what is around it, and the Tab key passes it by. */
const untouchable: TextInputProps = { pointerEvents: 'none', focusable: false };

/** The platform's text input in the kit's text style. */
export const BaseTextInput = ({ style, ref, ...props }: BaseTextInputProps) => {
  const input = useRef<TextInput>(null);
  const field = use(FieldContext);
  const { editable = true } = props;
  useImperativeHandle<TextInput | null, TextInput | null>(ref, () => input.current);
  useImperativeHandle<TextInput | null, TextInput | null>(field?.input, () => (editable ? input.current : null));
  return (
    <TextInput
      {...field?.state}
      {...(!editable && untouchable)}
      {...props}
      ref={input}
      placeholderTextColor={Palette.Placeholder}
      style={[styles.input, style, props.multiline && styles.multiline]}
    />
  );
};
