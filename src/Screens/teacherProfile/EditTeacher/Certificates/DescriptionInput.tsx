import { StyleSheet, View } from 'react-native';
import { Input } from '../../../../ui';

type DescriptionInputProps = { value: string; onChangeText: (text: string) => void; invalidMessage: string };

export const DescriptionInput = (props: DescriptionInputProps) => (
  <View>
    <Input
      {...props}
      label="Описание документа"
      placeholder="Укажите описание документа"
      autoCapitalize="sentences"
      multiline
      autoGrow
      inputStyle={styles.text}
    />
  </View>
);

const styles = StyleSheet.create({ text: { height: 90 } });
