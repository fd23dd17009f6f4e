export const headerHeight = { default: 65, sm: 55 };

/** The side column of wide windows; stack routes stand to the right of it. */
export const desktopSideMenuColWidth = 256;
