import { View, type ViewStyle } from 'react-native';
import { mediaQueries, Palette } from '../../app/theme';
import { Button, Text, useMediaQuery } from '../../ui';
import { responsiveStyles } from '../responsiveStyles';

type ActionButtonProps = {
  text: string;
  /** The client has chosen this teacher already. */
  isChosen?: boolean;
  disabled?: boolean;
  onPress?: () => void;
};

/** What can be done with a teacher, on his card in a catalogue and above his whole profile. */
export const ActionButton = ({ text, isChosen = false, disabled, onPress }: ActionButtonProps) => {
  const { select } = useMediaQuery(mediaQueries);
  return (
    <View style={select<ViewStyle>(responsiveStyles.buttonContainer)}>
      <Button
        disabled={disabled}
        onPress={onPress}
        style={[
          select<ViewStyle>(responsiveStyles.button),
          isChosen && { backgroundColor: Palette.PrimaryLight(0.15) },
        ]}
      >
        <Text style={{ color: isChosen ? Palette.PrimaryTextColor() : Palette.White() }}>{text}</Text>
      </Button>
    </View>
  );
};
