import { type ComponentType, useEffect, useRef } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { useSelector } from '../../../app/store';
import { ClientOrderEditorFields as Fields } from '../../../features/clientOrders/clientOrderEditor';
import { Inert } from '../../../ui';
import { COLUMN_WIDTH } from './columnWidth';
import * as fields from './fields';
import * as quizzes from './relatedQuizzes';

/** By the field that the editor was opened for. The address may name one that there isn't: it has nothing to show. */
const bodies: ReadonlyMap<string, ComponentType> = new Map(
  Object.entries({
    [Fields.AppointTeacherToOrderWithoutClient]: fields.AppointTeacherToOrderWithoutClientField,
    [Fields.Area]: quizzes.AreaRelatedQuiz,
    [Fields.LessonPlaceDistrict]: quizzes.LessonPlaceDistrictAreaRelatedQuiz,
    [Fields.MinMaxPrice]: fields.MinMaxPriceField,
    [Fields.District]: quizzes.DistrictRelatedQuiz,
    [Fields.PupilAddress]: quizzes.PupilAddressRelatedQuiz,
    [Fields.TravelDistanceOfThePupil]: fields.TravelDistanceOfThePupilField,
    [Fields.SubjectAddition]: quizzes.SubjectAdditionRelatedQuiz,
    [Fields.PupilCategory]: quizzes.PupilCategoryRelatedQuiz,
    [Fields.EducationalInstitution]: quizzes.EducationalInstitutionRelatedQuiz,
    [Fields.StudentCourse]: fields.StudentCourseField,
    [Fields.KnowledgeLevel]: fields.KnowledgeLevelField,
    [Fields.ExamPreparationLevel]: fields.ExamPreparationLevelField,
    [Fields.DeadlineForExam]: fields.DeadlineForExamField,
    [Fields.TeacherSex]: fields.TeacherSexField,
    [Fields.DaysOfWeeksAndHours]: fields.DaysOfWeeksAndHoursField,
    [Fields.LessonsPerWeek]: fields.LessonsPerWeekField,
    [Fields.MinMaxAge]: fields.MinMaxAgeField,
    [Fields.Comments]: fields.CommentsField,
    [Fields.TeacherStatus]: fields.TeacherStatusField,
    [Fields.TypeOfMathExam]: fields.TypeOfMathExamField,
    [Fields.CurrentScoresOnTheExam]: fields.CurrentScoresOnTheExamField,
    [Fields.DesiredScoresOnTheExam]: fields.DesiredScoresOnTheExamField,
  } satisfies Record<Fields, ComponentType>),
);

/** The input of the field that is asked now. It scrolls, so the lists in it don't. */
export const Quiz = () => {
  const { initialField, field, isSaving } = useSelector(({ clientOrderEditor: [state] }) => ({
    initialField: state.initialField,
    field: state.field,
    isSaving: state.loadingEditingOrder,
  }));
  const scrollView = useRef<ScrollView>(null);

  // biome-ignore lint/correctness/useExhaustiveDependencies: each field begins at its top
  useEffect(() => scrollView.current?.scrollTo({ y: 0, animated: false }), [field]);

  const Body = initialField === null ? undefined : bodies.get(initialField);
  return (
    <ScrollView
      ref={scrollView}
      keyboardShouldPersistTaps="handled"
      style={styles.quiz}
      contentContainerStyle={styles.content}
    >
      {/* The saved order takes the place of this one, and of what would be typed meanwhile. */}
      <Inert when={isSaving}>{Body && <Body />}</Inert>
    </ScrollView>
  );
};

const styles = StyleSheet.create({
  quiz: { flex: 1 },
  content: { padding: 15, maxWidth: COLUMN_WIDTH },
});
