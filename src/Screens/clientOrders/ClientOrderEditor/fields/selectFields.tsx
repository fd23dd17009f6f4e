import { YesNo } from '../../../../enums';
import {
  ClientOrderEditorFields,
  getClientOrderEditorFieldsFieldHeading,
} from '../../../../features/clientOrders/clientOrderEditor';
import { Box, CheckboxButton } from '../../../../ui';
import {
  CommentsSelect,
  DaysOfWeeksAndHoursSelect,
  DeadlineForExamSelect,
  ExamPreparationLevelSelect,
  ExamResultSelect,
  KnowledgeLevelSelect,
  LessonsPerWeekSelect,
  MinMaxAgeSelect,
  MinMaxPriceSelect,
  PupilCategoryIdSelect,
  SexSelect,
  StudentCourseSelect,
  TeacherStatusIdsSelect,
  TravelDistanceOfThePupilSelect,
  TypeOfMathExamSelect,
} from '../../../../widgets';
import { field } from './field';

export const AppointTeacherToOrderWithoutClientField = field(({ properties, handlers }) => {
  const answer = properties.appointTeacherToOrderWithoutClient.value;
  const option = (text: string, value: YesNo) => (
    <CheckboxButton
      text={text}
      checked={answer === value}
      onPress={() =>
        handlers.handleSetAppointTeacherToOrderWithoutClient({ appointTeacherToOrderWithoutClient: value })
      }
    />
  );
  return (
    <Box flexDirection="row" flexWrap="wrap" gap={10}>
      {option('Разрешить', YesNo.YES)}
      {option('Запретить', YesNo.NO)}
    </Box>
  );
});

export const CommentsField = field(({ properties, handlers }) => (
  <CommentsSelect
    aria-label={getClientOrderEditorFieldsFieldHeading({ field: ClientOrderEditorFields.Comments })}
    comments={properties.comments.value}
    onSetComments={handlers.handleSetComments}
  />
));

export const CurrentScoresOnTheExamField = field(({ properties, handlers }) => (
  <ExamResultSelect
    examResult={properties.currentScoresOnTheExam.value}
    onSetExamResult={({ examResult }) =>
      handlers.handleSetCurrentScoresOnTheExam({ currentScoresOnTheExam: examResult })
    }
  />
));

export const DesiredScoresOnTheExamField = field(({ properties, handlers }) => (
  <ExamResultSelect
    desired
    examResult={properties.desiredScoresOnTheExam.value}
    onSetExamResult={({ examResult }) =>
      handlers.handleSetDesiredScoresOnTheExam({ desiredScoresOnTheExam: examResult })
    }
  />
));

export const DaysOfWeeksAndHoursField = field(({ properties, handlers }) => (
  <DaysOfWeeksAndHoursSelect
    daysOfWeeksAndHours={properties.daysOfWeeksAndHours.value}
    onSetDaysOfWeeksAndHour={handlers.handleSetDaysOfWeeksAndHours}
  />
));

export const DeadlineForExamField = field(({ properties, handlers }) => (
  <DeadlineForExamSelect
    deadlineForExam={properties.deadlineForExam.value}
    onSetDeadlineForExam={handlers.handleSetDeadlineForExam}
  />
));

export const ExamPreparationLevelField = field(({ properties, handlers }) => (
  <ExamPreparationLevelSelect
    examPreparationLevel={properties.examPreparationLevel.value}
    onSetExamPreparationLevel={handlers.handleSetExamPreparationLevel}
  />
));

export const KnowledgeLevelField = field(({ order, handlers }) => (
  <KnowledgeLevelSelect
    knowledgeLevel={order.knowledgeLevel}
    onSetKnowledgeLevel={({ knowledgeLevel }) => handlers.handleSetKnowledgeLevel({ knowledgeLevelId: knowledgeLevel })}
  />
));

export const LessonsPerWeekField = field(({ order, handlers }) => (
  <Box flexDirection="row" flexWrap="wrap" gap={10}>
    <LessonsPerWeekSelect
      lessonsPerWeek={order.lessonsPerWeek}
      onSetLessonsPerWeek={handlers.handleSetLessonsPerWeek}
    />
  </Box>
));

export const MinMaxAgeField = field(({ order, handlers }) => (
  <MinMaxAgeSelect minAge={order.minAge} maxAge={order.maxAge} onSetMinMaxAge={handlers.handleSetMinMaxAge} />
));

export const MinMaxPriceField = field(({ order, handlers }) => (
  <MinMaxPriceSelect
    areaId={order.areaId}
    minPrice={order.minPrice}
    maxPrice={order.maxPrice}
    onSetMinMaxPrice={handlers.handleSetMinMaxPrice}
    onSetMinMaxPriceFromNumberInput={handlers.handleSetMinMaxPrice}
  />
));

export const PupilCategoryField = field(({ order, handlers }) => (
  <PupilCategoryIdSelect
    pupilCategoryId={order.pupilCategoryId}
    onSetPupilCategory={handlers.handleSetPupilCategoryId}
  />
));

export const StudentCourseField = field(({ properties, handlers }) => (
  <StudentCourseSelect
    studentCourse={properties.studentCourse.value}
    onSetStudentCourse={handlers.handleSetStudentCourse}
  />
));

export const TeacherSexField = field(({ order, handlers }) => (
  <SexSelect sex={order.teacherSex} onSetSex={handlers.handleSetTeacherSex} />
));

export const TeacherStatusField = field(({ order, handlers }) => (
  <Box flexDirection="row" flexWrap="wrap" gap={10}>
    <TeacherStatusIdsSelect
      subjectId={order.subjectId}
      teacherStatusIds={order.teacherStatusIds}
      onSetTeacherStatusIds={handlers.handleSetTeacherStatusId}
    />
  </Box>
));

export const TravelDistanceOfThePupilField = field(({ properties, handlers }) => (
  <TravelDistanceOfThePupilSelect
    travelDistanceOfThePupil={properties.travelDistanceOfThePupil.value}
    onSetTravelDistanceOfThePupil={handlers.handleSetTravelDistanceOfThePupil}
  />
));

export const TypeOfMathExamField = field(({ properties, handlers }) => (
  <TypeOfMathExamSelect
    typeOfMathExam={properties.typeOfMathExam.value}
    onSetTypeOfMathExam={handlers.handleSetTypeOfMathExam}
  />
));
