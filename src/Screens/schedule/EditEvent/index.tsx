import { useEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import type { TimeFrame } from '../../../api';
import { dayjs } from '../../../app/dates';
import { type Screens, useNavigation, useParams } from '../../../app/navigation';
import { useSelector } from '../../../app/store';
import { readDay } from '../../../app/utils';
import { selectEditEvent } from '../../../features/schedule/schedule';
import { Button, Input } from '../../../ui';
import { EventDateTimeSelect } from '../../../widgets/EventDateTimeSelect';

declare module '../../../app/navigation' {
  interface RouteParams {
    /** A new affair without it. */
    EditEvent: { timeFrame?: TimeFrame };
  }
}

/** Creates, changes or deletes an affair of the schedule. */
const EditEvent = () => {
  const { setOptions, goBack } = useNavigation();
  const { timeFrame } = useParams<Screens.EditEvent>();
  const { event, validity, saving, deleting, controls } = useSelector(selectEditEvent);

  useEffect(() => {
    setOptions({ title: timeFrame ? 'Редактировать дело/событие' : 'Добавить дело/событие' });
    return controls.initialize(timeFrame);
  }, [timeFrame, controls, setOptions]);

  const { id, description, date, timeFrom, timeTo } = event;
  const isBusy = saving || deleting;
  /** A reply that comes after this page was left closes no other. */
  const closeAfter = async (work: Promise<boolean>) => {
    if (await work) goBack();
  };

  return (
    <ScrollView
      keyboardShouldPersistTaps="handled"
      automaticallyAdjustKeyboardInsets
      contentContainerStyle={styles.form}
    >
      <View>
        <Input
          label="Описание"
          multiline
          autoGrow
          value={description}
          onChangeText={controls.setDescription}
          invalidMessage={validity.description}
          inputStyle={styles.description}
        />
      </View>
      <EventDateTimeSelect
        date={date ? readDay(date) : undefined}
        timeFrom={timeFrom ? dayjs(timeFrom) : undefined}
        timeTo={timeTo ? dayjs(timeTo) : undefined}
        onDateChange={controls.setDate}
        onTimeFromChange={controls.setTimeFrom}
        onTimeToChange={controls.setTimeTo}
        dateInvalidMessage={validity.date}
        timeInvalidMessage={validity.time}
      />
      <View style={styles.buttons}>
        {id !== undefined && (
          <Button
            appearance="light"
            loading={deleting}
            disabled={isBusy}
            onPress={() => closeAfter(controls.deleteEvent(id))}
            style={styles.half}
          >
            Удалить
          </Button>
        )}
        <Button
          loading={saving}
          disabled={isBusy}
          onPress={() => closeAfter(id === undefined ? controls.createEvent() : controls.editEvent())}
          style={id === undefined ? styles.whole : styles.half}
        >
          Сохранить
        </Button>
      </View>
    </ScrollView>
  );
};

export default EditEvent;

const styles = StyleSheet.create({
  form: { flexGrow: 1, gap: 20, padding: 15 },
  description: { height: 120 },
  buttons: { flexDirection: 'row', justifyContent: 'space-between', marginTop: 'auto' },
  half: { width: '47%' },
  whole: { width: '100%' },
});
