import { useCallback, useEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Screens, useFocusEffect, useNavigation, useParams, useRunAfterInteractions } from '../../../app/navigation';
import { useSelector } from '../../../app/store';
import { mediaQueries } from '../../../app/theme';
import { calculateAverageClientReviewGrade, selectClientReview } from '../../../features/clientLessons/clientReview';
import { Button, Spinner, useMediaQuery } from '../../../ui';
import { LoadingOrError } from '../../../widgets';
import { ResultView } from '../../../widgets/ResultView';
import { ResultViewContainer } from '../../../widgets/ResultViewContainer';
import { AverageGrade } from './AverageGrade';
import {
  GoalAchievementSelector,
  TeacherCommunicationSkillsSelector,
  TeacherPunctualitySelector,
  TeachingSkillsSelector,
} from './criteria';
import { ExistingClientReview } from './ExistingClientReview';
import { Header } from './Header';
import { ReviewSelector } from './ReviewSelector';
import { Section } from './Section';
import { useAverageGradeAnimatedStyle } from './useAverageGradeAnimatedStyle';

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
  const { desktop } = useMediaQuery(mediaQueries);
  const hasArrived = useRunAfterInteractions();
  const { editableReview, doNotValidateGoalAchievement, clientReviewControls, ...review } =
    useSelector(selectClientReview);
  const average = calculateAverageClientReviewGrade({ editableReview, doNotValidateGoalAchievement });
  const [{ averageGradeAnimatedStyle, averageGradeUnderlayAnimatedStyle }, handlers] =
    useAverageGradeAnimatedStyle(average);

  // Begins anew each time it is seen, but not before: the page would turn empty while it moves out.
  useFocusEffect(
    useCallback(() => {
      clientReviewControls.reset();
      clientReviewControls.loadLessonCourse(orderId);
    }, [orderId, clientReviewControls]),
  );
  useEffect(() => clientReviewControls.reset, [clientReviewControls]);

  if (review.reviewSent) {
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
  if (review.errorLoadingLessonCourse) {
    return (
      <LoadingOrError
        loading={false}
        error
        errorMessage="Не удалось загрузить занятия с репетитором"
        onRetry={() => clientReviewControls.retryLoadLessonCourse(orderId)}
      />
    );
  }
  const { lessonCourse, lessonCourseReview } = review;
  if (!lessonCourse) return <Spinner style={styles.page} />;
  if (!hasArrived) return null;

  const send = () => clientReviewControls.checkValidity(() => clientReviewControls.createReview(teacherId, orderId));
  return (
    <View style={styles.page}>
      <ScrollView
        bounces={false}
        overScrollMode="never"
        keyboardShouldPersistTaps="handled"
        automaticallyAdjustKeyboardInsets
        scrollEventThrottle={1}
        onScroll={handlers.handleScroll}
        onLayout={handlers.handleScrollViewLayout}
      >
        <Section direction="down">
          <Header
            teacherPhotoPath={lessonCourse.teacherPhotoPath}
            teacherName={lessonCourse.teacherName}
            subjectName={lessonCourse.subject.name}
          />
        </Section>
        {lessonCourseReview ? (
          <Section>
            <ExistingClientReview
              clientReview={lessonCourseReview}
              onPressCreateNewReview={clientReviewControls.resetLessonCourseReview}
            />
          </Section>
        ) : (
          <>
            <Section>
              <TeacherCommunicationSkillsSelector />
            </Section>
            <Section>
              <TeacherPunctualitySelector />
            </Section>
            <Section>
              <TeachingSkillsSelector />
            </Section>
            <Section>
              <GoalAchievementSelector />
            </Section>
            <AverageGrade
              grade={average}
              animatedStyle={averageGradeUnderlayAnimatedStyle}
              onLayout={handlers.handleAverageGradeUnderlayLayout}
            />
            <Section delay={200}>
              <ReviewSelector />
            </Section>
            <Section delay={200} marginBottom={50}>
              <Button
                loading={review.loadingCreateReview}
                onPress={send}
                style={[styles.send, desktop && styles.narrow]}
              >
                Отправить отзыв
              </Button>
            </Section>
          </>
        )}
      </ScrollView>
      {!lessonCourseReview && averageGradeAnimatedStyle && (
        <View aria-hidden pointerEvents="none">
          <AverageGrade grade={average} animatedStyle={averageGradeAnimatedStyle} />
        </View>
      )}
    </View>
  );
};

export default ClientReview;

const styles = StyleSheet.create({
  page: { flex: 1 },
  result: { paddingHorizontal: 25 },
  send: { alignSelf: 'center', width: '100%' },
  narrow: { width: '35%' },
});
