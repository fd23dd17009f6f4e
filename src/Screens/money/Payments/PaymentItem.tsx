import { mdiArrowBottomRight, mdiChevronDown, mdiChevronUp, mdiReceiptTextCheckOutline } from '@mdi/js';
import { memo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { DealOperation } from '../../../api';
import { Palette, uiProperties } from '../../../app/theme';
import { Card, Checkbox, Icon, Text, Touchable } from '../../../ui';
import { CardAppearanceAnimation } from '../../../widgets/CardAppearanceAnimation';
import { getPaymentTexts } from './paymentTexts';

type PaymentItemProps = {
  payment: DealOperation;
  onToggleReceiptStatus: (payment: { operationId: number }) => Promise<void>;
};

/** A pupil's payment. A press shows the lessons that it was for, and whether he was sent a receipt. */
export const PaymentItem = memo(({ payment, onToggleReceiptStatus }: PaymentItemProps) => {
  const [isExpanded, setIsExpanded] = useState(false);
  /** What was pressed, until the server has it. */
  const [wantedReceipt, setWantedReceipt] = useState<boolean>();
  const isChanging = wantedReceipt !== undefined;
  const { id, receiptSent } = payment;
  const { pupil, amount, date, lessons } = getPaymentTexts(payment, isExpanded);
  const toggleReceipt = async () => {
    if (isChanging) return;
    setWantedReceipt(!receiptSent);
    await onToggleReceiptStatus({ operationId: id });
    setWantedReceipt(undefined);
  };
  return (
    <CardAppearanceAnimation style={styles.item}>
      <Card style={styles.card}>
        <Touchable aria-expanded={isExpanded} onPress={() => setIsExpanded(!isExpanded)} style={styles.press}>
          <View style={styles.row}>
            <Icon path={mdiArrowBottomRight} color={Palette.Primary()} />
            <View style={styles.texts}>
              <View style={[styles.row, styles.top]}>
                <Text fontStyle="medium" numberOfLines={1} style={styles.pupil}>
                  {pupil}
                </Text>
                <Text fontStyle="medium">{amount}</Text>
              </View>
              <Text appearance="secondary" fontSize={14}>
                {date}
              </Text>
            </View>
          </View>
          <View style={styles.row}>
            <View style={styles.receipt}>
              {receiptSent && (
                <View role="img" aria-label="чек отправлен">
                  <Icon path={mdiReceiptTextCheckOutline} size={20} color={Palette.Primary()} />
                </View>
              )}
            </View>
            <Text lineHeight={22} style={styles.texts}>
              {lessons}
            </Text>
            <Icon path={isExpanded ? mdiChevronUp : mdiChevronDown} color={Palette.Primary()} />
          </View>
        </Touchable>
        {isExpanded && (
          // Beside what is pressed, not in it: one thing to press holds no other.
          <Checkbox
            checked={wantedReceipt ?? receiptSent}
            onPress={toggleReceipt}
            style={[styles.checkbox, isChanging && styles.changing]}
          >
            чек отправлен
          </Checkbox>
        )}
      </Card>
    </CardAppearanceAnimation>
  );
});

const ICON = uiProperties.defaultIconSize;

const styles = StyleSheet.create({
  item: { marginBottom: 15 },
  card: { padding: 0 },
  press: { borderRadius: uiProperties.roundness.card, gap: 12, padding: 20 },
  row: { flexDirection: 'row', gap: 15 },
  top: { justifyContent: 'space-between' },
  texts: { flex: 1, gap: 5 },
  pupil: { flexShrink: 1 },
  receipt: { alignItems: 'center', width: ICON },
  changing: { opacity: 0.5 },
  checkbox: { alignSelf: 'flex-start', marginBottom: 10, marginLeft: 20 + ICON + 15, marginTop: -10 },
});
