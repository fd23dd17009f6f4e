import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ClientLessonCourseData } from '../../../api';
import { useSelector } from '../../../app/store';
import { mediaQueries } from '../../../app/theme';
import {
  calculateAverageClientReviewGrade,
  getClientEditableReviewValidity,
  selectClientReview,
} from '../../../features/clientLessons/clientReview';
import { Button, FormScrollView, useMediaQuery, useScrollToView } from '../../../ui';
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

const CRITERIA = {
  teacherCommunicationSkills: TeacherCommunicationSkillsSelector,
  teacherPunctuality: TeacherPunctualitySelector,
  teachingSkills: TeachingSkillsSelector,
  goalAchievement: GoalAchievementSelector,
};

type ReviewPageProps = { lessonCourse: ClientLessonCourseData; onSend: () => void };

export const ReviewPage = ({ lessonCourse, onSend }: ReviewPageProps) => {
  const { desktop } = useMediaQuery(mediaQueries);
  const {
    editableReview,
    doNotValidateGoalAchievement,
    lessonCourseReview,
    loadingCreateReview,
    clientReviewControls,
  } = useSelector(selectClientReview);
  const written = { editableReview, doNotValidateGoalAchievement };
  const average = calculateAverageClientReviewGrade(written);
  const [bar, handlers] = useAverageGradeAnimatedStyle(average);
  const { scrollViewRef, handleScrollViewLayout, scrollToView } = useScrollToView({ offset: 0 });
  const sections = useRef(new Map<string, View | null>());
  const keep = (field: string) => (section: View | null) => {
    sections.current.set(field, section);
  };

  const send = () => {
    clientReviewControls.checkValidity(onSend);
    const validity = getClientEditableReviewValidity(written);
    const [firstMistake] = Object.entries(validity).find(([, message]) => message) ?? [];
    // Its message would stand above the window, far from the button.
    if (firstMistake) scrollToView(sections.current.get(firstMistake));
  };

  const form = (
    <>
      {Object.entries(CRITERIA).map(([field, Criterion]) => (
        <Section key={field} ref={keep(field)}>
          <Criterion />
        </Section>
      ))}
      <AverageGrade
        grade={average}
        animatedStyle={[styles.average, bar.averageGradeUnderlayAnimatedStyle]}
        onLayout={handlers.handleAverageGradeUnderlayLayout}
      />
      <Section ref={keep('review')} delay={200}>
        <ReviewSelector />
      </Section>
      <Section delay={200} marginBottom={50}>
        <Button loading={loadingCreateReview} onPress={send} style={[styles.send, desktop && styles.narrow]}>
          Отправить отзыв
        </Button>
      </Section>
    </>
  );

  return (
    <View style={styles.page}>
      <FormScrollView
        ref={scrollViewRef}
        bounces={false}
        overScrollMode="never"
        scrollEventThrottle={1}
        onScroll={handlers.handleScroll}
        onLayout={(event) => {
          handleScrollViewLayout();
          handlers.handleScrollViewLayout(event);
        }}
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
          form
        )}
      </FormScrollView>
      {!lessonCourseReview && bar.averageGradeAnimatedStyle && (
        <AverageGrade aria-hidden grade={average} animatedStyle={bar.averageGradeAnimatedStyle} />
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  page: { flex: 1 },
  average: { marginBottom: 25 },
  send: { alignSelf: 'center', width: '100%' },
  narrow: { width: '35%' },
});
