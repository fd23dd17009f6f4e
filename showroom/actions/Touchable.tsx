/*
 * Shows a pressable area when usual, busy and disabled.
 */
import { Text, Touchable } from '../../src/ui';
import { nothing, type States } from '../exhibit';

const content = <Text>Строка, которую можно нажать</Text>;

/**
 * Busy keeps its onPress, disabled has none.
 */
export const states: States = {
  usual: <Touchable onPress={nothing}>{content}</Touchable>,
  busy: (
    <Touchable busy onPress={nothing}>
      {content}
    </Touchable>
  ),
  disabled: <Touchable disabled>{content}</Touchable>,
};
