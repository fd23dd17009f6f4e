import type { FilterParams } from '../../../api';
import { valueIsNumber } from '../../../orderParams';
import { DEFAULT_FILTER_PARAMS, type OrderParams } from '../../../orderParams/constants';

/** The catalogue's search for the teachers who suit the answers so far. */
export const toTeacherFilter = (order: OrderParams): FilterParams => ({
  ...DEFAULT_FILTER_PARAMS,
  subjectId: order.subjectId,
  pupilCategoryId: order.pupilCategoryId,
  divisionIds: order.subjectDivisionIds,
  additionIds: order.subjectAdditionIds,
  lessonPlace: order.lessonPlace,
  areaId: order.areaId,
  closestDistrictIds: valueIsNumber(order.districtId) ? [order.districtId] : [],
  sex: order.teacherSex,
  minPricePerHour: order.minPrice,
  maxPricePerHour: order.maxPrice,
});
