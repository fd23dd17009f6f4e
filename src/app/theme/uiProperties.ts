import { fontStyle } from './fontStyle';

export const uiProperties = {
  defaultFontSize: 16,
  formItemHeight: 50,
  formItemHeightSm: 50,
  formItemHeightLg: 55,
  defaultIconSize: 24,
  inputHorizontalIndent: 15,
  inputVerticalIndent: 14,
  roundness: { formItem: 9, card: 15, modal: 20 },
  zIndexes: { cabinetHeader: 1, popper: 10000 },
  fontStyle,
  headerFontSize: 25,
  headerMarginBottom: 25,
  paragraphFontSize: 16,
  paragraphMarginBottom: 20,
  paragraphLineHeight: 25,
} as const;
