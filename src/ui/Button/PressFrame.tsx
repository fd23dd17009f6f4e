export { Touchable as PressFrame } from '../Touchable';
