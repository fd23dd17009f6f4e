/*
 * Sets the message passed as children in red beside an alert icon. The text may shrink, so a long
 * message wraps within the row instead of running past its edge.
 */
import { mdiAlertCircle } from '@mdi/js';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Palette } from '../../../app/theme';
import { Icon, Text } from '../../../ui';

/** What the server finds wrong in a section. */
export const InvalidMessage = ({ children }: { children: ReactNode }) => (
  <View style={styles.row}>
    <Icon path={mdiAlertCircle} color={Palette.Danger()} />
    <Text color={Palette.Danger()} lineHeight={24} style={styles.text}>
      {children}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 8, marginBottom: 10 },
  text: { flexShrink: 1 },
});
