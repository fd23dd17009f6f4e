/*
 * Shows a form page with one input, its button passed apart from the content through the buttons
 * prop.
 */
import { Button, Input } from '../../src/ui';
import { FormPage } from '../../src/widgets/FormPage';
import type { States } from '../exhibit';

const button = <Button style={{ flex: 1 }}>Сохранить</Button>;

export const states: States = {
  'with buttons': (
    <FormPage buttons={button}>
      <Input label="Имя" />
    </FormPage>
  ),
};
