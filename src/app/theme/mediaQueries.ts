/** Ranges of the window width, bounds included. */
export const mediaQueries = {
  sm: { maxWidth: 767 },
  md: { minWidth: 768, maxWidth: 991 },
  lg: { minWidth: 992, maxWidth: 1199 },
  xlg: { minWidth: 1200, maxWidth: 1499 },
  xxlg: { minWidth: 1500 },
  mobile: { maxWidth: 991 },
  desktop: { minWidth: 992 },
} as const;
