/*
 * Loads one pupil by the id in the route and arranges the sections of his profile. The sections
 * take no props: each reads the store that this screen fills through its controls. Until the
 * course is there, a spinner, a missing record or a failure with a retry takes the place of the
 * page.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { type Screens, useNavigation, useParams } from '../../../app/navigation';
import { useSelector } from '../../../app/store';
import { mediaQueries } from '../../../app/theme';
import { selectPupilProfile } from '../../../features/lessonCourses/pupilProfile';
import { FormScrollView, Spinner, useMediaQuery } from '../../../ui';
import { LoadFailure } from '../../../widgets/LoadFailure';
import { NoSuchRecord } from '../../../widgets/NoSuchRecord';
import { Contacts } from './Contacts';
import { Income } from './Income';
import { Information } from './Information';
import { Lessons } from './Lessons';

/**
 * Adds this screen's parameters to the navigation types, so that callers must pass an id.
 */
declare module '../../../app/navigation' {
  interface RouteParams {
    Pupil: { id: number };
  }
}

/** One pupil of the teacher: his lessons, notes, contacts and what he has paid. */
const PupilProfile = () => {
  const { id } = useParams<Screens.Pupil>();
  // From a web address the id comes as text.
  const courseId = Number(id);
  const { desktop } = useMediaQuery(mediaQueries);
  const { setOptions } = useNavigation();
  const { isLoaded, pupilName, isMissing, isOrderCourse, lessonCourseRequest, controls } =
    useSelector(selectPupilProfile);
  useEffect(() => setOptions({ windowTitle: pupilName }), [pupilName, setOptions]);
  // React takes whatever an effect returns for its cleanup, so initialize may return a function or
  // nothing. Another id in the route initializes again.
  useEffect(() => controls.initialize(courseId), [courseId, controls]);

  // The order matters. The last check takes everything not loaded for a failure, so a running
  // request and a missing pupil must be ruled out before it.
  if (lessonCourseRequest) return <Spinner style={{ flex: 1 }} />;
  if (isMissing) return <NoSuchRecord message="У вас нет такого ученика" />;
  if (!isLoaded) {
    const retry = () => controls.retry(courseId);
    return <LoadFailure message="Ошибка при загрузке профиля ученика" onRetry={retry} />;
  }
  return (
    <FormScrollView contentContainerStyle={styles.page}>
      {isOrderCourse && <Income />}
      <Lessons />
      <View style={desktop ? styles.columns : styles.column}>
        <View style={desktop && styles.half}>
          <Information />
        </View>
        <View style={desktop && styles.half}>
          <Contacts />
        </View>
      </View>
    </FormScrollView>
  );
};

export default PupilProfile;

const styles = StyleSheet.create({
  page: { gap: 30, padding: 15, paddingBottom: 40 },
  column: { gap: 30 },
  columns: { flexDirection: 'row', gap: 30 },
  half: { flex: 1 },
});
