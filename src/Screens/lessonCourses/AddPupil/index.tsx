import { useEffect } from 'react';
import { View } from 'react-native';
import { useNavigation } from '../../../app/navigation';
import { useSelector } from '../../../app/store';
import { selectNewLessonCourse } from '../../../features/lessonCourses/teacherLessonCourses';
import { Button, Dropdown, EmptyView, Input, PhoneInput, Spinner } from '../../../ui';
import { FormPage } from '../../../widgets/FormPage';
import { LoadFailure } from '../../../widgets/LoadFailure';

/** The teacher adds a pupil of his own. */
const AddPupil = () => {
  const { goBack } = useNavigation();
  const {
    newLessonCourse: { firstName, lastName, phoneNumber, subjectId },
    newLessonCourseValidity: validity,
    loadingCreateNewLessonCourse,
    teachingSubjects,
    loadingTeachingSubjects,
    errorLoadingTeachingSubjects,
    controls,
  } = useSelector(selectNewLessonCourse);
  useEffect(() => controls.initializeNewLessonCourse(), [controls]);

  const add = () =>
    controls.checkNewLessonCourseValidity({
      onValid: async (pupil) => {
        if (await controls.createNewLessonCourse(pupil)) goBack();
      },
    });

  if (loadingTeachingSubjects) return <Spinner style={{ flex: 1 }} />;
  if (!teachingSubjects.length) {
    return errorLoadingTeachingSubjects ? (
      <LoadFailure message="Ошибка при загрузке предметов" onRetry={controls.loadTeachingSubjects} />
    ) : (
      <EmptyView text="Сначала укажите в анкете, какие предметы вы преподаете" style={{ padding: 15 }} />
    );
  }
  return (
    <FormPage
      buttons={
        <Button loading={loadingCreateNewLessonCourse} onPress={add} style={{ flex: 1 }}>
          Добавить
        </Button>
      }
    >
      <View>
        <Dropdown
          label="Предмет"
          options={teachingSubjects}
          getTitle={({ subject }) => subject.name}
          selected={teachingSubjects.findIndex(({ subject }) => subject.id === subjectId)}
          onSelect={(_index, { subject }) => controls.setNewLessonCourseSubjectId(subject.id)}
          invalidMessage={validity.subjectId}
        />
      </View>
      <View>
        <Input
          label="Имя"
          autoCapitalize="words"
          value={firstName}
          onChangeText={controls.setNewLessonCourseFirstName}
          invalidMessage={validity.firstName}
        />
      </View>
      <View>
        <Input
          label="Фамилия"
          autoCapitalize="words"
          value={lastName}
          onChangeText={controls.setNewLessonCourseLastName}
        />
      </View>
      <View>
        <PhoneInput
          label="Номер телефона"
          value={phoneNumber}
          onChange={controls.setNewLessonCoursePhone}
          invalidMessage={validity.phoneNumber}
        />
      </View>
    </FormPage>
  );
};

export default AddPupil;
