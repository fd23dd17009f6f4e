import { StyleSheet, View } from 'react-native';
import { Palette } from '../../app/theme';

export const SideBarDivider = () => <View style={styles.line} />;

const styles = StyleSheet.create({
  line: { borderBottomColor: Palette.Gray210(0.7), borderBottomWidth: 1, marginLeft: -10, marginVertical: 20 },
});
