import { StyleSheet } from 'react-native';
import { uiProperties } from '../../app/theme';
import { Touchable, type TouchableProps } from '../Touchable';

/** The pressable part of a row: a little wider than its content, so that the keyboard's ring leaves it room. */
export const ListRow = ({ style, ...props }: TouchableProps) => <Touchable {...props} style={[styles.row, style]} />;

const styles = StyleSheet.create({
  row: {
    marginHorizontal: -10,
    paddingHorizontal: 10,
    borderRadius: uiProperties.roundness.formItem,
    outlineOffset: -2,
  },
});
