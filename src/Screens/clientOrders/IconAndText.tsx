import { StyleSheet, View } from 'react-native';
import { Icon, Text } from '../../ui';

type IconAndTextProps = { icon: string; text: string; color: string; selectable?: boolean };

/** What stands on the buttons for an order's teacher. */
export const IconAndText = ({ icon, text, color, selectable }: IconAndTextProps) => (
  <View style={styles.row}>
    <Icon path={icon} size={20} color={color} />
    <Text selectable={selectable} numberOfLines={1} color={color} style={styles.text}>
      {text}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 7, maxWidth: '100%' },
  text: { flexShrink: 1 },
});
