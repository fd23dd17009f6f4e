/*
 * Checks when a field lets the user go on, which field of a roadmap stops first, and when the
 * create button shows. The cases start from the default order, changed only in the values they
 * name, so an expected result also depends on those defaults. A first test runs through the fields
 * of all three groups on an untouched order; the table after it then moves single fields across
 * the border between valid and invalid. The helpers build new records and leave the shared
 * defaults as they were.
 */
import { expect, test } from 'vitest';
import { LessonPlace, PlannedLessonNumber, TypeOfMathExam, YesNo } from '../../enums';
import '../frozenVocabulary';
import type { AddressSuggestion } from '../../api/records/reference';
import {
  type AdditionalPropertyValues,
  DEFAULT_ORDER_PARAMS,
  DEFAULT_ORDER_PARAMS_ADDITIONAL_PROPERTIES_OBJECT,
  ORDER_FIELDS_KEYS,
  type OrderFieldKey,
  type OrderParams,
  PURPOSES,
  SUBJECTS_IDS,
} from '../constants';
import {
  getCreateOrderButtonVisibility,
  getFirstInvalidOrderParamsFieldIndexFromRoadmap,
  isOrderParamsFieldValid,
} from './fieldValidity';

type Values = Partial<AdditionalPropertyValues>;

const withValues = (values: Values) => {
  const defaults = DEFAULT_ORDER_PARAMS_ADDITIONAL_PROPERTIES_OBJECT;
  // A property is a record with its `value` inside, so only that member is replaced and the rest
  // of the record stays as in the defaults.
  const changed = Object.entries(values).map(([name, value]) => [name, { ...defaults[name as keyof Values], value }]);
  return { ...defaults, ...Object.fromEntries(changed) };
};

/**
 * The result has the two members that the validity functions take, so it can be spread straight
 * into their arguments.
 */
const order = (orderParams: Partial<OrderParams> = {}, values: Values = {}) => ({
  orderParams: { ...DEFAULT_ORDER_PARAMS, ...orderParams },
  orderParamsAdditionalPropertiesObject: withValues(values),
});

/**
 * The details can stay blank because validity looks only at the text in `value`.
 */
const address = (value: string): AddressSuggestion => ({
  value,
  details: { city: '', street: '', house: '', block: '', building: '' },
});

const home = address('г. Москва, ул. Мира, д. 5');

test('a new order stops the user at every field that asks for something', () => {
  const { MAIN, ADDITIONAL, COMPOUND } = ORDER_FIELDS_KEYS;
  // Works because each key is the text of its own name: the values of the groups are themselves
  // field keys.
  const fields: OrderFieldKey[] = [MAIN, ADDITIONAL, COMPOUND].flatMap((group) => Object.values(group));
  const invalid = fields.filter((field) => !isOrderParamsFieldValid({ field, ...order() }));

  // The order is that of the declarations, group after group, so moving a key in
  // `ORDER_FIELDS_KEYS` changes this list too. `plannedLessonNumber` has a test of its own but is
  // not listed, as its default already counts as an answer; the table below sets it to `NOT_SET`
  // to see it fail.
  expect(invalid).toEqual([
    'areaId',
    'subjectId',
    'lessonPlace',
    'districtId',
    'pupilCategoryId',
    'knowledgeLevel',
    'contactName',
    'phone',
    'studentCourse',
    'pupilAddress',
    'examPreparationLevel',
    'currentScoresOnTheExam',
    'desiredScoresOnTheExam',
    'typeOfMathExam',
    'deadlineForExam',
    'pupilAddressWithAreaId',
    'lessonPlaceWithDistrictId',
    'lessonPlaceWithDistrictIdWithAreaId',
    'showTeachersNearbyPupilWithPupilAddress',
    'minMaxPrice',
    'purposeSubjectAdditionDivisionIds',
    'contactNamePhone',
    'contactNameWithClientIsTutee',
  ]);
});

// The rows mark the borders. Area 0 is an answer, while a lowest price of 0 is not. Lessons at the
// pupil's mixed with remote ones still need an area beside district 12. For music, an addition and
// a purpose together do not count, but a single division does. An address without a yes to
// teachers nearby is not enough.
test.each<[field: OrderFieldKey, valid: boolean, orderParams: Partial<OrderParams>, values?: Values]>([
  ['areaId', true, { areaId: 0 }],
  ['plannedLessonNumber', false, { plannedLessonNumber: PlannedLessonNumber.NOT_SET }],
  ['contactName', true, { contactName: ' ' }],
  ['contactNamePhone', false, { contactName: 'Дарья' }],
  ['contactNameWithClientIsTutee', false, { contactName: 'Дарья' }],
  ['contactNameWithClientIsTutee', true, { contactName: 'Дарья' }, { clientIsTutee: YesNo.NO }],
  ['typeOfMathExam', true, {}, { typeOfMathExam: TypeOfMathExam.UNKNOWN }],

  ['minMaxPrice', false, { minPrice: 0 }],
  ['minMaxPrice', true, { maxPrice: 1500 }],

  ['lessonPlaceWithDistrictId', true, { lessonPlace: LessonPlace.REMOTE }],
  ['lessonPlaceWithDistrictId', false, { lessonPlace: LessonPlace.AT_TEACHER }],
  ['lessonPlaceWithDistrictId', true, { lessonPlace: LessonPlace.AT_TEACHER, districtId: 12 }],
  ['lessonPlaceWithDistrictIdWithAreaId', true, { lessonPlace: LessonPlace.REMOTE }],
  ['lessonPlaceWithDistrictIdWithAreaId', false, { lessonPlace: LessonPlace.AT_PUPIL_REMOTE, districtId: 12 }],
  ['lessonPlaceWithDistrictIdWithAreaId', true, { lessonPlace: LessonPlace.AT_TEACHER, districtId: 12, areaId: 1 }],
  ['lessonPlaceWithDistrictIdWithAreaId', false, { districtId: 12, areaId: 1 }],

  ['pupilAddress', false, {}, { pupilAddress: address('') }],
  ['pupilAddress', true, {}, { pupilAddress: home }],
  ['pupilAddressWithAreaId', false, {}, { pupilAddress: home }],
  ['showTeachersNearbyPupilWithPupilAddress', true, {}, { showTeachersNearbyPupil: YesNo.NO }],
  ['showTeachersNearbyPupilWithPupilAddress', false, {}, { showTeachersNearbyPupil: YesNo.YES }],
  ['showTeachersNearbyPupilWithPupilAddress', true, {}, { showTeachersNearbyPupil: YesNo.YES, pupilAddress: home }],
  ['showTeachersNearbyPupilWithPupilAddress', false, {}, { pupilAddress: home }],

  ['purposeSubjectAdditionDivisionIds', true, { subjectId: SUBJECTS_IDS.MATH }, { purposesFreeText: 'догнать класс' }],
  ['purposeSubjectAdditionDivisionIds', true, { subjectId: SUBJECTS_IDS.MATH, subjectAdditionIds: [1] }],
  ['purposeSubjectAdditionDivisionIds', false, {}, { subjectAdditionFreeText: 'олимпиада' }],
  [
    'purposeSubjectAdditionDivisionIds',
    false,
    { subjectId: SUBJECTS_IDS.MUSIC, subjectAdditionIds: [24] },
    { purposesData: [PURPOSES.FOR_MYSELF] },
  ],
  ['purposeSubjectAdditionDivisionIds', true, { subjectId: SUBJECTS_IDS.MUSIC, subjectDivisionIds: [80] }],
])('%s is valid: %s, with %o %o', (field, valid, orderParams, values) => {
  // Rows without a fourth item pass undefined here, and `order` then falls back to no changed
  // properties.
  expect(isOrderParamsFieldValid({ field, ...order(orderParams, values) })).toBe(valid);
});

// With the subject set, the first roadmap passes index 0 and stops at the price, index 1. In the
// second nothing stops the user, and the third is empty; both give 0.
test.each<[roadmap: OrderFieldKey[], index: number]>([
  [['subjectId', 'minMaxPrice', 'phone'], 1],
  [['subjectId', 'teacherSex'], 0],
  [[], 0],
])('the first field to stop at in %o is %i', (orderParamsFieldsRoadmap, index) => {
  const params = { orderParamsFieldsRoadmap, ...order({ subjectId: SUBJECTS_IDS.ENGLISH }) };
  expect(getFirstInvalidOrderParamsFieldIndexFromRoadmap(params)).toBe(index);
});

test('the last valid field of a new order has the create button', () => {
  // Index 4 is the last of 5 fields, and there is no `orderId`, so every condition for the button
  // holds.
  const lastField = {
    indexOfOrderParamsCurrentField: 4,
    orderParamsFieldsRoadmapLength: 5,
    currentFieldIsValid: true,
    loadingCreateOrder: false,
  };
  expect(getCreateOrderButtonVisibility(lastField)).toBe(true);

  // Each change breaks exactly one condition, which shows that none of them can be left out.
  const hidden = [
    { orderId: 7 },
    { indexOfOrderParamsCurrentField: 3 },
    { currentFieldIsValid: false },
    { loadingCreateOrder: true },
  ];
  for (const change of hidden) expect(getCreateOrderButtonVisibility({ ...lastField, ...change })).toBe(false);
});
