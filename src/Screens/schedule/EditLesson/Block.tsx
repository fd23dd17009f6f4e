import type { ReactNode, Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '../../../ui';

type BlockProps = { title?: string; children: ReactNode; ref?: Ref<View> };

/** One part of the form, under its heading. */
export const Block = ({ title, children, ref }: BlockProps) => (
  <View ref={ref} style={styles.block}>
    {title && (
      <Text role="heading" headingLevel={2} fontSize={18} fontStyle="medium">
        {title}
      </Text>
    )}
    {children}
  </View>
);

const styles = StyleSheet.create({ block: { gap: 15 } });
