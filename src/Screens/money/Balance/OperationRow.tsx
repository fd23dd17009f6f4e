import { mdiArrowBottomRight, mdiArrowTopLeft } from '@mdi/js';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { dayjs } from '../../../app/dates';
import { Palette } from '../../../app/theme';
import type { BalanceOperation } from '../../../features/money/balance';
import { Card, Icon, Text } from '../../../ui';
import { CardAppearanceAnimation } from '../../../widgets/CardAppearanceAnimation';

type OperationRowProps = Pick<BalanceOperation, 'dateOfCreation' | 'amount' | 'saldo' | 'description'>;

/** One operation on the balance. */
export const OperationRow = memo(({ dateOfCreation, amount, saldo, description }: OperationRowProps) => (
  <CardAppearanceAnimation style={styles.item}>
    <Card style={styles.card}>
      {amount > 0 ? (
        <Icon path={mdiArrowBottomRight} color={Palette.Primary()} />
      ) : (
        <Icon path={mdiArrowTopLeft} color={Palette.Danger()} />
      )}
      <View style={styles.texts}>
        <View style={styles.row}>
          <View style={styles.what}>
            <Text fontSize={14} color={Palette.Gray150()}>
              {dayjs(dateOfCreation).format('D MMMM YYYY HH:mm')}
            </Text>
            <Text lineHeight={22}>{description}</Text>
          </View>
          <Text selectable fontStyle="medium" style={styles.amount}>{`${amount} ₽`}</Text>
        </View>
        <Text appearance="secondary" fontSize={14}>{`Баланс после операции: ${saldo} ₽`}</Text>
      </View>
    </Card>
  </CardAppearanceAnimation>
));

const styles = StyleSheet.create({
  item: { marginBottom: 15 },
  card: { flexDirection: 'row', gap: 15 },
  texts: { flex: 1, gap: 12 },
  row: { flexDirection: 'row', gap: 15, justifyContent: 'space-between' },
  what: { flexShrink: 1, gap: 5 },
  amount: { flexShrink: 0 },
});
