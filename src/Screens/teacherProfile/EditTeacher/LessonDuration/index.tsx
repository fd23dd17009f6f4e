/*
 * Offers the usual durations as buttons, and one more that opens a dialog for any other. Both ways
 * lead through the same function, which warns that the prices will be reset and saves after the
 * teacher agrees. The checked button follows the store, so a cancelled change leaves the selection
 * as it was.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from '../../../../app/store';
import { selectLessonDuration } from '../../../../features/teacherProfile/teacherEdit';
import { getNumEnding } from '../../../../orderParams';
import { showAlert } from '../../../../services';
import { CheckboxButton } from '../../../../ui';
import { EditLessonDurationModal } from './EditLessonDurationModal';

/**
 * A duration outside this list is shown on the last button, as 31 is: "Другая: 31 минута".
 */
const USUAL = [45, 60, 90];

/** How long the shortest lesson is, which each price is for. */
export const LessonDuration = () => {
  const { lessonDuration, controls } = useSelector(selectLessonDuration);
  const [isOtherOpen, setIsOtherOpen] = useState(false);
  // Zero counts as no duration yet, so the last button then invites a choice instead of showing
  // "0".
  const isOther = lessonDuration > 0 && !USUAL.includes(lessonDuration);

  const changeDuration = (minutes: number, onChanged?: () => void) => {
    // The same duration would cost the teacher his prices for nothing, so it raises no question.
    if (minutes === lessonDuration) return;
    showAlert?.({
      title: 'Внимание',
      message:
        'При изменении минимальной продолжительности занятий текущая стоимость занятий будет сброшена, и вам необходимо будет указать новую стоимость',
      actions: [
        { title: 'Отмена', type: 'cancel' },
        {
          title: 'Продолжить',
          // The callback comes from the dialog, which closes itself with it; the usual buttons
          // pass none.
          onPress: () => {
            controls.saveLessonDuration(minutes);
            onChanged?.();
          },
        },
      ],
    });
  };

  return (
    <View style={styles.buttons}>
      {USUAL.map((minutes) => (
        <CheckboxButton
          key={minutes}
          text={`${minutes} минут`}
          checked={minutes === lessonDuration}
          onPress={() => changeDuration(minutes)}
        />
      ))}
      <CheckboxButton
        text={
          isOther
            ? `Другая: ${lessonDuration} ${getNumEnding(lessonDuration, ['минута', 'минуты', 'минут'])}`
            : 'Указать другую'
        }
        checked={isOther}
        onPress={() => setIsOtherOpen(true)}
      />
      <EditLessonDurationModal
        visible={isOtherOpen}
        onRequestClose={() => setIsOtherOpen(false)}
        onChangeDuration={changeDuration}
      />
    </View>
  );
};

const styles = StyleSheet.create({ buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: 5 } });
