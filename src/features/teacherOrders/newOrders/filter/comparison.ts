import type { RemoteOrdersFilter } from '../../../../api';
import { deepEqual } from '../../../../app/store';

const sorted = (ids: readonly number[]) => [...ids].sort((one, other) => one - other);

const sortedById = <Item extends { id: number }>(items: Item[]) => items.sort((one, other) => one.id - other.id);

/** The order in which things were chosen makes no difference. */
const toComparable = ({ searchingSubjects, districts, ...rest }: RemoteOrdersFilter) => ({
  ...rest,
  subjects: sortedById(
    searchingSubjects.map(({ subjectId, divisionIds, additionIds, knowledgeLevelIds, categoryIds }) => ({
      id: subjectId,
      divisionIds: sorted(divisionIds),
      additionIds: sorted(additionIds),
      knowledgeLevelIds: sorted(knowledgeLevelIds),
      categoryIds: sorted(categoryIds),
    })),
  ),
  districts: sortedById(
    districts.map(({ districtId, includeNeighbourhood }) => ({ id: districtId, includeNeighbourhood })),
  ),
});

export const isSameFilter = (one: RemoteOrdersFilter | null, other: RemoteOrdersFilter | null) =>
  one === other || deepEqual(one && toComparable(one), other && toComparable(other));
