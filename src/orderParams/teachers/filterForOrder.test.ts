/*
 * Checks that one order gives the same wishes along two paths, and pins where the paths part. An
 * order held by the app is read straight into a filter, while a stored one is first turned into an
 * order and then laid over the default filter. The first test compares whole filters, the table
 * compares single fields, and the last covers a missing order.
 */
import { expect, it } from 'vitest';
import type { OrderParams } from '../../api/records/orderParams';
import { LessonPlace, Sex, SortingField } from '../../enums';
import { DEFAULT_ORDER_PARAMS } from '../constants';
import '../frozenVocabulary';
import { mathsOrder } from '../order/sampleOrders';
import { getFilterParamsFromOrderParams, getFilterParamsFromRemoteExistingOrderParams } from './filterForOrder';

it('seeks the teachers who suit an order', () => {
  const wishes = {
    areaId: 1,
    subjectId: 8,
    lessonPlace: LessonPlace.AT_PUPIL_AT_TEACHER,
    closestDistrictIds: [12],
    minAge: 25,
    maxAge: 50,
    minPricePerHour: 0,
    maxPricePerHour: 2500,
    pupilCategoryId: 12,
    minExperience: 5,
    maxExperience: null,
    sex: Sex.FEMALE,
    teacherStatusIds: [3, 4],
    additionIds: [1],
    divisionIds: [5, 9, 7],
  };
  // The duration of 60, the sorting and the two remote settings come from the default filter,
  // because this path takes none of them from the order.
  expect(getFilterParamsFromRemoteExistingOrderParams({ remoteExistingOrderParams: mathsOrder })).toEqual({
    ...wishes,
    lessonDuration: 60,
    sortingFields: [SortingField.RatingForAdmin],
    searchRemoteFromOtherAreas: true,
    remoteAreaRatingCoef: 0.05,
  });
  // Here the order's own 90 minutes are used. The two remote settings must be absent, since
  // `toEqual` fails on extra keys that hold a value.
  expect(getFilterParamsFromOrderParams(mathsOrder)).toEqual({
    ...wishes,
    lessonDuration: 90,
    sortingFields: [],
  });
});

it.each<[fields: Partial<OrderParams>, ofOrder: object, ofStoredOrder: object]>([
  [{ lessonPlace: 4, districtId: 12 }, { closestDistrictIds: [12] }, { closestDistrictIds: [] }],
  [{ lessonPlace: 5, districtId: 12 }, { closestDistrictIds: [12] }, { closestDistrictIds: [12] }],
  [
    { minPrice: 0, maxPrice: 0 },
    { minPricePerHour: 0, maxPricePerHour: 0 },
    { minPricePerHour: 0, maxPricePerHour: null },
  ],
  [
    { minExperience: 0, maxExperience: 0 },
    { minExperience: 0, maxExperience: null },
    { minExperience: 0, maxExperience: null },
  ],
  [{ areaId: 0 }, { areaId: null }, { areaId: 0 }],
  [{ teacherSex: 3 }, { sex: null }, { sex: null }],
])('reads %o as %o, and in a stored order as %o', (fields, ofOrder, ofStoredOrder) => {
  // `toMatchObject` looks only at the fields named in a row, so the defaults around them don't
  // matter.
  expect(getFilterParamsFromOrderParams({ ...DEFAULT_ORDER_PARAMS, ...fields })).toMatchObject(ofOrder);
  expect(
    getFilterParamsFromRemoteExistingOrderParams({ remoteExistingOrderParams: { id: 1, ...fields } }),
  ).toMatchObject(ofStoredOrder);
});

it('seeks nobody without an order', () => {
  expect(getFilterParamsFromOrderParams(null)).toBeNull();
});
