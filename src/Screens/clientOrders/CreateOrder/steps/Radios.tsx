import { StyleSheet, View, type ViewStyle } from 'react-native';
import { mediaQueries } from '../../../../app/theme';
import { Radio, type StyleSets, useMediaQuery, useShownView } from '../../../../ui';

export type RadioOption<Value> = { readonly value: Value; readonly label: string };

type RadiosProps<Value> = {
  options: readonly RadioOption<Value>[];
  value: Value;
  /** Called for the chosen one too. */
  onPick: (value: Value) => void;
  /** The next question comes with the answer. */
  leadsOn?: boolean;
};

/** One answer of a few, one under another. */
export const Radios = <Value,>({ options, value: chosen, onPick, leadsOn }: RadiosProps<Value>) => {
  // Where there is more to the step, it opens at its top.
  const answer = useShownView(!!leadsOn);
  return options.map(({ value, label }) => {
    const checked = value === chosen;
    return (
      <Radio
        key={label}
        ref={checked ? answer : undefined}
        leadsOn={leadsOn}
        checked={checked}
        onPress={() => onPick(value)}
      >
        {label}
      </Radio>
    );
  });
};

type RadioColumnsProps<Value> = Omit<RadiosProps<Value>, 'options'> & {
  columns: readonly (readonly RadioOption<Value>[])[];
  /** On wide screens the columns stand beside each other too, instead of one under another. */
  alwaysBeside?: boolean;
};

/** The same for many options: in columns that share a phone's width. */
export const RadioColumns = <Value,>({ columns, alwaysBeside = false, ...radios }: RadioColumnsProps<Value>) => {
  const { select, mobile } = useMediaQuery(mediaQueries);
  return (
    <View style={(mobile || alwaysBeside) && styles.beside}>
      {columns.map((options) => (
        <View key={options[0]?.label} style={select(columnStyles)}>
          <Radios options={options} {...radios} />
        </View>
      ))}
    </View>
  );
};

const columnStyles: StyleSets<ViewStyle> = { mobile: { width: '50%' }, desktop: { width: 135 } };

const styles = StyleSheet.create({ beside: { flexDirection: 'row' } });
