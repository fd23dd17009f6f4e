import { View } from 'react-native';
import { Radio, Text } from '../../ui';

type RadioGroupProps<Value> = {
  question: string;
  options: readonly { value: Value; text: string }[];
  /** No option, when nothing is chosen yet. */
  chosen?: Value;
  onChoose: (value: Value) => void;
};

/** A question and its possible answers. A press on the given answer counts too. */
export const RadioGroup = <Value extends string | number | boolean>({
  question,
  options,
  chosen,
  onChoose,
}: RadioGroupProps<Value>) => (
  <View role="radiogroup" aria-label={question.replace('\n', ' ')}>
    <Text fontStyle="medium" lineHeight={22} style={{ marginBottom: 5 }}>
      {question}
    </Text>
    {options.map(({ value, text }) => (
      <Radio
        key={String(value)}
        checked={value === chosen}
        onPress={() => onChoose(value)}
        style={{ paddingVertical: 8 }}
      >
        {text}
      </Radio>
    ))}
  </View>
);
