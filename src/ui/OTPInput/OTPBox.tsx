/*
 * Draws one square of the code field, with its digit or empty while there is none. It keeps no
 * state and takes no input, so its look follows from its three props alone.
 */
import { Platform, View, type ViewStyle } from 'react-native';
import { Palette, uiProperties } from '../../app/theme';
import { Text } from '../Text';

type OTPBoxProps = { digit?: string; highlighted: boolean; invalid: boolean };

const box: ViewStyle = {
  width: 60,
  height: 60,
  alignItems: 'center',
  justifyContent: 'center',
  borderRadius: uiProperties.roundness.formItem,
  backgroundColor: Palette.Gray240(),
};
const highlightedBox: ViewStyle = {
  borderWidth: 2,
  borderColor: Palette.PrimaryLight(),
  backgroundColor: Palette.PrimaryLight(0.2),
};
/**
 * Stands last in the style list, so a box that is both highlighted and invalid turns red.
 */
const invalidBox: ViewStyle = {
  borderWidth: 2,
  borderColor: Palette.DangerLight(),
  backgroundColor: Palette.DangerLight(0.2),
};

export const OTPBox = ({ digit, highlighted, invalid }: OTPBoxProps) => (
  <View style={[box, highlighted && highlightedBox, invalid && invalidBox]}>
    {digit !== undefined && (
      <Text fontSize={30} style={Platform.OS === 'android' && { marginBottom: 3 }}>
        {digit}
      </Text>
    )}
  </View>
);
