import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import type { LessonCourse } from '../../../api';
import { type Screens, useNavigation, useParams } from '../../../app/navigation';
import { useSelector } from '../../../app/store';
import { mediaQueries } from '../../../app/theme';
import { type GivenLesson, selectEditLesson } from '../../../features/schedule/editLesson';
import { FormScrollView, useMediaQuery, useScrollToView } from '../../../ui';
import { LoadingOrError } from '../../../widgets';
import { NoSuchRecord } from '../../../widgets/NoSuchRecord';
import { Buttons } from './Buttons';
import { Hometask } from './Hometask';
import { LessonDateTime } from './LessonDateTime';
import { LessonPayment } from './LessonPayment';
import { SelectLessonCourse } from './SelectLessonCourse';

declare module '../../../app/navigation' {
  interface RouteParams {
    EditLesson: {
      /** A lesson of the schedule, or the day and the hour of a new one. */
      lesson?: GivenLesson;
      /** The pupil of a new one. */
      lessonCourse?: LessonCourse;
    };
  }
}

/** Plans a lesson, or changes or deletes one that is in the schedule. */
const EditLesson = () => {
  const { setOptions } = useNavigation();
  const { lesson, lessonCourse } = useParams<Screens.EditLesson>();
  const { desktop } = useMediaQuery(mediaQueries);
  const { requestLessonCourse, requestLessonCourseError, isMissing, validity, controls } =
    useSelector(selectEditLesson);
  const { scrollViewRef, handleScrollViewLayout, scrollToView } = useScrollToView({ offset: 0 });
  const pupil = useRef<View>(null);
  const dateTime = useRef<View>(null);
  const payment = useRef<View>(null);

  useEffect(() => {
    setOptions({ title: lesson?.id === undefined ? 'Добавить занятие' : 'Редактировать занятие' });
    return controls.initialize(lesson ?? { course: lessonCourse });
  }, [lesson, lessonCourse, controls, setOptions]);

  useEffect(() => {
    const { lessonCourse, date, time, price } = validity;
    if (lessonCourse) scrollToView(pupil.current);
    else if (date || time) scrollToView(dateTime.current);
    else if (price) scrollToView(payment.current);
  }, [validity, scrollToView]);

  if (requestLessonCourse || requestLessonCourseError) {
    return (
      <LoadingOrError
        loading={requestLessonCourse}
        error={requestLessonCourseError}
        errorMessage="Ошибка загрузки урока"
        onRetry={controls.retryInitialize}
      />
    );
  }
  if (isMissing) return <NoSuchRecord message="Этого занятия больше нет" />;
  return (
    <FormScrollView
      ref={scrollViewRef}
      onLayout={handleScrollViewLayout}
      contentContainerStyle={[styles.form, desktop && styles.columns]}
    >
      <View style={[styles.column, desktop && styles.wide]}>
        <SelectLessonCourse ref={pupil} />
        <LessonDateTime ref={dateTime} />
        <LessonPayment ref={payment} />
      </View>
      <View style={[styles.column, desktop ? styles.narrow : styles.rest]}>
        <Hometask />
        <Buttons />
      </View>
    </FormScrollView>
  );
};

export default EditLesson;

const styles = StyleSheet.create({
  form: { flexGrow: 1, gap: 30, padding: 15 },
  columns: { flexDirection: 'row', gap: 40, padding: 30, paddingTop: 20 },
  column: { gap: 30 },
  wide: { flex: 1.25 },
  narrow: { flex: 0.75 },
  rest: { flexGrow: 1 },
});
