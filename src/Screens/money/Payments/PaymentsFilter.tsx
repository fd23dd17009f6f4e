import { StyleSheet, View } from 'react-native';
import { dayjs } from '../../../app/dates';
import { useSelector } from '../../../app/store';
import { getPupilName } from '../../../features/lessonCourses/teacherLessonCourses';
import {
  type PaymentsFilter as Filter,
  selectPaymentsFilter,
  useIncomingPaymentsFilter,
} from '../../../features/money/incomingPayments';
import { Button, MultiSelect, Radio, Text } from '../../../ui';
import { Dialog } from '../../../widgets/Dialog';
import { LoadFailure } from '../../../widgets/LoadFailure';
import { DateRangeSelect } from './DateRangeSelect';

const dayOf = (date: string) => dayjs(date).format('D.MM.YY');

/** The "c" of a period is the Latin letter. */
const getPeriodLabel = ({ dateFrom, dateTo }: Pick<Filter, 'dateFrom' | 'dateTo'>) =>
  dateFrom ? `Период с ${dayOf(dateFrom)} по ${dateTo ? dayOf(dateTo) : 'настоящее время'}` : 'Период ';

const Heading = ({ title }: { title: string }) => (
  <Text role="heading" fontStyle="medium" fontSize={18}>
    {title}
  </Text>
);

const PaymentsFilter = ({ onApply }: { onApply: (filter: Filter) => void }) => {
  const { state, controls } = useIncomingPaymentsFilter(useSelector(selectPaymentsFilter));
  const { dateFrom, dateTo, selectedPupils, lessonCourses, requestLessonCourses, loadingLessonCoursesError } = state;
  return (
    <View style={styles.sections}>
      <View style={styles.section}>
        <Heading title="Ученики" />
        <View>
          <MultiSelect
            placeholder="выберите учеников"
            data={lessonCourses}
            selected={selectedPupils}
            loading={requestLessonCourses}
            failure={
              loadingLessonCoursesError ? (
                <LoadFailure message="Не удалось загрузить учеников" onRetry={controls.getLessonCourses} />
              ) : null
            }
            keyExtractor={({ id }) => String(id)}
            getTitle={getPupilName}
            onListOpen={controls.getLessonCourses}
            onSelect={controls.setSelectedPupils}
          />
        </View>
      </View>
      <View>
        <Heading title="Даты" />
        <View role="radiogroup" aria-label="Даты" style={styles.radios}>
          <Radio checked={!dateFrom && !dateTo} onPress={controls.switchOffDateFilter}>
            Все прошедшие даты
          </Radio>
          <Radio checked={!!dateFrom} onPress={controls.switchOnDateFilter}>
            {getPeriodLabel(state)}
          </Radio>
        </View>
        {!!dateFrom && (
          <View style={styles.calendar}>
            <DateRangeSelect dateFrom={dateFrom} dateTo={dateTo} onChange={controls.setPeriod} />
          </View>
        )}
      </View>
      <Button onPress={() => onApply(state)} style={styles.button}>
        <Text>Применить</Text>
      </Button>
    </View>
  );
};

type PaymentsFilterDialogProps = { visible: boolean; onRequestClose: () => void };

/** Which payments the teacher wants to see. Closed without "Применить", it changes nothing. */
export const PaymentsFilterDialog = ({ visible, onRequestClose }: PaymentsFilterDialogProps) => {
  const { controls } = useSelector(selectPaymentsFilter);
  const apply = (filter: Filter) => {
    controls.setFilter(filter);
    onRequestClose();
  };
  return (
    <Dialog visible={visible} onRequestClose={onRequestClose} title="Фильтр оплат" width={500} scrollable>
      <PaymentsFilter onApply={apply} />
    </Dialog>
  );
};

const styles = StyleSheet.create({
  sections: { flexGrow: 1, gap: 25 },
  section: { gap: 15 },
  radios: { marginTop: 5 },
  // On the narrowest phones the days take some of the dialog's padding.
  calendar: { alignItems: 'center', marginHorizontal: -12, marginTop: 10 },
  button: { marginTop: 'auto' },
});
