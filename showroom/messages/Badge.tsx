/*
 * Shows short labels: a badge with and without an icon, an icon beside plain text, and tags. Badge
 * colours come from calls to palette functions, while the point on the secondary tag is a literal
 * colour.
 */
import { mdiMapMarker, mdiStar } from '@mdi/js';
import { Palette } from '../../src/app/theme';
import { Badge, BadgeWithIcon, Tag } from '../../src/ui';
import type { States } from '../exhibit';

export const states: States = {
  Badge: <Badge text="ЗАЯВКА ОПУБЛИКОВАНА" color={Palette.Success()} />,
  'Badge with an icon': <Badge text="ВАС ВЫБРАЛ УЧЕНИК" color={Palette.Warning()} icon={mdiStar} />,
  BadgeWithIcon: <BadgeWithIcon icon={mdiMapMarker} text="у ученика" />,
  Tag: <Tag>Математика</Tag>,
  'Tag, secondary, with a point': (
    <Tag appearance="secondary" colorPoint="#1ca14a">
      Сокол
    </Tag>
  ),
};
