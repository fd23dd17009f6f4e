import { StyleSheet, View } from 'react-native';
import { Palette, uiProperties } from '../../app/theme';
import { TRAVEL_DISTANCE_OF_THE_PUPIL_SELECT_TEXTS } from '../../orderParams/constants';
import { BaseTextInput, Input, Label } from '../../ui';
import type { FieldProps } from './singleChoice';

const { placeholder: HOW_FAR } = TRAVEL_DISTANCE_OF_THE_PUPIL_SELECT_TEXTS;

export const TravelDistanceOfThePupilSelect = ({
  travelDistanceOfThePupil: current,
  onSetTravelDistanceOfThePupil,
}: FieldProps<'travelDistanceOfThePupil'>) => (
  <Input
    aria-label={HOW_FAR}
    placeholder={HOW_FAR}
    value={current ?? ''}
    onChangeText={(travelDistanceOfThePupil) => onSetTravelDistanceOfThePupil({ travelDistanceOfThePupil })}
  />
);

type CommentsSelectProps = FieldProps<'comments'> & { label?: string; placeholder?: string; 'aria-label'?: string };

/** A text of any length. */
export const CommentsSelect = ({
  label,
  placeholder,
  'aria-label': name = label ?? placeholder,
  comments: current,
  onSetComments,
}: CommentsSelectProps) => (
  <View>
    {label ? <Label>{label}</Label> : null}
    <BaseTextInput
      multiline
      aria-label={name}
      placeholder={placeholder}
      value={current ?? ''}
      onChangeText={(comments) => onSetComments({ comments })}
      style={styles.area}
    />
  </View>
);

const styles = StyleSheet.create({
  area: {
    height: 150,
    paddingHorizontal: uiProperties.inputHorizontalIndent,
    borderRadius: uiProperties.roundness.formItem,
    backgroundColor: Palette.Gray240(),
    textAlignVertical: 'top',
  },
});
