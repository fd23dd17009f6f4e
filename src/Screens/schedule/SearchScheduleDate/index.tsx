import type { Dayjs } from 'dayjs';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useNavigation } from '../../../app/navigation';
import { useSelector } from '../../../app/store';
import { selectSchedule } from '../../../features/schedule/schedule';
import { Button, DateTimePicker, DateTimePickerDisplayType } from '../../../ui';

/** Leads the schedule to the page of a date. */
const SearchScheduleDate = () => {
  const { goBack } = useNavigation();
  const { controls } = useSelector(selectSchedule);
  const [date, setDate] = useState<Dayjs>();
  const goToDate = () => {
    if (!date) return;
    controls.searchScheduleDate(date.startOf('day'));
    goBack();
  };
  return (
    <View style={styles.form}>
      <View>
        <DateTimePicker
          label="Дата"
          value={date}
          onChange={setDate}
          displayType={DateTimePickerDisplayType.CalendarAndroid}
        />
      </View>
      <Button disabled={!date} onPress={goToDate}>
        Перейти
      </Button>
    </View>
  );
};

export default SearchScheduleDate;

const styles = StyleSheet.create({ form: { flex: 1, justifyContent: 'space-between', gap: 20, padding: 15 } });
