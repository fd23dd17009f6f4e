import { StyleSheet, View } from 'react-native';
import { Palette } from '../../app/theme';
import { CheckboxButton } from '../../ui';

export type Option<Value> = Readonly<{ value: Value; label: string }>;

/** One under another, or beside each other over the whole width. */
export type OptionLayout = 'column' | 'spread';

type OptionButtonsProps<Value> = {
  options: readonly Option<Value>[];
  /** The values that are marked. */
  chosen: readonly unknown[];
  /** Told whether the option was marked. The caller decides what the press changes, and passes it back. */
  onPress: (value: Value, checked: boolean) => void;
  /** Without one, the buttons are laid out by what is around them. */
  layout?: OptionLayout;
};

/** A pill for each option. */
export const OptionButtons = <Value,>({ options, chosen, onPress, layout }: OptionButtonsProps<Value>) => {
  const buttons = options.map(({ value, label }) => {
    const checked = chosen.includes(value);
    return (
      <CheckboxButton
        key={label}
        text={label}
        checked={checked}
        onPress={() => onPress(value, checked)}
        style={layout === 'column' && styles.rim}
      />
    );
  });
  return layout ? <View style={styles[layout]}>{buttons}</View> : buttons;
};

const styles = StyleSheet.create({
  column: {},
  // In a column the pills touch, so that no press falls between them, but are seen apart.
  rim: { borderWidth: 2, borderColor: Palette.White() },
  spread: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'space-between', gap: 10 },
});
