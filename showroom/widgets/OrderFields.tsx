/*
 * Shows the fields of the order editor, each working on its own small piece of state. kept holds
 * an object and merges into it whatever a field reports; toggled holds a list and adds or removes
 * one element at a press. ofOrder is kept started from the default order. Each state is thus
 * separate: a choice made in one field does not reach another, even when both start from the same
 * defaults.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { LessonPlace, LessonsPerWeek, type Sex, type TeacherStatus } from '../../src/enums';
import {
  DEFAULT_ORDER_PARAMS,
  type OrderParams,
  PURPOSE_SETS,
  type PurposeData,
} from '../../src/orderParams/constants';
import {
  CommentsSelect,
  DeadlineForExamSelect,
  ExamPreparationLevelSelect,
  ExamResultSelect,
  KnowledgeLevelSelect,
  LessonPlaceSelect,
  LessonsPerWeekSelect,
  MinMaxAgeSelect,
  MinMaxPriceSelect,
  PlannedLessonNumberSelect,
  PupilCategoryIdSelect,
  PurposesDataSelect,
  SexSelect,
  StudentCourseSelect,
  SubjectAdditionsIdsSelect,
  SubjectDivisionsIdsSelect,
  TeacherStatusIdsSelect,
  TravelDistanceOfThePupilSelect,
  TypeOfMathExamSelect,
  YesNoSelect,
} from '../../src/widgets';
import { Kept, type States } from '../exhibit';

/**
 * What a field reports: only the properties it has changed. The rest are carried over by the merge
 * in kept, so with { minAge: 20, maxAge: 40 } a report of { maxAge: 50 } gives { minAge: 20,
 * maxAge: 50 }. A property reported as undefined still overwrites the old value, as spreading
 * copies it.
 */
type Change<Fields> = (chosen: Partial<Fields>) => void;

/** Keeps the fields of an order, as its editor would. */
const kept = <Fields extends object>(from: Fields, draw: (fields: Fields, change: Change<Fields>) => ReactNode) => (
  <Kept from={from}>{(fields, change) => draw(fields, (chosen) => change({ ...fields, ...chosen }))}</Kept>
);

/**
 * For fields whose properties belong to OrderParams. The merge makes a new object each time, so
 * the shared DEFAULT_ORDER_PARAMS is never written to. Fields that need another starting value, or
 * a property kept apart from the order, call kept directly.
 */
const ofOrder = (draw: (fields: OrderParams, change: Change<OrderParams>) => ReactNode) =>
  kept(DEFAULT_ORDER_PARAMS, draw);

/** Keeps a list of which each press adds or removes an element. */
const toggled = <Element,>(draw: (chosen: Element[], toggle: (element: Element) => void) => ReactNode) => (
  <Kept<Element[]> from={[]}>
    {(chosen, change) => (
      <View style={{ flexDirection: 'row', flexWrap: 'wrap', gap: 10 }}>
        {draw(chosen, (element) =>
          change(chosen.includes(element) ? chosen.filter((other) => other !== element) : [...chosen, element]),
        )}
      </View>
    )}
  </Kept>
);

/**
 * Serves both the additions and the divisions, whose lists of chosen ids are still separate. With
 * ids 1 and 3 chosen, a press on 2 gives [1, 3, 2], since new ones go to the end, and a second
 * press on 2 gives [1, 3] again. The long second name tests how an option wraps.
 */
const topics = [
  { id: 1, name: 'ЕГЭ' },
  { id: 2, name: 'Подготовка к олимпиадам и поступлению в физико-математические лицеи' },
  { id: 3, name: 'Алгебра' },
];

/**
 * Most fields report an object named after their own property, so change can be passed to them as
 * it is. The list fields report one element in an object, which is unpacked before toggle.
 * Purposes are compared by identity, so one is removed only if the field reports the very object
 * it was chosen with. That field also has a second Kept inside for its free text, so typing leaves
 * the chosen purposes alone. Types are written out where null or an empty list would tell too
 * little.
 */
export const states: States = {
  KnowledgeLevelSelect: ofOrder(({ knowledgeLevel }, change) => (
    <KnowledgeLevelSelect knowledgeLevel={knowledgeLevel} onSetKnowledgeLevel={change} />
  )),
  SexSelect: kept<{ sex: Sex }>({ sex: null }, ({ sex }, change) => <SexSelect sex={sex} onSetSex={change} />),
  PupilCategoryIdSelect: ofOrder(({ pupilCategoryId }, change) => (
    <PupilCategoryIdSelect pupilCategoryId={pupilCategoryId} onSetPupilCategory={change} />
  )),
  LessonPlaceSelect: kept({ lessonPlace: LessonPlace.AT_PUPIL }, ({ lessonPlace }, change) => (
    <LessonPlaceSelect lessonPlace={lessonPlace} onSetLessonPlace={change} />
  )),
  SubjectAdditionsIdsSelect: toggled<number>((ids, toggle) => (
    <SubjectAdditionsIdsSelect
      subjectAdditions={topics}
      subjectAdditionsIds={ids}
      onSetSubjectAdditionIds={({ subjectAdditionId }) => toggle(subjectAdditionId)}
    />
  )),
  SubjectDivisionsIdsSelect: toggled<number>((ids, toggle) => (
    <SubjectDivisionsIdsSelect
      subjectDivisions={topics}
      subjectDivisionsIds={ids}
      onSetSubjectDivisionIds={({ subjectDivisionId }) => toggle(subjectDivisionId)}
    />
  )),
  PurposesDataSelect: toggled<PurposeData>((purposes, toggle) => (
    <Kept from="">
      {(text, change) => (
        <PurposesDataSelect
          purposes={PURPOSE_SETS.SCHOOL}
          selectedPurposesData={purposes}
          purposesFreeText={text}
          onSetPurposeData={({ purposeData }) => toggle(purposeData)}
          onSetPurposesFreeText={({ purposesFreeText }) => change(purposesFreeText)}
        />
      )}
    </Kept>
  )),
  'TeacherStatusIdsSelect, for English': toggled<TeacherStatus>((ids, toggle) => (
    <TeacherStatusIdsSelect
      subjectId={2}
      teacherStatusIds={ids}
      onSetTeacherStatusIds={({ teacherStatusId }) => toggle(teacherStatusId)}
    />
  )),
  MinMaxAgeSelect: ofOrder(({ minAge, maxAge }, change) => (
    <MinMaxAgeSelect minAge={minAge} maxAge={maxAge} onSetMinMaxAge={change} />
  )),
  'MinMaxPriceSelect, in Moscow': ofOrder(({ minPrice, maxPrice }, change) => (
    <MinMaxPriceSelect
      areaId={1}
      minPrice={minPrice}
      maxPrice={maxPrice}
      onSetMinMaxPrice={change}
      onSetMinMaxPriceFromNumberInput={change}
    />
  )),
  PlannedLessonNumberSelect: ofOrder(({ plannedLessonNumber }, change) => (
    <PlannedLessonNumberSelect plannedLessonNumber={plannedLessonNumber} onSetPlannedLessonNumber={change} />
  )),
  'LessonsPerWeekSelect, in a row of its screen': kept(
    { lessonsPerWeek: LessonsPerWeek.ONE_TWO },
    ({ lessonsPerWeek }, change) => (
      <View style={{ flexDirection: 'row', flexWrap: 'wrap', gap: 10 }}>
        <LessonsPerWeekSelect lessonsPerWeek={lessonsPerWeek} onSetLessonsPerWeek={change} />
      </View>
    ),
  ),
  StudentCourseSelect: kept({ studentCourse: 0 }, ({ studentCourse }, change) => (
    <StudentCourseSelect studentCourse={studentCourse} onSetStudentCourse={change} />
  )),
  ExamPreparationLevelSelect: kept({ examPreparationLevel: 0 }, ({ examPreparationLevel }, change) => (
    <ExamPreparationLevelSelect examPreparationLevel={examPreparationLevel} onSetExamPreparationLevel={change} />
  )),
  DeadlineForExamSelect: kept({ deadlineForExam: 0 }, ({ deadlineForExam }, change) => (
    <DeadlineForExamSelect deadlineForExam={deadlineForExam} onSetDeadlineForExam={change} />
  )),
  TypeOfMathExamSelect: kept({ typeOfMathExam: 0 }, ({ typeOfMathExam }, change) => (
    <TypeOfMathExamSelect typeOfMathExam={typeOfMathExam} onSetTypeOfMathExam={change} />
  )),
  'ExamResultSelect, the wanted score': kept({ examResult: '' }, ({ examResult }, change) => (
    <ExamResultSelect desired examResult={examResult} onSetExamResult={change} />
  )),
  YesNoSelect: kept({ state: 0 }, ({ state }, change) => <YesNoSelect state={state} onSetState={change} />),
  TravelDistanceOfThePupilSelect: kept({ travelDistanceOfThePupil: '' }, ({ travelDistanceOfThePupil }, change) => (
    <TravelDistanceOfThePupilSelect
      travelDistanceOfThePupil={travelDistanceOfThePupil}
      onSetTravelDistanceOfThePupil={change}
    />
  )),
  CommentsSelect: kept({ comments: '' }, ({ comments }, change) => (
    <CommentsSelect
      label="Пожелания"
      placeholder="Расскажите, какой репетитор вам нужен"
      comments={comments}
      onSetComments={change}
    />
  )),
};
