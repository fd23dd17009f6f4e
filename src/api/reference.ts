import { quietly } from '../app/quietly';
import { type Coordinates, getCurrentPosition } from '../platform/position';
import type {
  AddressSuggestion,
  AreaData,
  DistrictData,
  InstitutionData,
  NamedItem,
  SearchSubjectData,
  SubjectData,
  SubjectGroupData,
  SubjectShortGroupData,
} from './records';
import { type CacheParams, type RequestSettings, requestNew } from './request';
import { converted, listOrThrow, parsedOrThrow, withStatus } from './wrapper';

/* Subjects */

type OfSubject = { subjectId: number | null };
/** Without a pupil category, whatever suits any pupil. */
type OfSubjectAndPupil = OfSubject & { categoryId?: number | null };

export const getSubjectsFull = (cacheParams?: CacheParams) =>
  requestNew<SubjectData[]>({ url: '/api/subjects/full', requestSettings: { cacheParams } });

export const getSubjectsFullMW = listOrThrow(getSubjectsFull, 'Произошла ошибка при запросе предметов');

export const getSubjectsGroupsFull = (cacheParams?: CacheParams) =>
  requestNew<SubjectGroupData[]>({ url: '/api/subjects/full/groups', requestSettings: { cacheParams } });

export const getSubjectsGroupsFullMW = listOrThrow(
  getSubjectsGroupsFull,
  'При запросе групп предметов (full) произошла ошибка',
);

export const getSubjectsGroupsShort = () => requestNew<SubjectShortGroupData[]>({ url: '/api/subjects/short/groups' });

export const getSubjectsGroupsShortMW = listOrThrow(
  getSubjectsGroupsShort,
  'При запросе групп предметов (short) произошла ошибка',
);

export const getSearchSubjects = (
  { pattern, max = 50 }: { pattern: string; max?: number },
  requestSettings?: RequestSettings,
) =>
  requestNew<SearchSubjectData[]>({
    url: '/api/searchSubjects',
    queryParams: { pattern: encodeURIComponent(pattern), max },
    requestSettings,
  });

export const getSearchSubjectsMiddleware = listOrThrow(
  getSearchSubjects,
  withStatus('Произошла ошибка при загрузке поиска предметов.'),
);

export const getSubjectAdditions = ({ subjectId, categoryId }: OfSubjectAndPupil, requestSettings?: RequestSettings) =>
  requestNew<NamedItem[]>({
    url: '/api/subjects/additions',
    queryParams: { subjectId, categoryId },
    requestSettings,
  });

export const getSubjectAdditionsMiddleware = listOrThrow(
  getSubjectAdditions,
  withStatus('Произошла ошибка загрузки дополнений предметов.'),
);

export const getAdditions = ({ subjectId }: OfSubject, requestSettings?: RequestSettings) =>
  requestNew<NamedItem[]>({ url: '/api/subjects/additions/short', queryParams: { subjectId }, requestSettings });

export const getAdditionsMW = listOrThrow(getAdditions, withStatus('Произошла ошибка загрузки дополнений предметов.'));

export const getSubjectDivisions = ({ subjectId, categoryId }: OfSubjectAndPupil, requestSettings?: RequestSettings) =>
  requestNew<NamedItem[]>({
    url: '/api/subjects/divisions',
    queryParams: { subjectId, categoryId },
    requestSettings,
  });

export const getSubjectDivisionsMW = listOrThrow(getSubjectDivisions, 'Произошла ошибка загрузки разделов предметов');

export const getDivisions = ({ subjectId }: OfSubject, requestSettings?: RequestSettings) =>
  requestNew<NamedItem[]>({ url: '/api/subjects/divisions/short', queryParams: { subjectId }, requestSettings });

export const getDivisionsMW = listOrThrow(getDivisions, withStatus('Произошла ошибка загрузки разделов предметов.'));

/* Pupils */

export const getPupilCategories = (cacheParams?: CacheParams) =>
  requestNew<NamedItem[]>({ url: '/api/pupilCategories', requestSettings: { cacheParams } });

export const getPupilCategoriesMW = listOrThrow(getPupilCategories, 'Произошла ошибка при запросе категорий учеников');

export const getKnowledgeLevels = (cacheParams?: CacheParams) =>
  requestNew<NamedItem[]>({ url: '/api/knowledgeLevels', requestSettings: { cacheParams } });

export const getKnowledgeLevelsMW = listOrThrow(getKnowledgeLevels, 'Произошла ошибка при запросе уровня знаний');

/* Regions, districts and addresses */

type OfArea = { areaId: number | null };

export const getAreas = (requestSettings?: RequestSettings) =>
  requestNew<AreaData[]>({ url: '/api/areas', requestSettings });

export const getAreasMW = listOrThrow(getAreas, withStatus('Произошла ошибка при загрузке данных регионов.'));

export const getAreaByGeolocationCoords = (
  { lat, lon }: { lat: number; lon: number },
  requestSettings?: RequestSettings,
) =>
  quietly(() =>
    requestNew<AreaData | ''>({ url: '/api/areas/getByCoords', queryParams: { lat, lon }, requestSettings }),
  );

/** Where there is no region, the reply is empty. */
export const getAreaByGeolocationCoordsMiddleware = converted(
  parsedOrThrow(
    getAreaByGeolocationCoords,
    withStatus('Произошла ошибка при загрузке региона по координатам.'),
    (area) => !area || !!area.id,
  ),
  (area) => area || undefined,
);

export const getCurrentGeolocationCoordsMiddleware = async (): Promise<Coordinates> => {
  try {
    return await getCurrentPosition();
  } catch (error) {
    console.error(error);
    throw error;
  }
};

/** The region where the device is. */
export const getCurrentAreaMiddleware = async () => {
  const { latitude, longitude } = await getCurrentGeolocationCoordsMiddleware();
  return getAreaByGeolocationCoordsMiddleware({ lat: latitude, lon: longitude });
};

export const getDistricts = ({ areaId }: OfArea, requestSettings?: RequestSettings) =>
  requestNew<DistrictData[]>({ url: '/api/districts', queryParams: { areaId }, requestSettings });

export const getDistrictsMW = listOrThrow(getDistricts, 'Произошла ошибка при загрузке районов');

export const getDistrictsShort = ({ areaId }: OfArea, requestSettings?: RequestSettings) =>
  requestNew<DistrictData[]>({ url: '/api/districts/short', queryParams: { areaId }, requestSettings });

export const getDistrictsShortMW = listOrThrow(getDistrictsShort, 'Произошла ошибка при загрузке районов');

export const getAddresses = ({ query, areaId }: OfArea & { query: string }, requestSettings?: RequestSettings) =>
  requestNew<AddressSuggestion[]>({
    url: '/api/suggestions/address',
    queryParams: { query: encodeURIComponent(query), areaId },
    requestSettings,
  });

export const getAddressesMiddleware = listOrThrow(
  getAddresses,
  (result) =>
    new Error(`Произошла ошибка при загрузке данных адреса. Status code: ${result.status}.`, { cause: result }),
);

/** What the server makes of an address in words. */
export const checkAddress = ({ areaId, address }: OfArea & { address: string }) =>
  requestNew<AddressSuggestion>({
    url: '/api/suggestions/checkAddress',
    queryParams: { areaId, address: encodeURIComponent(address) },
  });

export const checkAddressMW = parsedOrThrow(checkAddress, 'Произошла ошибка при проверке адреса репетитора');

/** The cities whose name contains the text. */
export const getLocalities = ({ query }: { query: string }) =>
  requestNew<NamedItem[]>({ url: '/api/localities/search', queryParams: { query: encodeURIComponent(query) } });

export const getLocalitiesMW = listOrThrow(getLocalities, 'Произошла ошибка при загрузке населенных пунктов');

export const getCountries = ({ query }: { query: string }) =>
  requestNew<NamedItem[]>({ url: '/api/countries', queryParams: { query: encodeURIComponent(query) } });

/* Education */

type InstitutionsSearch = { localityId?: number | null; query: string; maxResults?: number };

export const getEducationalInstitutions = ({ query }: { query: string }, requestSettings?: RequestSettings) =>
  requestNew<InstitutionData[]>({
    url: '/api/institutions/search',
    queryParams: { query: encodeURIComponent(query) },
    requestSettings,
  });

export const getEducationalInstitutionsMiddleware = listOrThrow(
  getEducationalInstitutions,
  withStatus('Произошла ошибка при загрузке поиска учебных заведений.'),
);

export const getInstitutions = ({ localityId, query, maxResults = 30 }: InstitutionsSearch) =>
  requestNew<InstitutionData[]>({
    url: '/api/institutions/search',
    queryParams: { localityId: localityId || null, query: encodeURIComponent(query), maxResults },
  });

export const getInstitutionsMW = listOrThrow(getInstitutions, 'Произошла ошибка при загрузке учебных заведений');

export const getSchools = ({ localityId, query, maxResults = 100 }: InstitutionsSearch) =>
  requestNew<InstitutionData[]>({
    url: '/api/schools/search',
    queryParams: { localityId: localityId || null, query: encodeURIComponent(query), maxResults },
  });

export const getSchoolsMW = listOrThrow(getSchools, 'Ошибка при запросе школ');

export const getFaculties = ({ institutionId }: { institutionId: number }) =>
  requestNew<NamedItem[]>({ url: '/api/institutions/divisions/short', queryParams: { institutionId } });

export const getFacultiesMW = listOrThrow(getFaculties, 'Произошла ошибка при загрузке факультетов');

export const getSpecialities = ({ query }: { query: string }) =>
  requestNew<string[]>({ url: '/api/specialities/search', queryParams: { query: encodeURIComponent(query) } });

export const getSpecialitiesMW = listOrThrow(getSpecialities, 'Произошла ошибка при загрузке специальностей');
