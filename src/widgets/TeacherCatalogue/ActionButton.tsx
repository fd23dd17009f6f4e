import { View } from 'react-native';
import { mediaQueries, Palette } from '../../app/theme';
import { Button, Text, useMediaQuery } from '../../ui';
import { responsiveStyles } from '../responsiveStyles';

type ActionButtonProps = {
  text: string;
  /** The client has chosen this teacher already. */
  isChosen?: boolean;
  /** At work with what was pressed. */
  loading?: boolean;
  disabled?: boolean;
  onPress?: () => void;
};

/** What can be done with a teacher, on his card in a catalogue and above his whole profile. */
export const ActionButton = ({ text, isChosen = false, loading, disabled, onPress }: ActionButtonProps) => {
  const { desktop, select } = useMediaQuery(mediaQueries);
  return (
    <View style={select(responsiveStyles.buttonContainer)}>
      <Button
        loading={loading}
        disabled={disabled}
        onPress={onPress}
        style={[
          select(responsiveStyles.button),
          { paddingHorizontal: 5 },
          isChosen && { backgroundColor: Palette.PrimaryLight(0.15) },
        ]}
      >
        {/* The narrow button of wide windows takes the longest text in two lines. */}
        <Text
          fontSize={desktop ? 14 : undefined}
          style={{ color: isChosen ? Palette.PrimaryTextColor() : Palette.White() }}
        >
          {text}
        </Text>
      </Button>
    </View>
  );
};
