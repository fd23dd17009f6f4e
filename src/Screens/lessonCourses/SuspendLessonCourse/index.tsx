/*
 * Asks for the day on which lessons resume and sends the pause through the store. The chosen date,
 * the running request and the error message all live there, so the form keeps no state.
 */
import { useEffect } from 'react';
import { View } from 'react-native';
import { useNavigation } from '../../../app/navigation';
import { useSelector } from '../../../app/store';
import { useClock } from '../../../app/useClock';
import { readDay, toDayText } from '../../../app/utils';
import { selectSuspendLessonCourse } from '../../../features/lessonCourses/pupilProfile';
import { Button, DateTimePicker, Text } from '../../../ui';
import { FormPage } from '../../../widgets/FormPage';

/** Pauses the lessons with the pupil whose profile lies beneath. */
const SuspendLessonCourse = () => {
  const { goBack } = useNavigation();
  const { request, suspendTillDate, invalidMessage, controls } = useSelector(selectSuspendLessonCourse);
  // Lets the store prepare the form each time the screen is mounted.
  useEffect(() => controls.open(), [controls]);
  // The earliest choice is the day after: on 10 March the calendar begins with the 11th.
  const today = readDay(useClock(toDayText));

  const suspend = async () => {
    // The screen closes only on a truthy result; otherwise it stays open with the chosen date.
    if (await controls.suspendLessonCourse()) goBack();
  };

  return (
    <FormPage
      buttons={
        <Button loading={request} onPress={suspend} style={{ flex: 1 }}>
          Приостановить занятия
        </Button>
      }
    >
      <Text lineHeight={22}>Вы можете временно приостановить занятия с учеником.</Text>
      <View>
        <DateTimePicker
          label="Дата возобновления занятий"
          displayType="calendar"
          value={suspendTillDate ? readDay(suspendTillDate) : undefined}
          minimum={today.add(1, 'day')}
          onChange={controls.setSuspendTillDate}
          disabled={request}
          invalidMessage={invalidMessage}
        />
      </View>
    </FormPage>
  );
};

export default SuspendLessonCourse;
