import { StyleSheet } from 'react-native';
import { Input } from '../../../ui';

/** What the teacher may add to an entry in his own words. */
export const CommentsInput = ({ value, onChangeText }: { value: string; onChangeText: (text: string) => void }) => (
  <Input
    label="Комментарий"
    placeholder="не обязательно"
    autoCapitalize="sentences"
    multiline
    autoGrow
    inputStyle={styles.text}
    value={value}
    onChangeText={onChangeText}
  />
);

const styles = StyleSheet.create({ text: { height: 100 } });
