import { mdiPencilCircleOutline } from '@mdi/js';
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { mediaQueries, Palette } from '../../../app/theme';
import { Card, Icon, Text, Touchable, useMediaQuery } from '../../../ui';

type EntryCardProps = {
  title: string;
  /** A longer title ends in dots. */
  titleLines?: number;
  onEdit: () => void;
  /** Stands before the title. */
  picture?: ReactNode;
  style?: StyleProp<ViewStyle>;
  /** Below the title. */
  children?: ReactNode;
};

/** An entry of one of the profile's lists, with the pencil that opens its editor. */
export const EntryCard = ({ title, titleLines, onEdit, picture, style, children }: EntryCardProps) => {
  const { desktop } = useMediaQuery(mediaQueries);
  return (
    <Card style={[styles.card, style]}>
      {picture}
      <View style={styles.texts}>
        <Text fontStyle="medium" lineHeight={24} fontSize={desktop ? 17 : undefined} numberOfLines={titleLines}>
          {title}
        </Text>
        {children}
      </View>
      <Touchable aria-label={`Редактировать: ${title}`} hitSlop={10} onPress={onEdit} style={styles.pencil}>
        <Icon path={mdiPencilCircleOutline} size={28} color={Palette.Primary()} />
      </Touchable>
    </Card>
  );
};

const styles = StyleSheet.create({
  card: { flexDirection: 'row', gap: 15 },
  texts: { flex: 1, gap: 4 },
  pencil: { alignSelf: 'flex-start', borderRadius: 14 },
});
