import { StyleSheet, View, type ViewProps } from 'react-native';
import { CheckboxButton } from '../../ui';

export type Option<Value> = Readonly<{ value: Value; label: string }>;

type OptionButtonsProps<Value> = {
  options: readonly Option<Value>[];
  /** The values that are marked. */
  chosen: readonly unknown[];
  /** Told whether the option was marked. The caller decides what the press changes, and passes it back. */
  onPress: (value: Value, checked: boolean) => void;
};

/** A pill for each option, to be laid out by what is around them. */
export const OptionButtons = <Value,>({ options, chosen, onPress }: OptionButtonsProps<Value>) =>
  options.map(({ value, label }) => {
    const checked = chosen.includes(value);
    return <CheckboxButton key={label} text={label} checked={checked} onPress={() => onPress(value, checked)} />;
  });

/** Options beside each other, spread over the width. */
export const SpreadRow = (props: ViewProps) => <View {...props} style={styles.spread} />;

const styles = StyleSheet.create({
  spread: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'space-between', gap: 10 },
});
