import type { Dayjs } from 'dayjs';
import { useState } from 'react';
import { View } from 'react-native';
import { useNavigation } from '../../../app/navigation';
import { useSelector } from '../../../app/store';
import { selectSchedule } from '../../../features/schedule/schedule';
import { Button, DateTimePicker, DateTimePickerDisplayType } from '../../../ui';
import { FormPage } from '../../../widgets/FormPage';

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
    <FormPage
      buttons={
        <Button disabled={!date} onPress={goToDate} style={{ flex: 1 }}>
          Перейти
        </Button>
      }
    >
      <View>
        <DateTimePicker
          label="Дата"
          value={date}
          onChange={setDate}
          displayType={DateTimePickerDisplayType.CalendarAndroid}
        />
      </View>
    </FormPage>
  );
};

export default SearchScheduleDate;
