import { StyleSheet, View } from 'react-native';
import type { NumberOfTeachers } from '../../../../api';
import { getNumEnding } from '../../../../orderParams';
import { Checkbox, Radio, Text } from '../../../../ui';

/** Said below the answers, which can be chosen without their counts too. */
export const COUNT_FAILURE = 'Не удалось узнать, сколько репетиторов вам подойдет.';

/** Of counts with the same name the last one holds. */
export const getCount = (counts: readonly NumberOfTeachers[], name: string) =>
  counts.filter((count) => count.name === name).at(-1)?.resultsNum ?? 0;

const getNumberOfTeachersText = (count: number) =>
  count ? `${count} ${getNumEnding(count, ['репетитор', 'репетитора', 'репетиторов'])}` : undefined;

type CountedOptionProps = {
  /** Whether others can be chosen beside it, or it leads on to the next question. */
  type: 'checkbox' | 'radio';
  label: string;
  /** How many teachers this answer would leave. Nothing is said of none, nor of an unknown number. */
  count?: number;
  checked: boolean;
  onPress: () => void;
};

/** An answer with the number of teachers whom it would suit. */
export const CountedOption = ({ type, label, count = 0, checked, onPress }: CountedOptionProps) => {
  const countText = getNumberOfTeachersText(count);
  const row = { checked, onPress, style: styles.row };
  const texts = (
    <View style={styles.texts}>
      <Text selectable={false} fontSize={18} lineHeight={28}>
        {label}
      </Text>
      {countText && (
        <Text selectable={false} appearance="secondary">
          {countText}
        </Text>
      )}
    </View>
  );
  return type === 'radio' ? (
    <Radio {...row} leadsOn>
      {texts}
    </Radio>
  ) : (
    <Checkbox {...row}>{texts}</Checkbox>
  );
};

const styles = StyleSheet.create({
  // The rows touch, so that no press falls between them.
  row: { alignItems: 'flex-start', minHeight: 48, paddingVertical: 10 },
  texts: { flexShrink: 1 },
});
