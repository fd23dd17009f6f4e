/*
 * Draws the button in front of the phone number, with the flag and calling code of the current
 * country, and leaves it to the caller what a press does.
 */
import type { CountryCode } from 'libphonenumber-js/min';
import type { ViewStyle } from 'react-native';
import { Palette, uiProperties } from '../../app/theme';
import { Text } from '../Text';
import { Touchable } from '../Touchable';
import { Flag } from './Flag';
import { callingCodeOf } from './phoneNumber';

type CountryButtonProps = { country?: CountryCode; disabled: boolean; onPress: () => void };

const button: ViewStyle = {
  flexDirection: 'row',
  alignItems: 'center',
  gap: 7,
  alignSelf: 'stretch',
  minWidth: 78,
  paddingHorizontal: 12,
  marginHorizontal: 5,
  borderRadius: uiProperties.roundness.formItem - 2,
  backgroundColor: Palette.White(0.7),
};

export const CountryButton = ({ country, disabled, onPress }: CountryButtonProps) => {
  // Empty while the country is unknown, and for countries other than RU until the numbering rules
  // are loaded. The label is trimmed for these cases.
  const code = country ? callingCodeOf(country) : '';
  return (
    <Touchable aria-label={`Код страны ${code}`.trim()} disabled={disabled} onPress={onPress} style={button}>
      {country && <Flag country={country} />}
      <Text fontStyle="medium">{code}</Text>
    </Touchable>
  );
};
