import { SideBarButton } from '../chrome/SideBarButton';
import type { CabinetTab } from './options';

type MenuItemProps = { tab: CabinetTab; active?: boolean; onLeave?: () => void };

/** Opens its tab, or does what the tab says instead. `onLeave` runs before another tab opens. */
export const MenuItem = ({ tab: { options, isFocused, jump }, active, onLeave }: MenuItemProps) => {
  const open = () => {
    if (options.action) return options.action();
    if (isFocused) return;
    onLeave?.();
    jump();
  };
  return <SideBarButton title={options.title} icon={options.icon} active={active} onPress={open} />;
};
