import { expect, it } from 'vitest';
import { propertiesWith } from '../../../../tools/propertiesWith';
import type { AdditionalPropertyValues, OrderParams } from '../../../api';
import { LessonPlace, PupilCategoryId, TypeOfMathExam } from '../../../enums';
import { DEFAULT_ORDER_PARAMS } from '../../../orderParams/constants';
import { ClientOrderEditorFields } from './fields';
import { getClientOrderEditorFieldValidity } from './fieldValidity';

const isValid = (
  field: string,
  order: Partial<OrderParams>,
  values: Partial<AdditionalPropertyValues> = {},
  districts: readonly unknown[] | null = null,
) => {
  return getClientOrderEditorFieldValidity({
    field,
    orderParams: { ...DEFAULT_ORDER_PARAMS, ...order },
    orderParamsAdditionalPropertiesObject: propertiesWith(values),
    districts,
  });
};

const addressOf = (value: string) => ({
  pupilAddress: { value, details: { city: '', street: '', house: '', block: '', building: '' } },
});

it('an order that says nothing needs an answer in these fields', () => {
  const needed = Object.values(ClientOrderEditorFields).filter((field) => !isValid(field, {}));
  expect(needed.join(' ')).toBe(
    'LessonPlaceDistrict MinMaxPrice District PupilAddress SubjectAddition PupilCategory StudentCourse DeadlineForExam KnowledgeLevel ExamPreparationLevel CurrentScoresOnTheExam DesiredScoresOnTheExam TypeOfMathExam Area',
  );
});

it.each<[string, Partial<OrderParams>, Partial<AdditionalPropertyValues>, boolean]>([
  ['LessonPlaceDistrict', { lessonPlace: LessonPlace.REMOTE }, {}, true],
  ['LessonPlaceDistrict', { lessonPlace: LessonPlace.AT_PUPIL, districtId: 0, areaId: 0 }, {}, true],
  ['LessonPlaceDistrict', { lessonPlace: LessonPlace.AT_PUPIL_REMOTE, districtId: 40 }, {}, false],
  ['LessonPlaceDistrict', { lessonPlace: LessonPlace.NOT_SET, districtId: 40, areaId: 1 }, {}, false],
  ['MinMaxPrice', { minPrice: 0, maxPrice: 1500 }, {}, true],
  ['MinMaxPrice', { minPrice: 0, maxPrice: 0 }, {}, false],
  ['District', { districtId: 0 }, {}, true],
  ['Area', { areaId: 0 }, {}, true],
  ['PupilCategory', { pupilCategoryId: PupilCategoryId.ADULTS }, {}, true],
  ['SubjectAddition', { subjectAdditionIds: [1] }, {}, true],
  ['SubjectAddition', {}, { subjectAdditionFreeText: ' ' }, true],
  ['PupilAddress', {}, addressOf('ул. Мира'), true],
  ['PupilAddress', {}, addressOf(''), false],
  ['CurrentScoresOnTheExam', {}, { currentScoresOnTheExam: '0' }, true],
  ['TypeOfMathExam', {}, { typeOfMathExam: TypeOfMathExam.UNKNOWN }, true],
  ['TypeOfMathExam', {}, { typeOfMathExam: 4 as TypeOfMathExam }, false],
  ['constructor', {}, {}, true],
])('%s with %j and %j is valid: %s', (field, order, values, valid) => {
  expect(isValid(field, order, values)).toBe(valid);
});

it('a district is asked for where there are any', () => {
  const order = { lessonPlace: LessonPlace.AT_PUPIL, areaId: 3 };
  const areValid = (districts: readonly unknown[]) =>
    ['LessonPlaceDistrict', 'District'].map((field) => isValid(field, order, {}, districts));
  expect([areValid([]), areValid([{}])]).toEqual([
    [true, true],
    [false, false],
  ]);
});
