import { mdiWalletPlusOutline } from '@mdi/js';
import { StyleSheet, View } from 'react-native';
import { mediaQueries, Palette } from '../../app/theme';
import { Card, Icon, Text, Touchable, useMediaQuery } from '../../ui';

const COLORS = [Palette.PrimaryDark(), Palette.Primary()];

const titleSizes = { default: 14, xlg: 18, xxlg: 18, mobile: 16 };
const amountSizes = { default: 24, xlg: 28, xxlg: 28, mobile: 26 };

const rubles = new Intl.NumberFormat('ru-RU');

const Amount = ({ title, value = 0 }: { title: string; value?: number }) => {
  const { select } = useMediaQuery(mediaQueries);
  const fontSize = select(amountSizes);
  return (
    <View style={styles.amount}>
      <Text color={Palette.White(0.7)} fontSize={select(titleSizes)}>
        {title}
      </Text>
      <Text selectable fontStyle="bold" fontSize={fontSize} color={Palette.White()}>
        {rubles.format(value)}
        <Text fontStyle="light" fontSize={fontSize} color={Palette.Lime()} style={styles.sign}>
          {' ₽'}
        </Text>
      </Text>
    </View>
  );
};

type IncomeSummaryProps = {
  title1: string;
  value1?: number;
  title2: string;
  value2?: number;
  /** With it there is a button to fill up the balance. */
  onPressTopUp?: () => void;
};

/** Two sums of money with their titles. */
export const IncomeSummary = ({ title1, value1, title2, value2, onPressTopUp }: IncomeSummaryProps) => {
  const { desktop } = useMediaQuery(mediaQueries);
  return (
    <Card colors={COLORS} style={desktop ? styles.row : styles.column}>
      <Amount title={title1} value={value1} />
      {desktop && <View style={styles.rule} />}
      <Amount title={title2} value={value2} />
      {onPressTopUp && (
        <Touchable onPress={onPressTopUp} style={[styles.button, desktop ? styles.atEnd : styles.low]}>
          <Icon path={mdiWalletPlusOutline} color={Palette.Primary()} />
          <Text color={Palette.Primary()}>Пополнить баланс</Text>
        </Touchable>
      )}
    </Card>
  );
};

const styles = StyleSheet.create({
  row: { alignItems: 'center', flexDirection: 'row', gap: 25, paddingHorizontal: 30, paddingVertical: 25 },
  column: { gap: 15 },
  amount: { flexShrink: 1, gap: 5 },
  sign: { marginLeft: 5 },
  rule: { alignSelf: 'stretch', backgroundColor: Palette.White(0.4), width: 1 },
  button: {
    alignItems: 'center',
    backgroundColor: Palette.White(),
    borderRadius: 30,
    flexDirection: 'row',
    gap: 10,
    height: 55,
    // On the green around the button a green ring isn't seen.
    outlineOffset: -6,
    paddingHorizontal: 25,
  },
  atEnd: { marginLeft: 'auto' },
  low: { alignSelf: 'flex-end', height: 45 },
});
