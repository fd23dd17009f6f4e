import type { RemoteOrdersFilter } from '../../../../api';
import { isRemoteLessonPlace } from '../../../../orderParams';
import { type Catalogues, type FilterSubject, MAX_PRICE, type UiFilterObject } from './filter';

type ReceivedFilter = Catalogues & { remoteFilter: RemoteOrdersFilter };

/** The filter for editing. Subjects and districts that the catalogues no longer have are left out. */
export const convertRemoteFilterObjectToUiFilterObject = ({
  remoteFilter,
  allSubjects,
  allDistricts,
}: ReceivedFilter): Omit<UiFilterObject, keyof Catalogues> => {
  const { searchingSubjects, districts, areaId, filterEnabled, lessonPlace, subscribeForMatches } = remoteFilter;
  const subjects = searchingSubjects.flatMap((chosen) => {
    const subject = allSubjects.get(chosen.subjectId);
    if (!subject) return [];
    const { divisionIds, additionIds, categoryIds, knowledgeLevelIds } = chosen;
    return { ...subject, divisionIds, additionIds, categoryIds, knowledgeLevelIds };
  });
  const chosenDistricts = districts.flatMap(({ districtId, includeNeighbourhood }) => {
    const district = allDistricts.get(districtId);
    return district ? { ...district, includeNeighbourhood } : [];
  });
  return {
    subjects: new Map(subjects.map((subject) => [subject.id, subject])),
    districts: new Map(chosenDistricts.map((district) => [district.id, district])),
    areaId,
    filterEnabled,
    lessonPlace,
    minPrice: remoteFilter.minPrice || 0,
    maxPrice: remoteFilter.maxPrice || MAX_PRICE,
    hideUnsuitable: remoteFilter.sexAgeEtcFilterIsEnabled,
    subscribeForMatches,
  };
};

export const convertUiFilterObjectToRemoteFilterObject = (filter: UiFilterObject): RemoteOrdersFilter => ({
  searchingSubjects: [...filter.subjects.values()].map(
    ({ id, name, divisionIds, additionIds, categoryIds, knowledgeLevelIds }) => ({
      subjectId: id,
      subject: { id, name },
      divisionIds,
      additionIds,
      categoryIds,
      knowledgeLevelIds,
      divisions: [],
      additions: [],
      categories: [],
    }),
  ),
  districts: [...filter.districts.values()].map(({ id, includeNeighbourhood }) => ({
    districtId: id,
    includeNeighbourhood,
  })),
  areaId: filter.areaId,
  filterEnabled: filter.filterEnabled,
  lessonPlace: filter.lessonPlace,
  minPrice: filter.minPrice,
  maxPrice: filter.maxPrice,
  searchRemoteFromAllAreas: isRemoteLessonPlace(filter.lessonPlace),
  sexAgeEtcFilterIsEnabled: filter.hideUnsuitable,
  subscribeForMatches: filter.subscribeForMatches,
});

/** Pupil categories by their first words: there are several of each, one for each age or class. */
const PUPILS = ['дети', 'школьники', 'студенты', 'взрослые'];

/** What is chosen within a subject, in one line. */
export const composeSubjectDetails = (subject: FilterSubject) => {
  const pupils = subject.categoryIds.map((id) => subject.categories.get(id)?.name.split(' ')[0]);
  return [
    ...subject.divisionIds.map((id) => subject.divisions.get(id)?.name),
    ...subject.additionIds.map((id) => subject.additions.get(id)?.name),
    ...PUPILS.filter((word) => pupils.includes(word)),
    ...subject.knowledgeLevelIds.map((id) => subject.knowledgeLevels.get(id)?.name),
  ]
    .map((name = '') => name.trim())
    .join(', ');
};
