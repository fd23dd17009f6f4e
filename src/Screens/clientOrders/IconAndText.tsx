import { StyleSheet, View } from 'react-native';
import { Icon, Text } from '../../ui';

type IconAndTextProps = { icon: string; text: string; color: string; selectable?: boolean };

/** What stands on the buttons for an order's teacher. */
export const IconAndText = ({ icon, text, color, selectable }: IconAndTextProps) => (
  <View style={styles.row}>
    <Icon path={icon} size={20} color={color} />
    {/* On the narrowest phones a second line, which the buttons have just room for. */}
    <Text
      selectable={selectable}
      numberOfLines={2}
      lineHeight={17}
      textAlign="center"
      color={color}
      style={styles.text}
    >
      {text}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 7, maxWidth: '100%' },
  text: { flexShrink: 1 },
});
