/*
 * Shows the button with an icon, with and without text.
 */
import { mdiPlus } from '@mdi/js';
import { LightButtonWithIcon } from '../../src/ui';
import { nothing, type States } from '../exhibit';

/**
 * Without text the icon says nothing to a screen reader, so that state carries an aria-label.
 */
export const states: States = {
  usual: <LightButtonWithIcon icon={mdiPlus} text="Добавить ученика" onPress={nothing} />,
  'icon alone': <LightButtonWithIcon icon={mdiPlus} aria-label="Добавить" onPress={nothing} />,
  loading: <LightButtonWithIcon icon={mdiPlus} text="Добавить ученика" loading />,
  disabled: <LightButtonWithIcon icon={mdiPlus} text="Добавить ученика" disabled />,
};
