/*
 * Draws a pill-shaped button that calls onPress to open the teacher's whole profile.
 */
import { mdiChevronRight } from '@mdi/js';
import { StyleSheet } from 'react-native';
import { Palette } from '../../app/theme';
import { Icon, Text, Touchable } from '../../ui';

export const ShowFullCardButton = ({ onPress }: { onPress: () => void }) => (
  <Touchable onPress={onPress} hitSlop={7} style={styles.pill}>
    <Text fontSize={13}>Показать полную анкету</Text>
    <Icon path={mdiChevronRight} size={20} color={Palette.Primary()} />
  </Touchable>
);

/**
 * A radius of half the height makes the ends round. The hitSlop of 7 on each side raises the touch
 * height from 30 to 44.
 */
const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 30,
    paddingLeft: 12,
    paddingRight: 7,
    borderRadius: 15,
    backgroundColor: Palette.PrimaryLight(0.15),
  },
});
