import { MinMaxAgeGroup } from '../../enums';
import {
  getMinMaxAgeFromGroup,
  getMinMaxAgeGroup,
  isFirstMinMaxAgeGroup,
  isSecondMinMaxAgeGroup,
  isThirdMinMaxAgeGroup,
} from '../../orderParams';
import { MIN_MAX_AGE_GROUP_MAP } from '../../orderParams/constants';
import { OptionButtons } from './OptionButtons';

const { FIRST, SECOND, THIRD } = MinMaxAgeGroup;

const GROUPS = ([FIRST, SECOND, THIRD] as const).map((value) => ({ value, label: MIN_MAX_AGE_GROUP_MAP[value] }));

type Ages = { minAge: number | null; maxAge: number | null };

/** How old the teacher may be. It reports the pressed group alone: the caller joins it with the ages chosen before. */
export const MinMaxAgeSelect = ({
  minAge,
  maxAge,
  onSetMinMaxAge,
}: Ages & { onSetMinMaxAge: (ages: Ages) => void }) => {
  const group = getMinMaxAgeGroup({ minAge, maxAge });
  const isFirst = isFirstMinMaxAgeGroup(group);
  const isThird = isThirdMinMaxAgeGroup(group);
  const isSecond = isSecondMinMaxAgeGroup(group, isFirst, isThird);
  return (
    <OptionButtons
      layout="spread"
      options={GROUPS}
      chosen={[isFirst && FIRST, isSecond && SECOND, isThird && THIRD]}
      onPress={(minMaxAgeGroup) => onSetMinMaxAge(getMinMaxAgeFromGroup({ minMaxAgeGroup }))}
    />
  );
};
