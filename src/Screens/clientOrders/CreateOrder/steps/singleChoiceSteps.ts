import { DeadlineForExam, KnowledgeLevelId, PlannedLessonNumber, StudentCourse } from '../../../../enums';
import { Step, TravelDistanceOfThePupil } from '../../../../features/clientOrders/createOrder';
import { singleChoiceStep } from './singleChoiceStep';

export const StudentCourseStep = singleChoiceStep<StudentCourse>({
  step: Step.StudentCourse,
  heading: 'Курс студента',
  columns: [
    [
      { value: StudentCourse.FIRST, label: '1 курс' },
      { value: StudentCourse.SECOND, label: '2 курс' },
      { value: StudentCourse.THIRD, label: '3 курс' },
      { value: StudentCourse.FOURTH, label: '4 курс' },
    ],
    [
      { value: StudentCourse.FIFTH, label: '5 курс' },
      { value: StudentCourse.SIXTH, label: '6 курс' },
      { value: StudentCourse.SEVENTH, label: '7 курс' },
      { value: StudentCourse.EIGHTH, label: '8 курс' },
    ],
  ],
  select: ({ state, studentCourseControls }) => ({
    value: state.orderParamsAdditionalPropertiesObject.studentCourse.value,
    setValue: studentCourseControls.setStudentCourse,
  }),
});

export const DeadlineForExamStep = singleChoiceStep<DeadlineForExam>({
  step: Step.DeadlineForExam,
  heading: 'До экзамена осталось',
  options: [
    { value: DeadlineForExam.LESS_THEN_ONE_MONTH, label: 'Меньше месяца' },
    { value: DeadlineForExam.MORE_THEN_ONE_MONTH, label: 'Несколько месяцев' },
    { value: DeadlineForExam.MORE_THEN_ONE_YEAR, label: 'Год и больше' },
  ],
  select: ({ state, deadlineForExamControls }) => ({
    value: state.orderParamsAdditionalPropertiesObject.deadlineForExam.value,
    setValue: deadlineForExamControls.setDeadlineForExam,
  }),
});

export const PlannedLessonNumberStep = singleChoiceStep<PlannedLessonNumber>({
  step: Step.PlannedLessonNumber,
  heading: 'Как долго планируете заниматься?',
  options: [
    { value: PlannedLessonNumber.ONE, label: 'Одно занятие' },
    { value: PlannedLessonNumber.TWO, label: '2-3 занятия' },
    { value: PlannedLessonNumber.SEVERAL, label: '4-10 занятий' },
    { value: PlannedLessonNumber.MANY, label: 'Больше 10 занятий' },
  ],
  select: ({ state, plannedLessonNumberControls }) => ({
    value: state.orderParams.plannedLessonNumber,
    setValue: plannedLessonNumberControls.setPlannedLessonNumber,
  }),
});

export const KnowledgeLevelStep = singleChoiceStep<KnowledgeLevelId>({
  step: Step.KnowledgeLevel,
  heading: 'Укажите текущий уровень владения языком',
  options: [
    { value: KnowledgeLevelId.BASIC, label: 'С нуля' },
    { value: KnowledgeLevelId.ELEMENTARY, label: 'Начальный' },
    { value: KnowledgeLevelId.INTERMEDIATE, label: 'Средний' },
    { value: KnowledgeLevelId.ADVANCED, label: 'Продвинутый' },
  ],
  select: ({ state, knowledgeLevelControls }) => ({
    value: state.orderParams.knowledgeLevel,
    setValue: knowledgeLevelControls.setKnowledgeLevelId,
  }),
});

/** The order holds the text of the answer itself. */
export const TravelDistanceOfThePupilStep = singleChoiceStep<string>({
  step: Step.TravelDistanceOfThePupil,
  heading: 'Как далеко вы готовы ехать к репетитору?',
  options: Object.values(TravelDistanceOfThePupil).map((text) => ({ value: text, label: text })),
  select: ({ state, travelDistanceToThePupilControls }) => ({
    value: state.orderParamsAdditionalPropertiesObject.travelDistanceOfThePupil.value,
    setValue: travelDistanceToThePupilControls.setTravelDistanceOfThePupil,
  }),
});
