import { StyleSheet, View } from 'react-native';
import type { PupilCategoryId } from '../../enums';
import { PUPIL_CATEGORY_SELECT_DATA } from '../../orderParams/constants';
import { Label } from '../../ui';
import { OptionButtons } from './OptionButtons';

type PupilCategoryIdSelectProps = {
  pupilCategoryId?: PupilCategoryId;
  onSetPupilCategory: (chosen: { pupilCategoryId: PupilCategoryId }) => void;
};

/** How old the pupil is, in three groups. */
export const PupilCategoryIdSelect = ({ pupilCategoryId: current, onSetPupilCategory }: PupilCategoryIdSelectProps) => (
  <View style={styles.groups}>
    {PUPIL_CATEGORY_SELECT_DATA.map(({ legend, inputs }) => (
      <View key={legend} role="group" aria-label={legend}>
        <Label>{legend}</Label>
        <View style={styles.options}>
          <OptionButtons
            options={inputs}
            chosen={[current]}
            onPress={(pupilCategoryId) => onSetPupilCategory({ pupilCategoryId })}
          />
        </View>
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  groups: { alignItems: 'flex-start', gap: 20 },
  options: { flexDirection: 'row', flexWrap: 'wrap', gap: 10 },
});
