import { View } from 'react-native';
import { Touchable, type TouchableProps } from '../Touchable';

const ripple = { foreground: true };

/** The system's ripple knows no round corners: the frame around it clips it. */
export const PressFrame = ({ style, ...props }: TouchableProps) => (
  <View style={style}>
    <Touchable {...props} pressedOpacity={1} android_ripple={props.busy ? null : ripple} style={{ width: '100%' }} />
  </View>
);
