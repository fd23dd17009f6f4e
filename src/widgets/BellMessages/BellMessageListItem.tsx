/*
 * Draws one message as a pressable card, a bell beside its title, body and date. The read flag
 * decides how the bell looks and whether it is announced, and the window's width decides the
 * card's colour. It keeps no state of its own: a press goes straight to the owner's callback.
 */
import { mdiBell, mdiBellOutline } from '@mdi/js';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import type { BellMessage } from '../../api';
import { dayjs } from '../../app/dates';
import { mediaQueries, Palette, uiProperties } from '../../app/theme';
import { Icon, Text, Touchable, useMediaQuery } from '../../ui';
import type { StyleSets } from '../../ui/responsive';

type BellMessageListItemProps = Pick<BellMessage, 'title' | 'body' | 'date' | 'isRead'> & { onPress: () => void };

export const BellMessageListItem = ({ title, body, date, isRead, onPress }: BellMessageListItemProps) => {
  // The bell is an image named "Новое" only while the message is unread. Once it is read, label
  // and role are both undefined, so no nameless image is left for a screen reader.
  const { select } = useMediaQuery(mediaQueries);
  return (
    <Touchable onPress={onPress} style={[styles.card, select(cardColors)]}>
      <View aria-label={isRead ? undefined : 'Новое'} role={isRead ? undefined : 'img'}>
        <Icon path={isRead ? mdiBellOutline : mdiBell} color={Palette.Lime(isRead ? 0.6 : 1)} />
      </View>
      <View style={styles.texts}>
        <Text fontStyle="medium" color={Palette.White()}>
          {title}
        </Text>
        <Text fontSize={15} lineHeight={20} color={Palette.White(0.8)}>
          {body}
        </Text>
        <Text fontSize={13} color={Palette.White(0.6)}>
          {dayjs(date).format('D MMMM YYYY HH:mm')}
        </Text>
      </View>
    </Touchable>
  );
};

/**
 * The texts are white in both cases, so the card must bring the primary colour itself where the
 * panel behind it is white.
 */
const cardColors: StyleSets<ViewStyle> = {
  mobile: { backgroundColor: Palette.White(0.1) },
  desktop: { backgroundColor: Palette.Primary() },
};

const styles = StyleSheet.create({
  card: { flexDirection: 'row', gap: 15, padding: 15, borderRadius: uiProperties.roundness.card },
  texts: { flex: 1, gap: 6 },
});
