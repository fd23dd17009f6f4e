import { Text, type TextProps } from 'react-native';
import { useKeyboard } from './keyboard';

const pressKeys = ['Enter', ' '];

/** The platform's text with `onPress`, reached and pressed by keyboard too. */
export const TouchableText = (props: TextProps) => <Text {...{ tabIndex: 0 }} {...props} {...useKeyboard(pressKeys)} />;
