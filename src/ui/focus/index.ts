export { useFocusRing } from './useFocusRing';
