import { StyleSheet, View } from 'react-native';
import type { ReportHistoryItem } from '../../../api';
import { dayjs } from '../../../app/dates';
import { Card, EmptyView, Text } from '../../../ui';

const toDateLine = (date: string) => {
  const moment = dayjs(date, 'DD.MM.YYYY HH:mm');
  return `${moment.format('D MMMM YYYY')} в ${moment.format('LT')}`;
};

const Report = ({ report: { date, author, text } }: { report: ReportHistoryItem }) => (
  <Card>
    <Text fontStyle="medium" style={styles.date}>
      {toDateLine(date)}
    </Text>
    <Text selectable appearance="secondary" lineHeight={22}>
      {`${author}: ${text.replace(/\s+/g, ' ').trim()}`}
    </Text>
  </Card>
);

/** What has been reported on the order before. */
export const ReportHistory = ({ reports }: { reports: ReportHistoryItem[] }) => (
  <View style={styles.history}>
    <Text role="heading" aria-level={2} fontSize={18} fontStyle="medium">
      Предыдущие отчеты
    </Text>
    {reports.length === 0 && <EmptyView text="По этой заявке еще нет отчетов" style={styles.empty} />}
    {reports.map((report, index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: two reports can be alike, and their cards keep nothing
      <Report key={index} report={report} />
    ))}
  </View>
);

const styles = StyleSheet.create({
  history: { flexGrow: 1, gap: 15 },
  empty: { flexGrow: 1 },
  date: { marginBottom: 5 },
});
