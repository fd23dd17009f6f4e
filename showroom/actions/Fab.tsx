/*
 * Shows the floating button alone and as a menu of actions.
 */
import { mdiAccountPlus, mdiCalendarPlus, mdiPlus } from '@mdi/js';
import { Fab, FabIcon, FabMenu } from '../../src/ui';
import { nothing, type States } from '../exhibit';

/**
 * Only FabMenu takes these; pressing one does nothing.
 */
const actions = [
  { title: 'Добавить ученика', icon: mdiAccountPlus, onPress: nothing },
  { title: 'Добавить занятие', icon: mdiCalendarPlus, onPress: nothing },
];

const plus = <FabIcon path={mdiPlus} />;

/**
 * Gives every stage here a fixed height, while the width stays at the default 340.
 */
export const size = { height: 170 };

export const states: States = {
  button: (
    <Fab aria-label="Добавить" onPress={nothing}>
      {plus}
    </Fab>
  ),
  'in another corner': (
    <Fab aria-label="Добавить" position="topLeft" onPress={nothing}>
      {plus}
    </Fab>
  ),
  disabled: (
    <Fab aria-label="Добавить" disabled>
      {plus}
    </Fab>
  ),
  'FabMenu: opens actions': <FabMenu icon={mdiPlus} actions={actions} />,
};
