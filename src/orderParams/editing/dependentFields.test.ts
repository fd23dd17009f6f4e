/*
 * Checks what is left of an order's answers when one of them changes. Each function gets the new
 * value together with a full order and returns the fields that depend on it, which are compared
 * with a `kept` or a `cleared` set or a mixture of both. Fields from the additional properties
 * come back under their name with `Value` added, ids under their plain names. The orders are
 * frozen throughout, so a function that changed its input would throw.
 */
import { describe, expect, it } from 'vitest';
import type { AdditionalPropertyValues, OrderParams } from '../../api/records/orderParams';
import {
  DeadlineForExam,
  ExamPreparationLevel,
  LessonPlace,
  PupilCategoryId,
  StudentCourse,
  TypeOfMathExam,
  YesNo,
} from '../../enums';
import {
  DEFAULT_ORDER_PARAMS,
  DEFAULT_ORDER_PARAMS_ADDITIONAL_PROPERTIES_OBJECT as DEFAULT_PROPERTIES,
  PURPOSES,
  SUBJECT_ADDITION_IDS,
} from '../constants';
import {
  getAreaIdRelativeOrderParams,
  getDistrictIdRelativeOrderParams,
  getLessonPlaceRelativeOrderParams,
  getPupilCategoryIdRelativeOrderParams,
  getPurposesDataRelativeOrderParams,
  getShowTeachersNearbyPupilRelativeOrderParams,
  getSubjectAdditionIdsRelativeOrderParams,
} from './dependentFields';

/**
 * Freezes the contents before the object itself; null is left out because `Object.values` would
 * throw on it. The order is built by shallow copies, so nested objects it shares with the defaults
 * and `PURPOSES` are frozen too. A value that contained itself would never come to an end.
 */
const freeze = <T>(value: T): T => {
  if (typeof value === 'object' && value !== null) Object.values(value).forEach(freeze);
  return Object.freeze(value);
};

const { EGE, OGE } = SUBJECT_ADDITION_IDS;

const address = {
  value: 'ул. Мира, 5',
  details: { city: 'Москва', street: 'Мира', house: '5', block: '', building: '' },
};

/**
 * Bare values by property name; `order` wraps each in a record as the store of additional
 * properties has it. `satisfies` checks names and types but keeps the exact ones. Both purposes
 * count below: a press on either of them takes it away.
 */
const answers = {
  showTeachersNearbyPupil: YesNo.YES,
  pupilAddress: address,
  travelDistanceOfThePupil: 'полчаса',
  studentCourse: StudentCourse.SECOND,
  educationalInstitution: 'МГУ',
  purposesData: [PURPOSES.PREPARE_FOR_EXAM, PURPOSES.FOR_WORK],
  typeOfMathExam: TypeOfMathExam.PROFILE,
  examPreparationLevel: ExamPreparationLevel.B2,
  deadlineForExam: DeadlineForExam.MORE_THEN_ONE_MONTH,
  currentScoresOnTheExam: '30-60',
  desiredScoresOnTheExam: '80-100',
  clientIsTutee: YesNo.YES,
} satisfies Partial<AdditionalPropertyValues>;

/** A student in Moscow who answered everything. */
const order = (fields: Partial<OrderParams> = {}) =>
  freeze({
    orderParams: {
      ...DEFAULT_ORDER_PARAMS,
      areaId: 1,
      districtId: 40,
      subjectId: 8,
      pupilCategoryId: PupilCategoryId.STUDENTS,
      subjectAdditionIds: [EGE, OGE],
      subjectDivisionIds: [420],
      ...fields,
    },
    orderParamsAdditionalPropertiesObject: {
      ...DEFAULT_PROPERTIES,
      ...Object.fromEntries(
        Object.entries(answers).map(([name, value]) => [name, { id: 7, name, value, ordinal: 1, propertyGroup: 0 }]),
      ),
    },
  });

describe('places', () => {
  const kept = {
    districtId: 40,
    showTeachersNearbyPupilValue: YesNo.YES,
    pupilAddressValue: address,
    travelDistanceOfThePupilValue: 'полчаса',
  };
  // Each field has its own empty value, null, an empty string or `NOT_SET`, and `toEqual` tells
  // them apart.
  const cleared = {
    districtId: null,
    showTeachersNearbyPupilValue: YesNo.NOT_SET,
    pupilAddressValue: null,
    travelDistanceOfThePupilValue: '',
  };

  it('belong to their area', () => {
    expect(getAreaIdRelativeOrderParams({ areaId: 1, ...order() })).toEqual(kept);
    expect(getAreaIdRelativeOrderParams({ areaId: 2, ...order() })).toEqual(cleared);
    // An area chosen where none was set counts as a change, so even a district already there is
    // dropped.
    expect(getAreaIdRelativeOrderParams({ areaId: 1, ...order({ areaId: null }) })).toEqual(cleared);
  });

  it('give the way to the teacher a new start in another district', () => {
    const getDistance = (districtId: number | null) =>
      getDistrictIdRelativeOrderParams({ districtId, ...order() }).travelDistanceOfThePupilValue;
    // The order is in district 40: the same district keeps the distance, while another one or none
    // clears it.
    expect([getDistance(40), getDistance(41), getDistance(null)]).toEqual(['полчаса', '', '']);
  });

  // The address stays only for lessons at the pupil's alone, and the distance wherever the
  // teacher's place is offered without the remote option or with it. The district and the wish for
  // teachers nearby are lost only when lessons are purely remote.
  it.each([
    { lessonPlace: LessonPlace.NOT_SET, loses: ['pupilAddressValue', 'travelDistanceOfThePupilValue'] },
    { lessonPlace: LessonPlace.AT_PUPIL, loses: ['travelDistanceOfThePupilValue'] },
    { lessonPlace: LessonPlace.AT_PUPIL_AT_TEACHER, loses: ['pupilAddressValue'] },
    { lessonPlace: LessonPlace.AT_PUPIL_REMOTE, loses: ['pupilAddressValue', 'travelDistanceOfThePupilValue'] },
    { lessonPlace: LessonPlace.AT_TEACHER_REMOTE, loses: ['pupilAddressValue'] },
    { lessonPlace: LessonPlace.REMOTE, loses: Object.keys(cleared) },
  ])('lessons at $lessonPlace lose $loses', ({ lessonPlace, loses }) => {
    // Takes the empty values of the listed fields and lays them over `kept`. For `AT_PUPIL` that
    // is the distance alone, so the expected result has an empty distance and the other three
    // fields as they were.
    const lost = Object.fromEntries(Object.entries(cleared).filter(([name]) => loses.includes(name)));
    expect(getLessonPlaceRelativeOrderParams({ lessonPlace, ...order() })).toEqual({ ...kept, ...lost });
  });

  it('need no address of a pupil who wants no teachers nearby', () => {
    const getAddress = (showTeachersNearbyPupil: YesNo) =>
      getShowTeachersNearbyPupilRelativeOrderParams({ showTeachersNearbyPupil, ...order() }).pupilAddressValue;
    // Only a clear NO drops the address; a question not yet answered keeps it.
    expect([getAddress(YesNo.NO), getAddress(YesNo.YES), getAddress(YesNo.NOT_SET)]).toEqual([null, address, address]);
  });
});

describe('the pupil category', () => {
  const kept = {
    studentCourseValue: StudentCourse.SECOND,
    educationalInstitutionValue: 'МГУ',
    purposesDataValue: answers.purposesData,
    subjectAdditionIds: [EGE, OGE],
    subjectDivisionIds: [420],
    typeOfMathExamValue: TypeOfMathExam.PROFILE,
    examPreparationLevelValue: ExamPreparationLevel.B2,
    deadlineForExamValue: DeadlineForExam.MORE_THEN_ONE_MONTH,
    currentScoresOnTheExamValue: '30-60',
    desiredScoresOnTheExamValue: '80-100',
    clientIsTuteeValue: YesNo.YES,
  };
  // `clientIsTuteeValue` is still YES here: a change between adults and students does not touch
  // it.
  const cleared = {
    studentCourseValue: StudentCourse.NOT_SET,
    educationalInstitutionValue: null,
    purposesDataValue: [],
    subjectAdditionIds: [],
    subjectDivisionIds: [],
    typeOfMathExamValue: TypeOfMathExam.NOT_SET,
    examPreparationLevelValue: ExamPreparationLevel.NOT_SET,
    deadlineForExamValue: DeadlineForExam.NOT_SET,
    currentScoresOnTheExamValue: '',
    desiredScoresOnTheExamValue: '',
    clientIsTuteeValue: YesNo.YES,
  };
  const { STUDENTS, ADULTS, CHILDREN_6_7 } = PupilCategoryId;

  // Most fields depend on whether the category changes, but two follow the new category itself.
  // The course survives whenever the new one is students, even coming from adults. For children of
  // 6 to 7 the course is unset and the client is not the tutee, even when the category stays the
  // same.
  it.each([
    { from: STUDENTS, to: STUDENTS, result: kept },
    { from: STUDENTS, to: ADULTS, result: cleared },
    { from: ADULTS, to: STUDENTS, result: { ...cleared, studentCourseValue: StudentCourse.SECOND } },
    { from: STUDENTS, to: CHILDREN_6_7, result: { ...cleared, clientIsTuteeValue: YesNo.NO } },
    {
      from: CHILDREN_6_7,
      to: CHILDREN_6_7,
      result: { ...kept, studentCourseValue: StudentCourse.NOT_SET, clientIsTuteeValue: YesNo.NO },
    },
  ])('from $from to $to', ({ from, to, result }) => {
    // Only the category differs: an order that starts from adults still carries the second course,
    // which is why that can survive the change to students.
    const before = order({ pupilCategoryId: from });
    expect(getPupilCategoryIdRelativeOrderParams({ pupilCategoryId: to, ...before })).toEqual(result);
  });
});

describe('exams', () => {
  // A press toggles a purpose. The order has the exam and work: pressing the exam removes it and
  // the level with it, pressing work leaves the exam in place, and the third purpose is merely
  // added.
  it.each([
    { pressed: PURPOSES.PREPARE_FOR_EXAM, level: ExamPreparationLevel.NOT_SET },
    { pressed: PURPOSES.FOR_WORK, level: ExamPreparationLevel.B2 },
    { pressed: PURPOSES.FOR_MYSELF, level: ExamPreparationLevel.B2 },
  ])('a press on "$pressed.name" leaves the exam level at $level', ({ pressed, level }) => {
    const { examPreparationLevelValue } = getPurposesDataRelativeOrderParams({ purposeData: pressed, ...order() });
    expect(examPreparationLevelValue).toBe(level);
  });

  // These three last as long as EGE is among the additions, whatever else is pressed.
  const ege = {
    typeOfMathExamValue: TypeOfMathExam.PROFILE,
    desiredScoresOnTheExamValue: '80-100',
    currentScoresOnTheExamValue: '30-60',
  };
  const noEge = {
    typeOfMathExamValue: TypeOfMathExam.NOT_SET,
    desiredScoresOnTheExamValue: '',
    currentScoresOnTheExamValue: '',
  };
  const deadlineForExamValue = DeadlineForExam.MORE_THEN_ONE_MONTH;

  // A press removes an addition that is chosen, with any duplicates, as `[24, EGE, EGE]` becomes
  // `[24]`, and puts a new one at the end, as `[45]` becomes `[45, 27]`. The deadline has a rule
  // of its own: it outlives EGE while OGE, 24 or 27 remains, but 45 alone does not hold it.
  it.each([
    { chosen: [EGE, OGE], pressed: OGE, result: { subjectAdditionIds: [EGE], ...ege, deadlineForExamValue } },
    { chosen: [EGE, OGE], pressed: EGE, result: { subjectAdditionIds: [OGE], ...noEge, deadlineForExamValue } },
    { chosen: [24, EGE, EGE], pressed: EGE, result: { subjectAdditionIds: [24], ...noEge, deadlineForExamValue } },
    { chosen: [45], pressed: 27, result: { subjectAdditionIds: [45, 27], ...noEge, deadlineForExamValue } },
    {
      chosen: [45, EGE],
      pressed: EGE,
      result: { subjectAdditionIds: [45], ...noEge, deadlineForExamValue: DeadlineForExam.NOT_SET },
    },
  ])('a press on addition $pressed of $chosen', ({ chosen, pressed, result }) => {
    const before = order({ subjectAdditionIds: chosen });
    // The order of the ids counts in this comparison, so an addition put in front would fail.
    expect(getSubjectAdditionIdsRelativeOrderParams({ subjectAdditionId: pressed, ...before })).toEqual(result);
  });
});
