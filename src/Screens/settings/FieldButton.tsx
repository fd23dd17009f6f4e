import { View } from 'react-native';
import { FormFieldUnderlay, Text } from '../../ui';

type FieldButtonProps = { label: string; value: string; icon: string; onPress: () => void };

/** Shows a setting that is changed in a dialog, which a press on it opens. */
export const FieldButton = ({ label, value, icon, onPress }: FieldButtonProps) => (
  <View>
    <FormFieldUnderlay
      label={label}
      aria-haspopup="dialog"
      aria-label={value ? `${label}, ${value}` : label}
      rightIcon={icon}
      onPress={onPress}
      centerContentVertically
    >
      <Text numberOfLines={1}>{value}</Text>
    </FormFieldUnderlay>
  </View>
);
