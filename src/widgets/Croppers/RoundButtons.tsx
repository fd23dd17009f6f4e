/*
 * Lays out round icon buttons in an evenly spaced row, as both croppers need beneath their
 * pictures.
 */
import { StyleSheet, View } from 'react-native';
import { Palette } from '../../app/theme';
import { Icon, Touchable } from '../../ui';

/**
 * The label is the React key as well as the accessible name, so no two buttons of a row may share
 * one.
 */
type RoundButton = { label: string; icon: string; onPress: () => void };

export const RoundButtons = ({ buttons, marginTop }: { buttons: readonly RoundButton[]; marginTop: number }) => (
  <View style={[styles.row, { marginTop }]}>
    {buttons.map(({ label, icon, onPress }) => (
      <Touchable key={label} aria-label={label} onPress={onPress} style={styles.button}>
        <Icon path={icon} size={30} color={Palette.Primary()} />
      </Touchable>
    ))}
  </View>
);

/**
 * The radius is half of the 56, which makes the button a circle; change them together.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-evenly' },
  button: {
    width: 56,
    height: 56,
    borderRadius: 28,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Palette.Gray240(),
  },
});
