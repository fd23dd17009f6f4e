import { useEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { type Screens, useNavigation, useParams } from '../../../app/navigation';
import { useSelector } from '../../../app/store';
import { mediaQueries } from '../../../app/theme';
import { selectReports } from '../../../features/teacherOrders/reports';
import { Spinner, useMediaQuery } from '../../../ui';
import { LoadFailure } from '../../../widgets/LoadFailure';
import { ResultView } from '../../../widgets/ResultView';
import { CreateReportModal } from './CreateReportModal';
import { OrderInfo } from './OrderInfo';
import { ReportHistory } from './ReportHistory';

declare module '../../../app/navigation' {
  interface RouteParams {
    Report: { id: number };
  }
}

/** What the teacher has reported on one of his orders, and the way to report more. */
const Report = () => {
  const { setOptions } = useNavigation();
  const { id } = useParams<Screens.Report>();
  const orderId = Number(id);
  const { desktop, xlg, xxlg } = useMediaQuery(mediaQueries);
  const { order, reportHistory, orderLoading, reportHistoryLoading, loadingError, controls } =
    useSelector(selectReports);
  useEffect(() => setOptions({ title: `Отчеты по заявке № ${id}` }), [id, setOptions]);
  useEffect(() => controls.initialize(orderId), [orderId, controls]);

  if (orderLoading && reportHistoryLoading) return <Spinner style={{ flex: 1 }} />;
  const failure = loadingError && (
    <LoadFailure message="Ошибка при загрузке отчетов по заявке" onRetry={controls.reload} />
  );
  if (!order) return failure || <ResultView type="error" title="Ой!" message={`Заявка ${id} не найдена`} />;

  const info = <OrderInfo order={order} onCreate={controls.toggleCreateReportModalVisibility} />;
  const history = failure || <ReportHistory reports={reportHistory} />;
  return (
    <>
      {desktop ? (
        <View style={[styles.row, { paddingHorizontal: xlg || xxlg ? 58 : 25 }]}>
          <View style={styles.info}>{info}</View>
          <ScrollView style={styles.column} contentContainerStyle={styles.history}>
            {history}
          </ScrollView>
        </View>
      ) : (
        <ScrollView contentContainerStyle={styles.page}>
          {info}
          {history}
        </ScrollView>
      )}
      <CreateReportModal />
    </>
  );
};

export default Report;

const styles = StyleSheet.create({
  row: { flex: 1, flexDirection: 'row' },
  info: { paddingRight: 50, paddingVertical: 30, width: '33.3%' },
  column: { flex: 1 },
  history: { flexGrow: 1, paddingVertical: 30 },
  page: { flexGrow: 1, gap: 30, padding: 25 },
});
