import type { Tab } from '../useTabs';

export type CabinetTabOptions = {
  title?: string;
  icon?: string;
  /**
   * "main": the bottom bar of narrow windows and the upper part of the side column; "secondary": the drawer's menu and
   * the lower part of the column. Declare the main tabs first.
   */
  menu?: 'main' | 'secondary';
  /** The screen is not held to a centred column. */
  fullWidth?: boolean;
  /** What the tab's item in a menu does instead of opening it. */
  action?: () => void;
};

export type CabinetTab = Tab<CabinetTabOptions>;
