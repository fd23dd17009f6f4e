/*
 * Sets one phrase in the appearances and font styles of the text component, so that the
 * differences come from the props alone. The paragraph gets a longer phrase, and the pressed one
 * has a handler that keeps no state.
 */
import { Text } from '../../src/ui';
import { nothing, type States } from '../exhibit';

export const states: States = {
  usual: <Text>Занятия по математике</Text>,
  header: <Text appearance="header">Занятия по математике</Text>,
  secondary: <Text appearance="secondary">Занятия по математике</Text>,
  paragraph: (
    <Text appearance="paragraph">Подготовка к экзамену, два раза в неделю, вечером, у ученика или онлайн</Text>
  ),
  medium: <Text fontStyle="medium">Занятия по математике</Text>,
  bold: <Text fontStyle="bold">Занятия по математике</Text>,
  light: <Text fontStyle="light">Занятия по математике</Text>,
  pressed: <Text onPress={nothing}>Изменить номер</Text>,
};
