import { StyleSheet, View } from 'react-native';
import { mediaQueries } from '../../app/theme';
import { AwayConditions } from '../../enums';
import { Dropdown, NumberInput, Text, useMediaQuery } from '../../ui';

const CONDITIONS = [
  { condition: AwayConditions.ANY_AREA, name: 'в любой район' },
  { condition: AwayConditions.TEACHER_AREA, name: 'в пределах своего района' },
  { condition: AwayConditions.WITH_CONDITIONS, name: 'условия по времени' },
];

type Terms = { awayConditions: AwayConditions; awayConditionsTime?: number | null };

type AwayConditionsSelectProps<Place extends Terms> = {
  /** The teaching place, or any other record with these two fields: the rest of it is reported as it came. */
  value: Place;
  onChange: (value: Place) => void;
  awayConditionsInvalidMessage?: string;
  awayConditionsTimeInvalidMessage?: string;
};

/** On what terms a teacher goes to his pupils. */
export const AwayConditionsSelect = <Place extends Terms>({
  value,
  onChange,
  awayConditionsInvalidMessage,
  awayConditionsTimeInvalidMessage,
}: AwayConditionsSelectProps<Place>) => {
  const { desktop } = useMediaQuery(mediaQueries);
  const field = desktop && styles.half;
  return (
    <View style={desktop ? styles.row : styles.column}>
      <View style={field}>
        <Dropdown
          label="Условия выезда к ученикам"
          placeholder="выберите условия выезда"
          options={CONDITIONS}
          getTitle={({ name }) => name}
          selected={CONDITIONS.findIndex(({ condition }) => condition === value.awayConditions)}
          onSelect={(_index, { condition }) =>
            onChange({ ...value, awayConditions: condition, awayConditionsTime: null })
          }
          invalidMessage={awayConditionsInvalidMessage}
        />
      </View>
      {value.awayConditions === AwayConditions.WITH_CONDITIONS && (
        <View style={field}>
          <NumberInput
            label="Время на дорогу (не более)"
            value={value.awayConditionsTime ?? 0}
            minValue={0}
            onChange={(minutes) => onChange({ ...value, awayConditionsTime: minutes })}
            rightComponent={
              <Text appearance="secondary" selectable={false} style={styles.unit}>
                минут
              </Text>
            }
            invalidMessage={awayConditionsTimeInvalidMessage}
          />
        </View>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-between' },
  column: { gap: 15 },
  half: { width: '49%' },
  unit: { marginRight: 15 },
});
