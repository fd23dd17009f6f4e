import { getDistrictsMW, getKnowledgeLevelsMW, getPupilCategoriesMW, getSubjectsFullMW } from '../../../../api';
import { CacheExpirationTime } from '../../../../services';
import type { Catalogues } from './filter';

const cacheParams = { expiresIn: CacheExpirationTime.Session };

const byId = <Item extends { id: number }>(items: readonly Item[]) => new Map(items.map((item) => [item.id, item]));

/** All that a teacher of the region can choose from. After the first time the answers come from memory. */
export const processNewOrdersFilterCacheableData = async ({ areaId }: { areaId: number }): Promise<Catalogues> => {
  const [districts, subjects, categoryList, knowledgeLevelList] = await Promise.all([
    getDistrictsMW({ areaId }, { cacheParams }),
    getSubjectsFullMW(cacheParams),
    getPupilCategoriesMW(cacheParams),
    getKnowledgeLevelsMW(cacheParams),
  ]);
  const categories = byId(categoryList);
  const knowledgeLevels = byId(knowledgeLevelList);
  return {
    allSubjects: byId(
      subjects.map(({ id, name, divisions, additions }) => ({
        id,
        name,
        divisions: byId(divisions),
        additions: byId(additions),
        categories,
        knowledgeLevels,
        divisionIds: [],
        additionIds: [],
        categoryIds: [],
        knowledgeLevelIds: [],
        details: '',
      })),
    ),
    allDistricts: byId(districts.map((district) => ({ includeNeighbourhood: false, details: '', ...district }))),
  };
};
