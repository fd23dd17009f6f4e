// The search of the catalogue for the teachers who suit an order.

import type { FilterParams, OrderParams, RemoteExistingOrderParams } from '../../api/records/orderParams';
import { LessonPlace, PupilCategoryId, Sex } from '../../enums';
import { DEFAULT_FILTER_PARAMS } from '../constants';
import { getExistingOrderParamsFromRemoteExistingOrderParams } from '../order/existingOrder';
import { listOrEmpty, nonZeroNumberOr, numberOr } from '../order/storedValues';
import { getFilterSexFromOrderTeacherSex } from './teacherSex';

/**
 * The teachers who suit an order that the app holds. Unlike the filter of a stored order, it keeps the district of
 * online lessons and a highest price of 0, and leaves the sorting to the server.
 */
export const getFilterParamsFromOrderParams = (order: OrderParams | null | undefined) =>
  order
    ? {
        areaId: order.areaId || null,
        subjectId: order.subjectId || null,
        lessonPlace: order.lessonPlace || LessonPlace.NOT_SET,
        closestDistrictIds: order.districtId ? [order.districtId] : [],
        minAge: nonZeroNumberOr(order.minAge, null),
        maxAge: nonZeroNumberOr(order.maxAge, null),
        minPricePerHour: numberOr(order.minPrice, null),
        maxPricePerHour: numberOr(order.maxPrice, null),
        pupilCategoryId: order.pupilCategoryId || PupilCategoryId.NOT_SET,
        minExperience: numberOr(order.minExperience, null),
        maxExperience: nonZeroNumberOr(order.maxExperience, null),
        lessonDuration: numberOr(order.lessonDuration, null),
        sex: getFilterSexFromOrderTeacherSex(order.teacherSex, Sex.NOT_SET),
        teacherStatusIds: listOrEmpty(order.teacherStatusIds),
        additionIds: order.subjectAdditionIds ?? [],
        divisionIds: order.subjectDivisionIds ?? [],
        sortingFields: [],
      }
    : null;

/** The teachers who suit a stored order, sorted as in any search of the catalogue. */
export const getFilterParamsFromRemoteExistingOrderParams = (input: {
  remoteExistingOrderParams: RemoteExistingOrderParams;
}): FilterParams => {
  const order = getExistingOrderParamsFromRemoteExistingOrderParams(input);

  return {
    ...DEFAULT_FILTER_PARAMS,
    subjectId: order.subjectId,
    additionIds: order.subjectAdditionIds,
    divisionIds: order.subjectDivisionIds,
    pupilCategoryId: order.pupilCategoryId,
    lessonPlace: order.lessonPlace,
    closestDistrictIds: order.districtId === null ? [] : [order.districtId],
    areaId: order.areaId,
    minExperience: order.minExperience,
    maxExperience: order.maxExperience,
    sex: order.teacherSex,
    teacherStatusIds: order.teacherStatusIds,
    minPricePerHour: order.minPrice,
    maxPricePerHour: order.maxPrice,
    minAge: order.minAge,
    maxAge: order.maxAge,
  };
};
