/*
 * Shows the label and the error message by themselves, outside a field.
 */
import { FormFieldInvalidMessage, Label } from '../../src/ui';
import type { States } from '../exhibit';

export const states: States = {
  Label: <Label>Стоимость занятия</Label>,
  FormFieldInvalidMessage: <FormFieldInvalidMessage>Укажите стоимость</FormFieldInvalidMessage>,
};
