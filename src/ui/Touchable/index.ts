export { notSelectable } from './notSelectable';
export { Touchable, type TouchableProps } from './Touchable';
export { TouchableText } from './TouchableText';
