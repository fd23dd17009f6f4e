import {
  DeadlineForExam,
  ExamPreparationLevel,
  KnowledgeLevelId,
  LessonsPerWeek,
  PlannedLessonNumber,
  Sex,
  StudentCourse,
  TypeOfMathExam,
  YesNo,
} from '../../enums';
import {
  DEADLINE_FOR_EXAM_TEXTS_MAP,
  EXAM_PREPARATION_LEVEL_TEXTS_MAP,
  KNOWLEDGE_LEVEL_TEXTS_MAP,
  LESSONS_PER_WEEK_MAP,
  PLANNED_LESSON_NUMBER_MAP,
  SEX_TEXTS_MAP,
  STUDENT_COURSE_TEXTS_MAP,
  TYPE_OF_MATH_EXAM_TEXTS_MAP,
} from '../../orderParams/constants';
import type { Option } from './OptionButtons';
import { singleChoice } from './singleChoice';

/** The values in the order in which they are offered, which isn't always that of their numbers. */
const optionsFrom = <Value extends PropertyKey>(
  texts: Readonly<Record<NoInfer<Value>, string>>,
  ...values: readonly Value[]
): readonly Option<Value>[] => values.map((value) => ({ value, label: texts[value] }));

export const KnowledgeLevelSelect = singleChoice(
  'knowledgeLevel',
  optionsFrom(
    KNOWLEDGE_LEVEL_TEXTS_MAP,
    KnowledgeLevelId.BASIC,
    KnowledgeLevelId.ELEMENTARY,
    KnowledgeLevelId.INTERMEDIATE,
    KnowledgeLevelId.ADVANCED,
  ),
  'column',
);

export const StudentCourseSelect = singleChoice(
  'studentCourse',
  optionsFrom(
    STUDENT_COURSE_TEXTS_MAP,
    StudentCourse.FIRST,
    StudentCourse.SECOND,
    StudentCourse.THIRD,
    StudentCourse.FOURTH,
    StudentCourse.FIFTH,
    StudentCourse.SIXTH,
    StudentCourse.SEVENTH,
    StudentCourse.EIGHTH,
  ),
  'column',
);

export const ExamPreparationLevelSelect = singleChoice(
  'examPreparationLevel',
  optionsFrom(
    EXAM_PREPARATION_LEVEL_TEXTS_MAP,
    ExamPreparationLevel.A1,
    ExamPreparationLevel.A2,
    ExamPreparationLevel.B1,
    ExamPreparationLevel.B2,
    ExamPreparationLevel.C1,
    ExamPreparationLevel.C2,
  ),
  'column',
);

export const DeadlineForExamSelect = singleChoice(
  'deadlineForExam',
  optionsFrom(
    DEADLINE_FOR_EXAM_TEXTS_MAP,
    DeadlineForExam.LESS_THEN_ONE_MONTH,
    DeadlineForExam.MORE_THEN_ONE_MONTH,
    DeadlineForExam.MORE_THEN_ONE_YEAR,
  ),
  'column',
);

export const TypeOfMathExamSelect = singleChoice(
  'typeOfMathExam',
  optionsFrom(TYPE_OF_MATH_EXAM_TEXTS_MAP, TypeOfMathExam.PROFILE, TypeOfMathExam.BASIC, TypeOfMathExam.UNKNOWN),
  'column',
);

export const PlannedLessonNumberSelect = singleChoice(
  'plannedLessonNumber',
  optionsFrom(
    PLANNED_LESSON_NUMBER_MAP,
    PlannedLessonNumber.ONE,
    PlannedLessonNumber.TWO,
    PlannedLessonNumber.SEVERAL,
    PlannedLessonNumber.MANY,
  ),
  'column',
);

/** Its screen lays the buttons out. */
export const LessonsPerWeekSelect = singleChoice(
  'lessonsPerWeek',
  optionsFrom(
    LESSONS_PER_WEEK_MAP,
    LessonsPerWeek.ANY,
    LessonsPerWeek.LESS_ONE,
    LessonsPerWeek.ONE,
    LessonsPerWeek.ONE_TWO,
    LessonsPerWeek.TWO,
    LessonsPerWeek.TWO_THREE,
    LessonsPerWeek.THREE,
    LessonsPerWeek.MORE_THREE,
  ),
);

export const SexSelect = singleChoice(
  'sex',
  [Sex.FEMALE, Sex.MALE, Sex.NOT_SET].map((value) => ({ value, label: SEX_TEXTS_MAP.get(value) ?? '' })),
  'spread',
);

export const YesNoSelect = singleChoice(
  'state',
  [
    { value: YesNo.YES, label: 'Да' },
    { value: YesNo.NO, label: 'Нет' },
  ],
  'spread',
);
