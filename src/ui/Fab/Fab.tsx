import { View, type ViewStyle } from 'react-native';
import { type Corner, corners } from './corners';
import { FaButton, type FaButtonProps } from './FaButton';

export type FabProps = Omit<FaButtonProps, 'ref'> & {
  /** A corner, or a style that places the button by itself. */
  position?: Corner | ViewStyle;
};

/** A screen's main action, floating above its content. */
export const Fab = ({ position = 'bottomRight', ...props }: FabProps) => (
  <View style={[{ position: 'absolute' }, typeof position === 'string' ? corners[position] : position]}>
    <FaButton {...props} />
  </View>
);
