import { mdiChevronDown } from '@mdi/js';
import { StyleSheet } from 'react-native';
import { BadgeWithIcon, Touchable } from '../../ui';

type ShowMoreBadgeProps = { text: string; onPress: () => void; disabled?: boolean };

/** Unfolds the rest of a long section. Disabled, it is invisible but keeps its room. */
export const ShowMoreBadge = ({ text, onPress, disabled = false }: ShowMoreBadgeProps) => (
  <Touchable disabled={disabled} aria-hidden={disabled} hitSlop={7} onPress={onPress} style={styles.place}>
    {!disabled && <BadgeWithIcon icon={mdiChevronDown} text={text} />}
  </Touchable>
);

const styles = StyleSheet.create({ place: { alignSelf: 'center', marginTop: 20, borderRadius: 15 } });
