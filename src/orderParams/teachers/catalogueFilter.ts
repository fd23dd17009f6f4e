import type { FilterParams } from '../../api/records/orderParams';
import { LessonPlace, PupilCategoryId, Sex, SortingField } from '../../enums';

/** A search of the teacher catalogue without any wish. A copy shares its lists: replace them, never change them. */
export const DEFAULT_FILTER_PARAMS: Readonly<FilterParams> = {
  subjectId: null,
  lessonPlace: LessonPlace.NOT_SET,
  minPricePerHour: null,
  maxPricePerHour: null,
  pupilCategoryId: PupilCategoryId.NOT_SET,
  minAge: null,
  maxAge: null,
  teacherStatusIds: [],
  minExperience: null,
  maxExperience: null,
  areaId: null,
  closestDistrictIds: [],
  sex: Sex.NOT_SET,
  additionIds: [],
  divisionIds: [],
  lessonDuration: 60,
  sortingFields: [SortingField.RatingForAdmin],
  searchRemoteFromOtherAreas: true,
  remoteAreaRatingCoef: 0.05,
};
