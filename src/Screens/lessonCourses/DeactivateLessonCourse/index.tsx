import { useEffect } from 'react';
import { useNavigation } from '../../../app/navigation';
import { useSelector } from '../../../app/store';
import { selectDeactivateLessonCourse } from '../../../features/lessonCourses/pupilProfile';
import { Button, Checkbox, Text } from '../../../ui';
import { FormPage } from '../../../widgets/FormPage';

/** Finishes the lessons with the pupil whose profile lies beneath. */
const DeactivateLessonCourse = () => {
  const { goBack } = useNavigation();
  const { request, actionConfirmed, hasCourse, controls } = useSelector(selectDeactivateLessonCourse);
  useEffect(() => controls.open(), [controls]);

  const deactivate = async () => {
    if (await controls.deactivateLessonCourse()) goBack();
  };

  return (
    <FormPage
      buttons={
        hasCourse && (
          <Button loading={request} disabled={!actionConfirmed} onPress={deactivate} style={{ flex: 1 }}>
            Завершить занятия
          </Button>
        )
      }
    >
      <Text fontStyle="medium" fontSize={18} lineHeight={24}>
        Вы закончили заниматься с этим учеником?
      </Text>
      <Text lineHeight={22}>Все запланированные, но еще не проведенные занятия с этим учеником будут удалены.</Text>
      <Checkbox checked={actionConfirmed} onPress={controls.toggleActionConfirmed} disabled={request}>
        Мне все понятно, продолжить
      </Checkbox>
    </FormPage>
  );
};

export default DeactivateLessonCourse;
