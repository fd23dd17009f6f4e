import { useEffect } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { useNavigation } from '../../../app/navigation';
import { useSelector } from '../../../app/store';
import { selectDeactivateLessonCourse } from '../../../features/lessonCourses/pupilProfile';
import { Button, Checkbox, Text } from '../../../ui';

/** Finishes the lessons with the pupil whose profile lies beneath. */
const DeactivateLessonCourse = () => {
  const { goBack } = useNavigation();
  const { request, actionConfirmed, hasCourse, controls } = useSelector(selectDeactivateLessonCourse);
  useEffect(() => controls.open(), [controls]);

  const deactivate = async () => {
    if (await controls.deactivateLessonCourse()) goBack();
  };

  return (
    <ScrollView contentContainerStyle={styles.form}>
      <Text fontStyle="medium" fontSize={18} lineHeight={24}>
        Вы закончили заниматься с этим учеником?
      </Text>
      <Text lineHeight={22}>Все запланированные, но еще не проведенные занятия с этим учеником будут удалены.</Text>
      <Checkbox checked={actionConfirmed} onPress={controls.toggleActionConfirmed} disabled={request}>
        Мне все понятно, продолжить
      </Checkbox>
      {hasCourse && (
        <Button loading={request} disabled={!actionConfirmed} onPress={deactivate} style={styles.button}>
          Завершить занятия
        </Button>
      )}
    </ScrollView>
  );
};

export default DeactivateLessonCourse;

const styles = StyleSheet.create({
  form: { flexGrow: 1, gap: 20, padding: 15 },
  button: { marginTop: 'auto' },
});
