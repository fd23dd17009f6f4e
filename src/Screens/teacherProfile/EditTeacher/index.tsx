import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { useSelector } from '../../../app/store';
import { selectTeacherEdit } from '../../../features/teacherProfile/teacherEdit';
import { FormScrollView, Spinner } from '../../../ui';
import { LoadFailure } from '../../../widgets/LoadFailure';
import { Addresses } from './Addresses';
import { Area } from './Area';
import { Certificates } from './Certificates';
import { Educations } from './Educations';
import { Information } from './Information';
import { LessonDuration } from './LessonDuration';
import { LessonFormat } from './LessonFormat';
import { Notices } from './Notices';
import { Section } from './Section';
import { Status } from './Status';
import { Subjects } from './Subjects';
import { TeacherBaseInfo } from './TeacherBaseInfo';

const NOTICES = [0];

/** The teacher's own profile, section by section. Each change is sent at once. */
const EditTeacher = () => {
  const { teacherInfoRequest, loadingError, savingError, valid, controls } = useSelector(selectTeacherEdit);
  useEffect(() => controls.initialize(), [controls]);

  if (teacherInfoRequest) return <Spinner style={{ flex: 1 }} />;
  if (loadingError) {
    return <LoadFailure message="Не удалось загрузить анкету" onRetry={controls.retryLoading} />;
  }
  return (
    <FormScrollView
      stickyHeaderIndices={valid && !savingError ? undefined : NOTICES}
      contentContainerStyle={styles.page}
    >
      <Notices />
      <TeacherBaseInfo />
      <Section title="О репетиторе">
        <Information />
      </Section>
      <Section title="Ваш статус">
        <Status />
      </Section>
      <Section title="Ваше образование">
        <Educations />
      </Section>
      <Section title="Минимальная продолжительность одного занятия">
        <LessonDuration />
      </Section>
      <Section title="Где вы проводите занятия">
        <LessonFormat />
      </Section>
      <Section title="Ваш регион">
        <Area />
      </Section>
      <Section title="Ваши адреса">
        <Addresses />
      </Section>
      <Section title="Предметы и стоимость занятий">
        <Subjects />
      </Section>
      <Section title="Ваши дипломы, сертификаты">
        <Certificates />
      </Section>
    </FormScrollView>
  );
};

export default EditTeacher;

const styles = StyleSheet.create({
  page: { gap: 30, paddingHorizontal: 15, paddingBottom: 40 },
});
