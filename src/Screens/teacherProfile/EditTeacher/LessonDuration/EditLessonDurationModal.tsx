/*
 * A dialog for typing a lesson length in minutes. The number and its error live in the form's own
 * state. A press on the button and a submit from the keyboard both run the same check, and only a
 * number that passes it goes to the parent, along with the callback that closes the dialog.
 * Nothing is written to the store from here.
 */
import { mdiClockOutline } from '@mdi/js';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from '../../../../app/store';
import { mediaQueries, uiProperties } from '../../../../app/theme';
import { selectLessonDuration } from '../../../../features/teacherProfile/teacherEdit';
import { Button, NumberInput, Text, useMediaQuery } from '../../../../ui';
import { Dialog } from '../../../../widgets/Dialog';

type EditLessonDurationModalProps = {
  visible: boolean;
  onRequestClose: () => void;
  /** Runs the action when the teacher has confirmed the change. */
  onChangeDuration: (minutes: number, onChanged: () => void) => void;
};

/**
 * The bound itself is allowed: 30 passes, 29 brings up the message.
 */
const SHORTEST = 30;

/**
 * A separate component from the dialog, so that the state of the field belongs to the dialog's
 * content.
 */
const DurationForm = ({ onRequestClose, onChangeDuration }: Omit<EditLessonDurationModalProps, 'visible'>) => {
  const { desktop } = useMediaQuery(mediaQueries);
  const { lessonDuration } = useSelector(selectLessonDuration);
  // The stored duration is just the starting value; a later change of it in the store doesn't
  // overwrite what has been typed.
  const [minutes, setMinutes] = useState(lessonDuration);
  const [invalidMessage, setInvalidMessage] = useState('');
  const field = desktop && styles.half;
  // Closing is handed over as a callback rather than called here, so the dialog and the typed
  // number stay while the teacher is still being asked, and also after a refusal.
  const save = () => {
    if (minutes >= SHORTEST) onChangeDuration(minutes, onRequestClose);
    else setInvalidMessage(`Значение должно быть больше либо равно ${SHORTEST}`);
  };
  return (
    <View style={styles.form}>
      <Text appearance="secondary" lineHeight={23}>
        Укажите минимальную продолжительность одного занятия. Значение должно быть больше либо равно {SHORTEST} минутам.
      </Text>
      <View style={desktop ? styles.row : styles.form}>
        <View style={field}>
          <NumberInput
            aria-label="Продолжительность одного занятия, минут"
            type="integer"
            value={minutes}
            onChange={(entered) => {
              // An error belongs to the number that was checked, so any edit takes it away until
              // the next save.
              setMinutes(entered);
              setInvalidMessage('');
            }}
            onSubmitEditing={save}
            blurOnSubmit={false}
            leftIcon={mdiClockOutline}
            rightComponent={
              <Text appearance="secondary" selectable={false} style={styles.unit}>
                минут
              </Text>
            }
            invalidMessage={invalidMessage}
          />
        </View>
        <Button onPress={save} style={field}>
          Сохранить
        </Button>
      </View>
    </View>
  );
};

/** For a length that isn't among the usual ones. */
export const EditLessonDurationModal = ({
  visible,
  onRequestClose,
  onChangeDuration,
}: EditLessonDurationModalProps) => (
  <Dialog
    visible={visible}
    onRequestClose={onRequestClose}
    title="Продолжительность одного занятия"
    width={500}
    scrollable
  >
    <DurationForm onRequestClose={onRequestClose} onChangeDuration={onChangeDuration} />
  </Dialog>
);

const styles = StyleSheet.create({
  form: { gap: 25 },
  row: { flexDirection: 'row', gap: 15 },
  half: { flex: 1 },
  unit: { marginRight: uiProperties.inputHorizontalIndent },
});
