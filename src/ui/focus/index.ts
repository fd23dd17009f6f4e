export { moveFocus } from './moveFocus';
export { useArrival } from './useArrival';
export { useFocusRing } from './useFocusRing';
