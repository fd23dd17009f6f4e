/*
 * Two stored orders for the tests of reading and sending. The English one is spread from the
 * mathematics one, so fields that it doesn't replace, such as teacherIds and the unknown
 * statusName, are shared, and a change to them reaches both. Its properties are replaced as a
 * whole, which leaves five instead of twenty. Values must be ones that reading leaves alone, or
 * the round trip fails: a maxPrice of 0 would come back as null, and a remote lesson must have no
 * district.
 */
import type { ExistingOrderParams, OrderParamsAdditionalProperty } from '../../api/records/orderParams';
import {
  DayOfWeek,
  DeadlineForExam,
  KnowledgeLevelId,
  LessonPlace,
  LessonsPerWeek,
  PlannedLessonNumber,
  PupilCategoryId,
  Sex,
  TeacherStatus,
} from '../../enums';

// For tests: stored orders as the server sends them, with fields that the app doesn't know.

type Travelling = Pick<OrderParamsAdditionalProperty, 'value' | 'jsonValue'>;

/**
 * For free text and also for enumerated values, which are stored as the decimal text of their
 * number: '2', not 2.
 */
const text = (value: string): Travelling => ({ value, jsonValue: null });
/**
 * For lists and records. With null inside, both parts are null, which is how a property that was
 * never filled in is stored, like the English order's address.
 */
const json = (jsonValue: unknown): Travelling => ({ value: null, jsonValue });

/**
 * Numbers the properties in the order written: with a firstId of 9001 the third gets id 9003 and
 * ordinal 4. The second order starts at 9101, so the ids of the two don't overlap. Ids and
 * ordinals differ within an order, so a test notices when a property comes back with those of
 * another.
 */
const storedProperties = (firstId: number, values: Record<string, Travelling>): OrderParamsAdditionalProperty[] =>
  Object.entries(values).map(([name, travelling], index) => ({
    id: firstId + index,
    name,
    ...travelling,
    ordinal: index + 2,
    propertyGroup: 3,
  }));

/**
 * Without a name and hours it gives a day that is present but empty, as Tuesday is, unlike
 * Wednesday, which is null. Monday's hours are out of order on purpose of the round trip: they
 * must come back as 14, 10, 9.
 */
const day = (value: DayOfWeek, name = '', hours: number[] = []) => ({ name, value, hours });

/** A school leaver's mathematics exam, at home or at the teacher's. Every property is filled in. */
export const mathsOrder: ExistingOrderParams & { statusName: string } = {
  id: 501,
  areaId: 1,
  subjectId: 8,
  topicId: null,
  lessonPlace: LessonPlace.AT_PUPIL_AT_TEACHER,
  districtId: 12,
  minPrice: 0,
  maxPrice: 2500,
  pupilCategoryId: PupilCategoryId.SCHOOL_STUDENT_11,
  purpose: 'Цели: улучшить оценки.\n',
  subjectAdditionIds: [1],
  subjectDivisionIds: [5, 9, 7],
  knowledgeLevel: KnowledgeLevelId.INTERMEDIATE,
  lessonsPerWeek: LessonsPerWeek.TWO,
  plannedLessonNumber: PlannedLessonNumber.SEVERAL,
  teacherSex: Sex.FEMALE,
  minAge: 25,
  maxAge: 50,
  teacherStatusIds: [TeacherStatus.SCHOOL_TEACHER, TeacherStatus.COLLEGE_TEACHER],
  minExperience: 5,
  maxExperience: null,
  teacherIds: [31, 7],
  information: 'Возраст репетитора: от 25 лет до 50 лет.\n',
  contactName: 'Мария',
  studentName: '',
  phone: '+79000000005',
  orderSource: 17,
  phoneVerificationHash: null,
  testGroup: null,
  lessonDuration: 90,
  additionalProperties: storedProperties(9001, {
    clientIsTutee: text('2'),
    comments: text('Нужен спокойный человек'),
    travelDistanceOfThePupil: text('две станции'),
    purposesFreeText: text('поступить в вуз'),
    purposesData: json([
      { name: 'улучшить оценки', id: 7, key: 'IMPROVE_GRADES' },
      { name: 'для себя', id: 12, key: 'FOR_MYSELF' },
    ]),
    subjectDivisionFreeText: text('теория чисел'),
    subjectAdditionFreeText: text('олимпиады'),
    showTeachersNearbyPupil: text('1'),
    pupilAddress: json({ value: 'улица Мира, 5', details: { city: 'Москва', street: 'Мира', house: '5' } }),
    daysOfWeeksAndHours: json({
      [DayOfWeek.SUNDAY]: day(DayOfWeek.SUNDAY, 'Воскресенье', [23]),
      [DayOfWeek.MONDAY]: day(DayOfWeek.MONDAY, 'Понедельник', [14, 10, 9]),
      [DayOfWeek.TUESDAY]: day(DayOfWeek.TUESDAY),
      [DayOfWeek.WEDNESDAY]: null,
    }),
    studentCourse: text('0'),
    examPreparationLevel: text('0'),
    deadlineForExam: text(String(DeadlineForExam.MORE_THEN_ONE_MONTH)),
    currentScoresOnTheExam: text('30-60'),
    desiredScoresOnTheExam: text('80-100'),
    typeOfMathExam: text('2'),
    phoneCounselingNeeded: text('1'),
    answersToQuestionsInTheChat: json([
      { question: { title: 'Мотивация', text: 'Насколько мотивирован?' }, text: 'сильно' },
      { question: { title: 'Об ученике', text: 'Какой ученик?' }, text: 'хорошист' },
    ]),
    educationalInstitution: json({ id: 40, name: 'Школа № 57', shortName: '57', locality: { id: 1, name: 'Москва' } }),
    appointTeacherToOrderWithoutClient: text('1'),
  }),
  statusName: 'новая',
};

/** A student's English, online only, from a version of the app that knew fewer properties. */
export const englishOrder: ExistingOrderParams = {
  ...mathsOrder,
  id: 502,
  subjectId: 2,
  lessonPlace: LessonPlace.REMOTE,
  districtId: null,
  pupilCategoryId: PupilCategoryId.STUDENTS,
  subjectAdditionIds: [],
  subjectDivisionIds: [],
  teacherSex: Sex.NOT_SET,
  additionalProperties: storedProperties(9101, {
    studentCourse: text('3'),
    examPreparationLevel: text('4'),
    educationalInstitution: text('МГТУ'),
    pupilAddress: json(null),
    clientIsTutee: text('1'),
  }),
};
