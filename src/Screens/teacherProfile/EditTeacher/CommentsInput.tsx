import { StyleSheet, View } from 'react-native';
import { Input } from '../../../ui';

/** What the teacher may add to an entry in his own words. */
export const CommentsInput = ({ value, onChangeText }: { value: string; onChangeText: (text: string) => void }) => (
  <View>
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
  </View>
);

const styles = StyleSheet.create({ text: { height: 100 } });
