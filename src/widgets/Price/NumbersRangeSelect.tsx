import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { NumberInput, Slider, Text } from '../../ui';

type Range = readonly [lower: number, upper: number];

type NumbersRangeSelectProps = {
  minimumValue: number;
  maximumValue: number;
  min: number;
  max: number;
  minInputLabel: string;
  maxInputLabel: string;
  minInputIcon?: string;
  maxInputIcon?: string;
  step?: number;
  onChange: (range: Range) => void;
};

type FieldProps = {
  value: number;
  minValue: number;
  maxValue: number;
  label: string;
  icon?: string;
  onLeave: (value: number) => void;
};

const Field = ({ value, label, icon, onLeave, ...bounds }: FieldProps) => (
  <View style={styles.field}>
    <NumberInput
      {...bounds}
      aria-label={label}
      value={value}
      leftComponent={
        <Text appearance="secondary" selectable={false} style={styles.caption}>
          {label}
        </Text>
      }
      rightIcon={icon}
      valueWrapperStyle={styles.value}
      onBlur={({ nativeEvent: { text } }) => {
        const typed = Number.parseInt(text, 10);
        onLeave(Number.isNaN(typed) ? value : typed);
      }}
    />
  </View>
);

/**
 * A range of whole numbers, typed or set with a slider. It starts from the owner's range and keeps its own from then on:
 * an owner that puts another one in place gives it a new `key`.
 */
export const NumbersRangeSelect = ({
  minimumValue,
  maximumValue,
  min,
  max,
  minInputLabel,
  maxInputLabel,
  minInputIcon,
  maxInputIcon,
  step = 1,
  onChange,
}: NumbersRangeSelectProps) => {
  const [range, setRange] = useState<Range>([minimumValue, maximumValue]);
  const [lower, upper] = range;
  const set = (next: Range) => {
    setRange(next);
    onChange(next);
  };
  const withSlider =
    (take: (next: Range) => void) =>
    ([newLower = lower, newUpper = upper]: readonly number[]) =>
      take([newLower, newUpper]);
  return (
    <View>
      <View style={styles.fields}>
        <Field
          label={minInputLabel}
          icon={minInputIcon}
          value={lower}
          minValue={min}
          maxValue={maximumValue}
          onLeave={(value) => set([value, upper])}
        />
        <Field
          label={maxInputLabel}
          icon={maxInputIcon}
          value={upper}
          minValue={minimumValue}
          maxValue={max}
          onLeave={(value) => set([lower, value])}
        />
      </View>
      <View style={styles.slider}>
        <Slider
          values={range}
          min={min}
          max={max}
          step={step}
          onValuesChange={withSlider(setRange)}
          onValuesChangeFinish={withSlider(set)}
        />
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  fields: { flexDirection: 'row', gap: 10 },
  field: { flex: 1 },
  caption: { marginLeft: 15 },
  // Five digits fit into half of the narrowest place.
  value: { paddingHorizontal: 5 },
  slider: { flexDirection: 'row', height: 40, marginTop: 15 },
});
