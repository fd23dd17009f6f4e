import {
  type AddressSuggestion,
  type AreaData,
  getAddressesMiddleware,
  getAreasMW,
  getCountries,
  getFacultiesMW,
  getLocalitiesMW,
  getSpecialitiesMW,
  type InstitutionData,
  type NamedItem,
} from '../../api';
import { CacheExpirationTime, type RequestResult } from '../../api/request';
import { useControls, useLocalStore } from '../../app/store';
import { createFacultiesSearch, type FacultiesSearch } from './faculties';
import {
  createListLoad,
  createSearch,
  emptySearch,
  type ListOptions,
  type Lookup,
  nothingFound,
  type Search,
  type SearchOptions,
} from './lookups';

/** A server call as the owner of a field gives it: it ends with a result whatever the status. */
export type ListCall<Item> = () => Promise<Pick<RequestResult<Item[]>, 'ok' | 'json'>>;

const parsed = async <Item>(call: ListCall<Item> | undefined, what: string) => {
  if (!call) throw new Error(`Нет метода для запроса ${what}`);
  const result = await call();
  const list = result.ok ? result.json() : undefined;
  // A refusal comes as a record in its place.
  if (!Array.isArray(list)) throw new Error(`Произошла ошибка при загрузке ${what}`, { cause: result });
  return list;
};

/** The options of the first render hold for the component's whole life, here and below. */
export const useList = <Item, Argument = void>(options: ListOptions<Item, Argument>) => {
  const [getState, setState] = useLocalStore<Lookup<Item>>(nothingFound);
  const load = useControls(() => createListLoad(setState, options));
  return { ...getState(), load };
};

const regions = { cacheParams: { expiresIn: CacheExpirationTime.Session } };

export const useAreas = () => useList<AreaData>({ ask: () => getAreasMW(regions) });

export const useCountries = () =>
  useList<NamedItem>({
    ask: () => parsed(() => getCountries({ query: '' }), 'стран.'),
    keepsFound: true,
  });

type Subjects<Subject> = {
  getSubjects?: ListCall<Subject>;
  getSubjectsGroups?: ListCall<SubjectsGroup<Subject>>;
};

export type SubjectsGroup<Subject> = { groupName: string; subjects: readonly Subject[] };

/** One flat list where there is a call for it, else the groups. */
export const useSubjects = <Subject>({ getSubjects, getSubjectsGroups }: Subjects<Subject>) => {
  const subjects = useList<Subject>({
    ask: () => parsed(getSubjects, 'предметов'),
  });
  const groups = useList<SubjectsGroup<Subject>>({
    ask: () => parsed(getSubjectsGroups, 'групп предметов'),
  });
  return { subjects, groups };
};

const useServerSearch = <Item>(options: SearchOptions<Item>) => {
  const [getState, setState] = useLocalStore<Search<Item>>(emptySearch);
  const controls = useControls(() => createSearch(getState, setState, options));
  return { ...getState(), ...controls };
};

export const useAddress = () =>
  useServerSearch<AddressSuggestion>({
    ask: (query, areaId) => getAddressesMiddleware({ query, areaId }),
    withinPlace: true,
  });

export const useLocality = () => useServerSearch<NamedItem>({ ask: (query) => getLocalitiesMW({ query }) });

/** Either of the two searches that the owner of a field chooses from: for institutions or for schools. */
export type InstitutionsSearch = (options: { query: string; localityId: number }) => Promise<InstitutionData[]>;

export const useInstitutions = (getInstitutionsMW: InstitutionsSearch) =>
  useServerSearch<InstitutionData>({
    ask: (query, localityId) => getInstitutionsMW({ query, localityId }),
    withinPlace: true,
  });

/** A speciality is a mere text; as a record it can be an item of a list. */
export const useSpecialities = () =>
  useServerSearch<{ name: string }>({
    ask: async (query) => (await getSpecialitiesMW({ query })).map((name) => ({ name })),
  });

export const useFaculties = () => {
  const [getState, setState] = useLocalStore<FacultiesSearch<NamedItem>>(emptySearch);
  const controls = useControls(() =>
    createFacultiesSearch(getState, setState, (institutionId) => getFacultiesMW({ institutionId })),
  );
  return { ...getState(), ...controls };
};
