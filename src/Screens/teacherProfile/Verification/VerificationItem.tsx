import { mdiChevronRight } from '@mdi/js';
import { StyleSheet, View } from 'react-native';
import { uiProperties } from '../../../app/theme';
import type { DocumentVerificationStatus } from '../../../enums';
import { Card, Icon, Text, Touchable } from '../../../ui';
import { getStatusSubtitleColorAndIcon } from './documentStates';

type VerificationItemProps = {
  title: string;
  /** In place of the words for the state. */
  subtitle?: string;
  status: DocumentVerificationStatus;
  disabled?: boolean;
  onPress: () => void;
};

export const VerificationItem = ({ title, subtitle, status, disabled = false, onPress }: VerificationItemProps) => {
  const look = getStatusSubtitleColorAndIcon(status);
  return (
    <Touchable disabled={disabled} onPress={onPress} style={[styles.item, disabled && styles.disabled]}>
      <Card style={styles.card}>
        <View style={styles.text}>
          <Text fontSize={19} fontStyle="medium" numberOfLines={1}>
            {title}
          </Text>
          <Text fontSize={15} numberOfLines={1} color={look.textColor}>
            {subtitle || look.subtitle}
          </Text>
        </View>
        <Icon path={look.icon ?? mdiChevronRight} color={look.iconColor} size={28} />
      </Card>
    </Touchable>
  );
};

const styles = StyleSheet.create({
  item: { borderRadius: uiProperties.roundness.card },
  disabled: { opacity: 0.8 },
  card: { alignItems: 'center', flexDirection: 'row', gap: 15 },
  text: { flex: 1, gap: 5, minWidth: 0 },
});
