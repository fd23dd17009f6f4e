import { MinMaxAgeGroup } from '../../enums';
import {
  DEFAULT_MAX_AGE,
  DEFAULT_MIN_AGE,
  FIRST_MIN_MAX_AGE_GROUP_MAX_AGE,
  SECOND_MIN_MAX_AGE_GROUP_MAX_AGE,
} from '../constants';

type AgeRange = {
  minAge: number | null;
  maxAge: number | null;
};

const range = (minAge: number, maxAge: number): AgeRange => ({ minAge, maxAge });

/** A range has no gap, so the first and the third group together take in the second. */
const RANGES_OF_GROUPS = new Map<MinMaxAgeGroup, AgeRange>([
  [MinMaxAgeGroup.FIRST, range(DEFAULT_MIN_AGE, FIRST_MIN_MAX_AGE_GROUP_MAX_AGE)],
  [MinMaxAgeGroup.SECOND, range(FIRST_MIN_MAX_AGE_GROUP_MAX_AGE, SECOND_MIN_MAX_AGE_GROUP_MAX_AGE)],
  [MinMaxAgeGroup.THIRD, range(SECOND_MIN_MAX_AGE_GROUP_MAX_AGE, DEFAULT_MAX_AGE)],
  [MinMaxAgeGroup.FIRST_SECOND, range(DEFAULT_MIN_AGE, SECOND_MIN_MAX_AGE_GROUP_MAX_AGE)],
  [MinMaxAgeGroup.SECOND_THIRD, range(FIRST_MIN_MAX_AGE_GROUP_MAX_AGE, DEFAULT_MAX_AGE)],
  // Before `FIRST_THIRD`, which has the same range: 16 to 90 is read as all three groups.
  [MinMaxAgeGroup.FIRST_SECOND_THIRD, range(DEFAULT_MIN_AGE, DEFAULT_MAX_AGE)],
  [MinMaxAgeGroup.FIRST_THIRD, range(DEFAULT_MIN_AGE, DEFAULT_MAX_AGE)],
]);

/** `NOT_SET` for a range that is no group or union of groups. */
export const getMinMaxAgeGroup = ({ minAge, maxAge }: Partial<AgeRange>): MinMaxAgeGroup => {
  for (const [group, ages] of RANGES_OF_GROUPS) {
    if (ages.minAge === minAge && ages.maxAge === maxAge) return group;
  }
  return MinMaxAgeGroup.NOT_SET;
};

export const getMinMaxAgeFromGroup = ({ minMaxAgeGroup }: { minMaxAgeGroup: MinMaxAgeGroup }): AgeRange => ({
  minAge: null,
  maxAge: null,
  ...RANGES_OF_GROUPS.get(minMaxAgeGroup),
});

/** The groups after a press on one of them: it is added when it was off and removed when it was on. */
export const mergeMinMaxAgeGroup = ({
  newMinMaxAgeGroup,
  currentMinMaxAgeGroup,
}: {
  newMinMaxAgeGroup?: MinMaxAgeGroup | null;
  currentMinMaxAgeGroup: MinMaxAgeGroup;
}): MinMaxAgeGroup => {
  const { FIRST, THIRD, FIRST_SECOND_THIRD, NOT_SET } = MinMaxAgeGroup;
  if (newMinMaxAgeGroup === FIRST && currentMinMaxAgeGroup === THIRD) return FIRST_SECOND_THIRD;
  if (newMinMaxAgeGroup === THIRD && currentMinMaxAgeGroup === FIRST) return FIRST_SECOND_THIRD;
  return (newMinMaxAgeGroup ?? NOT_SET) ^ currentMinMaxAgeGroup;
};

/** The wanted ages after a press on a group; a pressed range that is no group replaces them whole. */
export const getMinMaxAge = ({
  newMinAge,
  newMaxAge,
  currentMinAge,
  currentMaxAge,
}: {
  newMinAge: number | null;
  newMaxAge: number | null;
  currentMinAge: number | null;
  currentMaxAge: number | null;
}): AgeRange => {
  const newMinMaxAgeGroup = getMinMaxAgeGroup({ minAge: newMinAge, maxAge: newMaxAge });
  if (newMinMaxAgeGroup === MinMaxAgeGroup.NOT_SET) return { minAge: newMinAge, maxAge: newMaxAge };
  const currentMinMaxAgeGroup = getMinMaxAgeGroup({ minAge: currentMinAge, maxAge: currentMaxAge });
  return getMinMaxAgeFromGroup({
    minMaxAgeGroup: mergeMinMaxAgeGroup({ newMinMaxAgeGroup, currentMinMaxAgeGroup }),
  });
};

export const isFirstMinMaxAgeGroup = (minMaxAgeGroup: MinMaxAgeGroup) => (minMaxAgeGroup & MinMaxAgeGroup.FIRST) !== 0;

export const isThirdMinMaxAgeGroup = (minMaxAgeGroup: MinMaxAgeGroup) => (minMaxAgeGroup & MinMaxAgeGroup.THIRD) !== 0;

/** The second group also counts as chosen between the other two. */
export const isSecondMinMaxAgeGroup = (minMaxAgeGroup: MinMaxAgeGroup, isFirst: boolean, isThird: boolean) =>
  (isFirst && isThird) || (minMaxAgeGroup & MinMaxAgeGroup.SECOND) !== 0;
