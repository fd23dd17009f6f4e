export { Animations } from './Animations';
export type { FontStyleName } from './fontStyle';
export { mediaQueries } from './mediaQueries';
export { Palette } from './Palette';
export { uiProperties } from './uiProperties';
