/*
 * Shows the controls that are switched or picked by a press. The live ones sit in Kept, because
 * they only report a press and are told their state from outside.
 */
import { Checkbox, CheckboxButton, Radio, Switch } from '../../src/ui';
import { Kept, nothing, type States } from '../exhibit';

/**
 * A toggle passes on the opposite of its kept value. Radio keeps the text of the chosen place
 * instead, so choosing one unchecks the other. The disabled ones have a fixed value.
 */
export const states: States = {
  Checkbox: (
    <Kept from={true}>
      {(checked, change) => (
        <Checkbox checked={checked} onPress={() => change(!checked)}>
          Занятия онлайн
        </Checkbox>
      )}
    </Kept>
  ),
  'Checkbox, disabled': (
    <Checkbox checked disabled onPress={nothing}>
      Занятия онлайн
    </Checkbox>
  ),
  Radio: (
    <Kept from="у ученика">
      {(place, change) =>
        ['у ученика', 'у репетитора'].map((text) => (
          <Radio key={text} checked={text === place} onPress={() => change(text)}>
            {text}
          </Radio>
        ))
      }
    </Kept>
  ),
  CheckboxButton: (
    <Kept from={true}>
      {(checked, change) => <CheckboxButton text="Будни" checked={checked} onPress={() => change(!checked)} />}
    </Kept>
  ),
  Switch: (
    <Kept from={true}>
      {(value, change) => <Switch label="Принимать заявки" value={value} onPress={() => change(!value)} />}
    </Kept>
  ),
  'Switch, disabled': <Switch label="Принимать заявки" value={false} disabled />,
};
