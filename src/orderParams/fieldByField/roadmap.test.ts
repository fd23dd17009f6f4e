/*
 * Checks which steps the roadmap holds for a given order and set of flags, and then how a finished
 * list is sorted and cut. `getRoadmap` lays each case over one English order, so a case states
 * just what differs from it. The first tests run on the default flags; the `describe` block
 * switches those off, so that an expected list holds only what the case itself brings in. The last
 * two tests pass hand-written lists and need no order.
 */
import { describe, expect, it } from 'vitest';
import { KnowledgeLevelId, LessonPlace, PupilCategoryId } from '../../enums';
import { type OrderFieldKey, SUBJECTS_IDS } from '../constants';
import {
  getOrderParamsFieldsRoadmap,
  getOrderParamsFieldsRoadmapFromFirstFieldToFirstInvalidField,
  type OrderParamsFieldsRoadmapFilterFlags,
  sortOrderParamsFieldsRoadmap,
} from './roadmap';

/**
 * Taken from the function's own parameter, as the order type is not exported. `Partial` makes the
 * flags optional too; `getRoadmap` supplies them.
 */
type Order = Partial<Parameters<typeof getOrderParamsFieldsRoadmap>[0]>;

/**
 * With these answers both the purposes and the knowledge level are asked, so a case can show
 * either one disappearing. The empty additions keep exam steps out until a case sets some.
 */
const english: Order = {
  subjectId: SUBJECTS_IDS.ENGLISH,
  pupilCategoryId: PupilCategoryId.SCHOOL_STUDENT_5,
  knowledgeLevelId: KnowledgeLevelId.ELEMENTARY,
  lessonPlace: LessonPlace.AT_PUPIL,
  subjectAdditionIds: [],
};

/**
 * The case is spread after the English order, so an explicit `subjectId: null` replaces English
 * instead of falling back to it.
 */
const getRoadmap = (order: Order, flags: OrderParamsFieldsRoadmapFilterFlags = {}) =>
  getOrderParamsFieldsRoadmap({ ...english, ...order, orderParamsFieldsRoadmapFilterFlags: flags });

it('asks the usual fields in their order', () => {
  // `toEqual` checks the order too. Phone and contact name are both on by default and merge into
  // `contactNamePhone`. The student course is on as well, but is missing because this pupil is at
  // school.
  expect(getRoadmap({})).toEqual([
    'lessonPlaceWithDistrictIdWithAreaId',
    'minMaxPrice',
    'pupilCategoryId',
    'teacherSex',
    'subjectId',
    'contactNamePhone',
    'purposeSubjectAdditionDivisionIds',
    'knowledgeLevel',
  ]);
});

const { BASIC } = KnowledgeLevelId;
const { CHILDREN_1_3, SCHOOL_STUDENT_2, SCHOOL_STUDENT_8, SCHOOL_STUDENT_9, ADULTS, NOT_SET } = PupilCategoryId;
const { RUSSIAN, RUSSIAN_AS_A_FOREIGN_LANGUAGE, SPEECH_THERAPIST, MUSIC, ECONOMICS } = SUBJECTS_IDS;

// The rows without `abTest61` show what subject, level and pupil category decide. The group B rows
// show what that group takes away: a preset addition or division removes the purposes, an empty
// list does not, and `CHILDREN_1_3` loses the knowledge level that the row before it still has.
it.each<{ order: Order; purposes: boolean; knowledgeLevel: boolean }>([
  { order: { knowledgeLevelId: BASIC }, purposes: false, knowledgeLevel: true },
  { order: { subjectId: RUSSIAN, knowledgeLevelId: BASIC }, purposes: true, knowledgeLevel: false },
  {
    order: { subjectId: RUSSIAN_AS_A_FOREIGN_LANGUAGE, knowledgeLevelId: BASIC },
    purposes: false,
    knowledgeLevel: true,
  },
  { order: { subjectId: SPEECH_THERAPIST }, purposes: false, knowledgeLevel: false },
  { order: { subjectId: null }, purposes: false, knowledgeLevel: false },
  { order: { subjectId: MUSIC, pupilCategoryId: NOT_SET }, purposes: true, knowledgeLevel: false },
  { order: { subjectId: ECONOMICS }, purposes: false, knowledgeLevel: false },
  { order: { subjectId: ECONOMICS, pupilCategoryId: ADULTS }, purposes: true, knowledgeLevel: false },
  { order: { pupilCategoryId: CHILDREN_1_3 }, purposes: false, knowledgeLevel: true },
  { order: { pupilCategoryId: CHILDREN_1_3, abTest61: 'B' }, purposes: false, knowledgeLevel: false },
  { order: { searchSubject: { additionIds: [1], divisionIds: null } }, purposes: true, knowledgeLevel: true },
  { order: { searchSubject: { additionIds: [1] }, abTest61: 'B' }, purposes: false, knowledgeLevel: true },
  { order: { initialSubjectDivisionIds: [5], abTest61: 'B' }, purposes: false, knowledgeLevel: true },
  { order: { searchSubject: { additionIds: [] }, abTest61: 'B' }, purposes: true, knowledgeLevel: true },
])('$order is asked for purposes: $purposes, for the knowledge level: $knowledgeLevel', (testCase) => {
  // The other default steps are in this list too, so the test looks for two names instead of
  // comparing the whole.
  const roadmap = getRoadmap(testCase.order);
  expect(roadmap.includes('purposeSubjectAdditionDivisionIds')).toBe(testCase.purposes);
  expect(roadmap.includes('knowledgeLevel')).toBe(testCase.knowledgeLevel);
});

// `nothing` must name each flag that is on by default; one left out would add its step to the
// lists expected here. Its null for the contact name shows that null switches a step off just as
// false does.
describe('a form that asks certain fields', () => {
  /** Leaves out what a form asks unless told otherwise. */
  const nothing: OrderParamsFieldsRoadmapFilterFlags = {
    withSubjectIdOrderParamsField: false,
    withPupilCategoryIdOrderParamsField: false,
    withLessonPlaceWithDistrictIdWithAreaIdOrderParamsField: false,
    withMinMaxPriceOrderParamsField: false,
    withTeacherSexOrderParamsField: false,
    withPhoneOrderParamsField: false,
    withContactNameOrderParamsField: null,
    withPurposeSubjectAdditionDivisionIdsOrderParamsField: false,
    withStudentCourseOrderParamsField: false,
    withKnowledgeLevelOrderParamsField: false,
  };
  // All on, so the lesson place alone decides which of these steps remain.
  const places: OrderParamsFieldsRoadmapFilterFlags = {
    withPupilAddressOrderParamsField: true,
    withDistrictIdOrderParamsField: true,
    withShowTeachersNearbyPupilWithPupilAddressOrderParamsField: true,
    withTravelDistanceOfThePupilField: true,
    withRemoteLessonPlaceOrderParamsField: true,
  };
  // Five flags for up to six steps, as the scores flag brings two.
  const exams: OrderParamsFieldsRoadmapFilterFlags = {
    withPlannedLessonNumberOrderParamsField: true,
    withScoresOnTheExamOrderParamsField: true,
    withDeadlineForExamOrderParamsField: true,
    withTypeOfMathExamOrderParamsField: true,
    withExamPreparationLevelOrderParamsField: true,
  };
  // An addition that brings the score steps. The 45 used in the last row brings a preparation
  // level and a deadline for English, but no scores.
  const ege = [1];
  const math = SUBJECTS_IDS.MATH;
  const scores = ['desiredScoresOnTheExam', 'currentScoresOnTheExam'];

  // An undefined flag overwrites the false from `nothing` and so brings the default back: the
  // phone is asked, alone, because the contact name stays off. Among the exam rows, an
  // eighth-grader in group B loses the planned lessons and the deadline, while a ninth-grader
  // keeps both. The adult in group B has no additions and is still asked for the planned lessons.
  it.each<{ flags: OrderParamsFieldsRoadmapFilterFlags; order: Order; fields: string[] }>([
    { flags: {}, order: {}, fields: [] },
    { flags: { withPhoneOrderParamsField: undefined }, order: {}, fields: ['phone'] },
    { flags: { withContactNameOrderParamsField: true }, order: {}, fields: ['contactName'] },
    {
      flags: places,
      order: { lessonPlace: LessonPlace.AT_PUPIL },
      fields: ['pupilAddress', 'districtId', 'showTeachersNearbyPupilWithPupilAddress', 'remoteLessonPlace'],
    },
    { flags: places, order: { lessonPlace: LessonPlace.AT_PUPIL_REMOTE }, fields: ['districtId'] },
    {
      flags: places,
      order: { lessonPlace: LessonPlace.AT_TEACHER },
      fields: ['districtId', 'travelDistanceOfThePupil', 'remoteLessonPlace'],
    },
    { flags: places, order: { lessonPlace: LessonPlace.NOT_SET }, fields: ['remoteLessonPlace'] },
    {
      flags: exams,
      order: { subjectId: math, subjectAdditionIds: ege, pupilCategoryId: SCHOOL_STUDENT_8 },
      fields: ['plannedLessonNumber', ...scores, 'deadlineForExam', 'typeOfMathExam'],
    },
    {
      flags: exams,
      order: { subjectId: math, subjectAdditionIds: ege, pupilCategoryId: SCHOOL_STUDENT_8, abTest61: 'B' },
      fields: [...scores, 'typeOfMathExam'],
    },
    {
      flags: exams,
      order: { subjectId: math, subjectAdditionIds: ege, pupilCategoryId: SCHOOL_STUDENT_9, abTest61: 'B' },
      fields: ['plannedLessonNumber', ...scores, 'deadlineForExam', 'typeOfMathExam'],
    },
    { flags: exams, order: { pupilCategoryId: ADULTS, abTest61: 'B' }, fields: ['plannedLessonNumber'] },
    {
      flags: exams,
      order: { subjectAdditionIds: [45], pupilCategoryId: SCHOOL_STUDENT_2 },
      fields: ['plannedLessonNumber', 'examPreparationLevel', 'deadlineForExam'],
    },
  ])('gets $fields for $order', ({ flags, order, fields }) => {
    expect(getRoadmap(order, { ...nothing, ...flags })).toEqual(fields);
  });
});

it('sorts by weight, with unweighted fields in their old order between heavy and light ones', () => {
  const roadmap: OrderFieldKey[] = ['areaId', 'phone', 'subjectId', 'comments'];
  // `phone` has no weight and `comments` has null: both count as 1, which lies between 5 and 0.5,
  // and they keep their order.
  const sorted = sortOrderParamsFieldsRoadmap({
    orderParamsFieldsRoadmap: roadmap,
    orderParamsFieldsRoadmapCompareValuesMap: { subjectId: 5, areaId: 0.5, comments: null },
  });
  expect(sorted).toEqual(['subjectId', 'phone', 'comments', 'areaId']);
  // The result is the very array passed in, so a caller's list is reordered too.
  expect(sorted).toBe(roadmap);
});

it('cuts after the first invalid field', () => {
  const roadmap: OrderFieldKey[] = ['areaId', 'phone', 'subjectId'];
  const cut = (index: number) =>
    getOrderParamsFieldsRoadmapFromFirstFieldToFirstInvalidField({ roadmap, firstInvalidOrderParamsFieldIndex: index });
  // The invalid field itself stays in the list, and an index past the end keeps all three.
  expect([cut(0), cut(1), cut(9)]).toEqual([['areaId'], ['areaId', 'phone'], roadmap]);
});
