import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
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

/** The teacher's own profile, section by section. Each change is sent at once. */
const EditTeacher = () => {
  const { teacherInfoRequest, loadingError, savingError, valid, controls } = useSelector(selectTeacherEdit);
  useEffect(() => controls.initialize(), [controls]);

  if (teacherInfoRequest) return <Spinner style={{ flex: 1 }} />;
  if (loadingError) {
    return <LoadFailure message="Не удалось загрузить анкету" onRetry={controls.retryLoading} />;
  }
  const isAllWell = valid && !savingError;
  return (
    <View style={styles.screen}>
      {/* Sticky within the page, it would draw all of it anew when that begins or ends, with what is open there. */}
      {!isAllWell && (
        <View style={styles.above}>
          <Notices />
        </View>
      )}
      <FormScrollView contentContainerStyle={styles.page}>
        <View>{isAllWell && <Notices />}</View>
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
    </View>
  );
};

export default EditTeacher;

const styles = StyleSheet.create({
  screen: { flex: 1 },
  above: { paddingHorizontal: 15 },
  page: { gap: 30, paddingHorizontal: 15, paddingBottom: 40 },
});
