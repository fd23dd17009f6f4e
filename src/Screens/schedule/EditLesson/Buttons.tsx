import { StyleSheet, View } from 'react-native';
import { useNavigation } from '../../../app/navigation';
import { useSelector } from '../../../app/store';
import { LessonPaymentStatus } from '../../../enums';
import { selectEditLesson } from '../../../features/schedule/editLesson';
import { showAlert, showToast } from '../../../services';
import { Button } from '../../../ui';

export const Buttons = () => {
  const { goBack } = useNavigation();
  const { storedLesson, saveLessonRequest, deleteLessonRequest, controls } = useSelector(selectEditLesson);
  const canBeDeleted = storedLesson && storedLesson.paymentStatus !== LessonPaymentStatus.Paid;

  const save = async () => {
    const saved = await controls.saveLesson();
    if (!saved) return;
    // What was entered while the reply was on its way would go with the screen.
    if (saved.hasChanged) showToast({ type: 'info', title: 'Сохраните и последние изменения', lifespan: 5000 });
    else goBack();
  };
  const deleteAndClose = async (deleteFollowing: boolean) => {
    if (await controls.deleteLesson({ deleteFollowing })) goBack();
  };
  const askWhatToDelete = () =>
    showAlert?.({
      title: 'Внимание',
      message: 'Какие занятия необходимо удалить?',
      actions: [
        { title: 'Только это', onPress: () => deleteAndClose(false) },
        { title: 'Это и следующие', onPress: () => deleteAndClose(true) },
        { title: 'Отмена', type: 'cancel' },
      ],
    });

  return (
    <View style={styles.row}>
      {canBeDeleted && (
        <Button
          appearance="light"
          loading={deleteLessonRequest}
          disabled={saveLessonRequest}
          onPress={askWhatToDelete}
          style={styles.half}
        >
          Удалить
        </Button>
      )}
      <Button
        loading={saveLessonRequest}
        disabled={deleteLessonRequest}
        onPress={save}
        style={canBeDeleted ? styles.half : styles.whole}
      >
        Сохранить
      </Button>
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-between', marginTop: 'auto' },
  half: { width: '47%' },
  whole: { width: '100%' },
});
