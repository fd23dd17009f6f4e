import { mdiPlusCircleOutline } from '@mdi/js';
import { StyleSheet } from 'react-native';
import { LightButtonWithIcon } from '../../../ui';

/** Begins a new entry of a list of the profile. */
export const AddButton = ({ text, onPress }: { text: string; onPress: () => void }) => (
  <LightButtonWithIcon icon={mdiPlusCircleOutline} text={text} onPress={onPress} wrapperStyle={styles.button} />
);

const styles = StyleSheet.create({ button: { alignSelf: 'flex-start' } });
