// How far the pupil would travel: the question, by where he lives.

import type { DistrictData } from '../../api/records/reference';
import { DistrictType } from '../../enums';
import { TRAVEL_DISTANCE_OF_THE_PUPIL_SELECT_TEXTS } from '../constants';

/**
 * Only the name and the type are read, so a caller need not have the whole record.
 */
type District = Pick<DistrictData, 'name' | 'type'> | null | undefined;

/**
 * A missing district has no type and so ends in the default branch. Within the named cases the
 * district is known to exist, and its name goes into the sentence unchanged.
 */
const getPlaceholder = (district: District) => {
  switch (district?.type) {
    case DistrictType.MetroStation:
      return `Как далеко от ${district.name} вы готовы ехать к репетитору?`;
    case DistrictType.Town:
    case DistrictType.City:
      return `В какие районы ${district.name} вы готовы приезжать к репетитору?`;
    default:
      return TRAVEL_DISTANCE_OF_THE_PUPIL_SELECT_TEXTS.placeholder;
  }
};

export const getTravelDistanceOfThePupilSelectTexts = ({ district }: { district: District }) => ({
  placeholder: getPlaceholder(district),
});
