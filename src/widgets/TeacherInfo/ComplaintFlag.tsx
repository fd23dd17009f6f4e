import { mdiFlagOutline } from '@mdi/js';
import { Palette } from '../../app/theme';
import { LightButtonWithIcon } from '../../ui';

type ComplaintFlagProps = { label: string; onPress: () => void };

export const ComplaintFlag = ({ label, onPress }: ComplaintFlagProps) => (
  <LightButtonWithIcon
    icon={mdiFlagOutline}
    iconSize={20}
    iconColor={Palette.SecondaryTextColor()}
    aria-label={label}
    onPress={onPress}
    // As easy to hit as other buttons, and no higher than the line that it stands in.
    wrapperStyle={{ paddingHorizontal: 14, marginVertical: -14, marginRight: -14 }}
  />
);
