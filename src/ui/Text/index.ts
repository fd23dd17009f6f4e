export { drawnFont } from './drawnFont';
export { Text, type TextProps } from './Text';
export { TextOrNode } from './TextOrNode';
