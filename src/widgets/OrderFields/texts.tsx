import { useRef } from 'react';
import { StyleSheet, type TextInput, View } from 'react-native';
import { Palette, uiProperties } from '../../app/theme';
import { TRAVEL_DISTANCE_OF_THE_PUPIL_SELECT_TEXTS } from '../../orderParams/constants';
import { BaseTextInput, Input, Label } from '../../ui';
import { useContentHeight } from '../../ui/Input/useContentHeight';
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

/** A text of any length, which is seen whole. */
export const CommentsSelect = ({
  label,
  placeholder,
  'aria-label': name = label ?? placeholder,
  comments: current,
  onSetComments,
}: CommentsSelectProps) => {
  const input = useRef<TextInput>(null);
  useContentHeight(input, true, current ?? '');
  return (
    <View>
      {label ? <Label>{label}</Label> : null}
      <BaseTextInput
        ref={input}
        multiline
        aria-label={name}
        placeholder={placeholder}
        value={current ?? ''}
        onChangeText={(comments) => onSetComments({ comments })}
        style={styles.area}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  area: {
    minHeight: 150,
    paddingHorizontal: uiProperties.inputHorizontalIndent,
    borderRadius: uiProperties.roundness.formItem,
    backgroundColor: Palette.Gray240(),
    textAlignVertical: 'top',
  },
});
