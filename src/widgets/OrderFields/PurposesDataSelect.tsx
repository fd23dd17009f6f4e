import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { PurposeData } from '../../api';
import { PURPOSES } from '../../orderParams/constants';
import { CheckboxButton, Input } from '../../ui';

type FreeTextProps = { text: string; onChange: (text: string) => void; onClose: () => void };

const FreeText = ({ text, onChange, onClose }: FreeTextProps) => {
  // Without a text it has just been opened by a press.
  const [autoFocus] = useState(!text);
  return (
    <View style={styles.freeText}>
      <Input
        aria-label="Цель занятий"
        placeholder="Укажите цель занятий"
        value={text}
        onChangeText={onChange}
        onBlur={text ? undefined : onClose}
        invalid={!text}
        autoFocus={autoFocus}
      />
    </View>
  );
};

type PurposesDataSelectProps = {
  purposes: readonly PurposeData[];
  selectedPurposesData: readonly PurposeData[];
  purposesFreeText?: string;
  /** `checked` says whether the purpose was marked before the press. */
  onSetPurposeData: (pressed: { purposeData: PurposeData; checked: boolean }) => void;
  onSetPurposesFreeText: (typed: { purposesFreeText: string }) => void;
};

/** What the lessons are for: any of the purposes, and one in the client's own words. */
export const PurposesDataSelect = ({
  purposes,
  selectedPurposesData,
  purposesFreeText = '',
  onSetPurposeData,
  onSetPurposesFreeText,
}: PurposesDataSelectProps) => {
  const [isFreeTextOpen, setIsFreeTextOpen] = useState(Boolean(purposesFreeText));
  return purposes.map((purposeData) => {
    const { key, name } = purposeData;
    if (key !== PURPOSES.OTHER.key) {
      const checked = selectedPurposesData.some((selected) => selected.key === key);
      return (
        <CheckboxButton
          key={key}
          text={name}
          checked={checked}
          onPress={() => onSetPurposeData({ purposeData, checked })}
        />
      );
    }
    return isFreeTextOpen ? (
      <FreeText
        key={key}
        text={purposesFreeText}
        onChange={(text) => onSetPurposesFreeText({ purposesFreeText: text })}
        onClose={() => setIsFreeTextOpen(false)}
      />
    ) : (
      <CheckboxButton key={key} text={name} checked={false} onPress={() => setIsFreeTextOpen(true)} />
    );
  });
};

const styles = StyleSheet.create({ freeText: { flexGrow: 1, flexBasis: 250, maxWidth: '100%' } });
