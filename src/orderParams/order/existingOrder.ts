/*
 * Turns a stored order into one the editor can work with. Defaults lie at the bottom, stored
 * fields over them, and checked values on top for those fields where a null, a zero or a wrong
 * type must not get through.
 */
import type { ExistingOrderParams, RemoteExistingOrderParams } from '../../api/records/orderParams';
import { DEFAULT_ORDER_PARAMS } from '../constants';
import { isOnlyRemoteLessonPlace } from '../places/lessonPlaces';
import { getOrderTeacherSexFromRemoteOrderTeacherSex } from '../teachers/teacherSex';
import { listOrEmpty, nonZeroNumberOr, numberOr } from './storedValues';

type Input = { remoteExistingOrderParams: RemoteExistingOrderParams };

/**
 * A stored order, ready for editing. A field that is not named here comes as it was stored and travels back with the
 * edit. Zeros differ: a stored 0 of lessons a week or planned lessons means the default.
 */
export const getExistingOrderParamsFromRemoteExistingOrderParams = ({
  remoteExistingOrderParams: remote,
}: Input): ExistingOrderParams => {
  const defaults = DEFAULT_ORDER_PARAMS;
  // Settled before the rest because the district depends on it: a stored null must have become the
  // default place before the test for remote lessons is made.
  const lessonPlace = numberOr(remote.lessonPlace, defaults.lessonPlace);

  // The order of the spreads matters. A stored null in a field not named below beats the default,
  // so a purpose of null stays null. Lists taken over by the spreads are shared with the stored
  // order or the defaults, not copied.
  return {
    ...defaults,
    ...remote,
    subjectId: nonZeroNumberOr(remote.subjectId, defaults.subjectId),
    subjectAdditionIds: listOrEmpty(remote.subjectAdditionIds),
    subjectDivisionIds: listOrEmpty(remote.subjectDivisionIds),
    pupilCategoryId: nonZeroNumberOr(remote.pupilCategoryId, defaults.pupilCategoryId),
    lessonPlace,
    districtId: isOnlyRemoteLessonPlace(lessonPlace) ? null : nonZeroNumberOr(remote.districtId, defaults.districtId),
    areaId: numberOr(remote.areaId, defaults.areaId),
    minAge: nonZeroNumberOr(remote.minAge, defaults.minAge),
    maxAge: nonZeroNumberOr(remote.maxAge, defaults.maxAge),
    minPrice: numberOr(remote.minPrice, defaults.minPrice),
    maxPrice: nonZeroNumberOr(remote.maxPrice, defaults.maxPrice),
    minExperience: numberOr(remote.minExperience, defaults.minExperience),
    maxExperience: nonZeroNumberOr(remote.maxExperience, defaults.maxExperience),
    teacherSex: getOrderTeacherSexFromRemoteOrderTeacherSex(remote.teacherSex, defaults.teacherSex),
    teacherStatusIds: listOrEmpty(remote.teacherStatusIds),
    plannedLessonNumber: nonZeroNumberOr(remote.plannedLessonNumber, defaults.plannedLessonNumber),
    lessonsPerWeek: nonZeroNumberOr(remote.lessonsPerWeek, defaults.lessonsPerWeek),
  };
};
