export { AnimatedView } from './AnimatedView';
export type { AnimatedStyle, AnimatedViewProps, Keyframes, Motion } from './types';
export { usePresence } from './usePresence';
