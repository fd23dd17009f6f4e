import { useEffect } from 'react';
import { View } from 'react-native';
import type { TimeFrame } from '../../../api';
import { type Screens, useNavigation, useParams } from '../../../app/navigation';
import { useSelector } from '../../../app/store';
import { readDay, toMomentToday } from '../../../app/utils';
import { selectEditEvent } from '../../../features/schedule/schedule';
import { Button, Input } from '../../../ui';
import { EventDateTimeSelect } from '../../../widgets/EventDateTimeSelect';
import { FormPage } from '../../../widgets/FormPage';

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
    <FormPage
      buttons={
        <>
          {id !== undefined && (
            <Button
              appearance="light"
              loading={deleting}
              disabled={isBusy}
              onPress={() => closeAfter(controls.deleteEvent(id))}
              style={{ flex: 1 }}
            >
              Удалить
            </Button>
          )}
          <Button
            loading={saving}
            disabled={isBusy}
            onPress={() => closeAfter(id === undefined ? controls.createEvent() : controls.editEvent())}
            style={{ flex: 1 }}
          >
            Сохранить
          </Button>
        </>
      }
    >
      <View>
        <Input
          label="Описание"
          multiline
          autoGrow
          value={description}
          onChangeText={controls.setDescription}
          invalidMessage={validity.description}
          inputStyle={{ height: 120 }}
        />
      </View>
      <EventDateTimeSelect
        date={date ? readDay(date) : undefined}
        timeFrom={timeFrom === undefined ? undefined : toMomentToday(timeFrom)}
        timeTo={timeTo === undefined ? undefined : toMomentToday(timeTo)}
        onDateChange={controls.setDate}
        onTimeFromChange={controls.setTimeFrom}
        onTimeToChange={controls.setTimeTo}
        dateInvalidMessage={validity.date}
        timeInvalidMessage={validity.time}
      />
    </FormPage>
  );
};

export default EditEvent;
