import { mdiPhone } from '@mdi/js';
import { Palette } from '../../app/theme';
import { linkTo } from '../../platform/openUrl';
import { Button } from '../../ui';
import { IconAndText } from './IconAndText';

/** Calls a teacher whose contacts the client has. */
export const CallButton = ({ cellPhone }: { cellPhone: string }) => (
  <Button {...linkTo(`tel:${cellPhone}`)} style={{ height: 40, backgroundColor: Palette.Success() }}>
    <IconAndText selectable icon={mdiPhone} text={cellPhone} color={Palette.White()} />
  </Button>
);
