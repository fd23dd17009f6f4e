import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Palette, uiProperties } from '../../app/theme';
import { Modal } from '../Modal';
import { Text } from '../Text';
import { Touchable } from '../Touchable';
import type { PickerProps } from './types';

const TextButton = ({ title, onPress }: { title: string; onPress: () => void }) => (
  <Touchable onPress={onPress} style={styles.button}>
    <Text fontStyle="medium" color={Palette.Primary()}>
      {title}
    </Text>
  </Touchable>
);

/** A dialog around a picker, whose value counts only once it is confirmed. */
export const PickerDialog = ({ children, ...props }: PickerProps & { children: ReactNode }) => (
  <Modal
    visible={props.isOpen}
    onRequestClose={props.onClose}
    contentContainerStyle={styles.centred}
    aria-label={props['aria-label']}
  >
    <View style={styles.panel}>
      {children}
      <View style={styles.buttons}>
        <TextButton title="Отмена" onPress={props.onClose} />
        <TextButton title="Готово" onPress={() => props.onChoose(props.value)} />
      </View>
    </View>
  </Modal>
);

const styles = StyleSheet.create({
  centred: { alignItems: 'center', justifyContent: 'center' },
  panel: { maxHeight: '100%', padding: 5, borderRadius: uiProperties.roundness.card, backgroundColor: Palette.White() },
  buttons: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-evenly', height: 60 },
  button: { padding: 15 },
});
