import { StyleSheet } from 'react-native';
import { Input, Text } from '../../../ui';

const LONGEST = 2000;

type CommentInputProps = {
  value: string;
  placeholder: string;
  onChange: (value: string) => void;
  invalidMessage?: string;
};

export const CommentInput = ({ value, placeholder, onChange, invalidMessage }: CommentInputProps) => (
  <>
    <Input
      aria-label="Комментарий"
      multiline
      autoGrow
      value={value}
      placeholder={placeholder}
      onChangeText={onChange}
      maxLength={LONGEST}
      invalid={!!invalidMessage}
      invalidMessage={invalidMessage}
      inputStyle={styles.input}
    />
    <Text appearance="secondary" fontSize={11} textAlign="right">
      {`${value.length} из ${LONGEST}`}
    </Text>
  </>
);

const styles = StyleSheet.create({ input: { height: 120 } });
