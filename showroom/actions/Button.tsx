/*
 * Shows Button in its appearances and in the states where it cannot act.
 */
import { Button, Text } from '../../src/ui';
import { nothing, type States } from '../exhibit';

/**
 * One element serves several states, so only the button around it differs.
 */
const further = <Text>Далее</Text>;

/**
 * Loading and disabled get no onPress; the long text shows what happens when a label outgrows the
 * stage.
 */
export const states: States = {
  primary: <Button onPress={nothing}>{further}</Button>,
  secondary: (
    <Button appearance="secondary" onPress={nothing}>
      {further}
    </Button>
  ),
  light: (
    <Button appearance="light" onPress={nothing}>
      {further}
    </Button>
  ),
  transparent: (
    <Button appearance="transparent" onPress={nothing}>
      {further}
    </Button>
  ),
  loading: <Button loading>{further}</Button>,
  disabled: <Button disabled>{further}</Button>,
  'a long text': (
    <Button onPress={nothing}>
      <Text>Отправить заявку всем выбранным репетиторам по математике и физике в вашем районе</Text>
    </Button>
  ),
};
