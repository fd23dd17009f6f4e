import { useCallback, useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { Screens, useFocusEffect, useNavigation, useParams, useRunAfterInteractions } from '../../../app/navigation';
import { useSelector } from '../../../app/store';
import { selectClientReview } from '../../../features/clientLessons/clientReview';
import { Spinner } from '../../../ui';
import { RecordFailure } from '../../../widgets/RecordFailure';
import { ResultView } from '../../../widgets/ResultView';
import { ResultViewContainer } from '../../../widgets/ResultViewContainer';
import { ReviewPage } from './ReviewPage';

declare module '../../../app/navigation' {
  interface RouteParams {
    ClientReview: { teacherId: number; orderId: number };
  }
}

/** What the client has written about a teacher, or the form for it. */
const ClientReview = () => {
  const { navigate } = useNavigation();
  const params = useParams<Screens.ClientReview>();
  // From the address both come as text.
  const teacherId = Number(params.teacherId);
  const orderId = Number(params.orderId);
  const hasArrived = useRunAfterInteractions();
  const { lessonCourse, errorLoadingLessonCourse, reviewSent, clientReviewControls } = useSelector(selectClientReview);

  // Begins anew each time it is seen, but not before: the page would turn empty while it moves out.
  useFocusEffect(
    useCallback(() => {
      clientReviewControls.reset();
      clientReviewControls.loadLessonCourse(orderId);
    }, [orderId, clientReviewControls]),
  );
  useEffect(() => clientReviewControls.reset, [clientReviewControls]);

  if (reviewSent) {
    return (
      <ResultViewContainer style={styles.result}>
        <ResultView
          type="success"
          title="Спасибо!"
          message="Ваш отзыв отправлен и будет опубликован после проверки"
          buttonTitle="Назад"
          onButtonPress={() => navigate(Screens.Client, { screen: Screens.ClientLessonCourses })}
        />
      </ResultViewContainer>
    );
  }
  if (errorLoadingLessonCourse) {
    return (
      <RecordFailure
        error={errorLoadingLessonCourse}
        message="Не удалось загрузить занятия с репетитором"
        missing={`У вас нет занятий по заявке № ${params.orderId}`}
        onRetry={() => clientReviewControls.retryLoadLessonCourse(orderId)}
      />
    );
  }
  if (!lessonCourse) return <Spinner style={styles.spinner} />;
  // The page moves in before its form is built.
  if (!hasArrived) return null;
  return (
    <ReviewPage lessonCourse={lessonCourse} onSend={() => clientReviewControls.createReview(teacherId, orderId)} />
  );
};

export default ClientReview;

const styles = StyleSheet.create({
  result: { paddingHorizontal: 25 },
  spinner: { flex: 1 },
});
