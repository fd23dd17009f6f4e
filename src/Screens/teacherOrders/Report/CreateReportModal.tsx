import { mdiChevronRight } from '@mdi/js';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from '../../../app/store';
import { Palette } from '../../../app/theme';
import {
  selectCreateReportModal,
  selectReportCreation,
  selectReportResult,
} from '../../../features/teacherOrders/reports';
import { Button, EmptyView, Icon, Text, Touchable, useArrival } from '../../../ui';
import { LoadingOrError } from '../../../widgets';
import { Dialog } from '../../../widgets/Dialog';
import { ResultView } from '../../../widgets/ResultView';
import { ReportFields } from './ReportFields';

const ReportSelection = () => {
  const { reportOptions, reportOptionsLoading, reportOptionsError, controls } = useSelector(selectReportCreation);
  if (reportOptionsLoading || reportOptionsError) {
    return (
      <LoadingOrError
        loading={reportOptionsLoading}
        error={reportOptionsError}
        errorMessage="Не удалось загрузить формы отчетов"
        onRetry={controls.reloadReportOptions}
      />
    );
  }
  if (reportOptions.length === 0) return <EmptyView text="Сейчас по этой заявке нечего сообщать" />;
  return reportOptions.map((option, index) => (
    <Touchable
      key={option.id}
      onPress={() => controls.selectReport(option)}
      style={[styles.option, index > 0 && styles.parted]}
    >
      <Text lineHeight={22} style={styles.name}>
        {option.name}
      </Text>
      <Icon path={mdiChevronRight} size={25} color={Palette.Primary()} />
    </Touchable>
  ));
};

const ReportFilling = () => {
  const { currentReport, sendReportRequest, controls } = useSelector(selectReportCreation);
  const arrival = useArrival();
  return (
    <View ref={arrival}>
      <Text role="heading" aria-level={3} fontStyle="medium" style={styles.title}>
        {currentReport?.name}
      </Text>
      <ReportFields />
      <Button loading={sendReportRequest} onPress={controls.sendReport}>
        <Text>Отправить отчет</Text>
      </Button>
    </View>
  );
};

const ReportResult = () => {
  const { reportResult, controls } = useSelector(selectReportResult);
  if (!reportResult) return null;
  const { message, errorMessage, showNextReport } = reportResult;
  return (
    <ResultView
      type={errorMessage ? 'error' : 'success'}
      title={errorMessage ? 'Упс!' : 'Супер!'}
      message={message || errorMessage}
      buttonTitle={showNextReport ? 'Еще один отчет' : 'Назад'}
      onButtonPress={showNextReport ? controls.resetFinishedReport : controls.toggleCreateReportModalVisibility}
    />
  );
};

/** First a form is chosen, then filled in, then answered. */
const Steps = () => {
  const { currentReport, reportResult, controls } = useSelector(selectReportCreation);
  useEffect(() => controls.initializeReportCreation(), [controls]);
  if (reportResult) return <ReportResult />;
  return currentReport ? <ReportFilling /> : <ReportSelection />;
};

export const CreateReportModal = () => {
  const { createReportModalVisibility, controls } = useSelector(selectCreateReportModal);
  return (
    <Dialog
      visible={createReportModalVisibility}
      onRequestClose={controls.toggleCreateReportModalVisibility}
      title="Создание нового отчета"
      width={500}
      scrollable
    >
      <View style={styles.steps}>
        <Steps />
      </View>
    </Dialog>
  );
};

const styles = StyleSheet.create({
  steps: { flexGrow: 1 },
  option: { alignItems: 'center', flexDirection: 'row', gap: 10, paddingVertical: 20 },
  parted: { borderTopColor: Palette.Gray240(), borderTopWidth: 1 },
  name: { flex: 1 },
  title: { marginBottom: 25 },
});
