export { AnimatedView, usePresence } from './motion';
export { MediaQueryContext, MediaQueryContextProvider, useMediaQuery } from './responsive';
export { Touchable } from './Touchable';
