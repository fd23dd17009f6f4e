/*
 * Shows one icon component with a library path, with a size and colour, and with a path drawn for
 * this app. Palette.Primary is a function and must be called to give a colour.
 */
import { mdiAccount } from '@mdi/js';
import { Palette } from '../../src/app/theme';
import { Icon } from '../../src/ui';
import { dvlOrders } from '../../src/widgets/icons';
import type { States } from '../exhibit';

export const size = { width: 120 };

export const states: States = {
  usual: <Icon path={mdiAccount} />,
  'large, coloured': <Icon path={mdiAccount} size={48} color={Palette.Primary()} />,
  'our own: dvlOrders': <Icon path={dvlOrders} />,
};
