/*
 * Answers lookups in data that needs no sign-in: subjects, regions, addresses, cities, schools and
 * institutions. The handlers read the world or fixed lists, narrow them by the query and change
 * nothing. Searches by text come down to `nameMatches`, with a missing text read as ''. `partsOf`
 * and `institutionsOf` build handlers for two kinds of data each, so one rule covers both.
 */
import type {
  AddressSuggestion,
  AreaData,
  DistrictData,
  InstitutionData,
  NamedItem,
  SubjectGroupData,
  SubjectShortGroupData,
} from '../../src/api/records';
import { nameMatches } from '../../src/app/names';
import { byId } from '../find';
import type { Query } from '../query';
import { type Call, forAnyone, type Route } from '../routing';
import type { World } from '../world';
import { countries, specialities, toInstitutionData } from '../world/education';
import type { Address } from '../world/places';
import { knowledgeLevels, pupilCategories } from '../world/pupils';
import { type Subject, type SubjectPart, toNamedItems, toSubjectData } from '../world/subjects';

type Reading = Call<undefined>;

/**
 * The third parameter names the query field, because the subject search sends its text as
 * `pattern` and the others as `query`.
 */
const contains = (text: string, query: Query, name = 'query') => nameMatches(text, query.text(name) ?? '');

/** "сосновая 1" stands for "Сосновая ул., д. 1". */
const holdsWords = (address: string, typed: string) =>
  typed.split(/[\s,]+/).every((word) => nameMatches(address, word));

/**
 * The filter runs on the converted items, so the text is compared with the names that the client
 * receives.
 */
const named = (items: readonly NamedItem[], { query }: Reading) =>
  toNamedItems(items).filter(({ name }) => contains(name, query));

/** Some additions and divisions suit only some pupils; without a category all are there. */
const partsOf =
  (kind: 'additions' | 'divisions') =>
  ({ world, query }: Reading): NamedItem[] => {
    // A missing, empty or zero category counts as no category.
    const categoryId = query.number('categoryId');
    // A part without `categoryIds` suits every pupil. Subject 8 has three additions when no
    // category is given, but one for category 2.
    const suits = ({ categoryIds }: SubjectPart) => !categoryId || !categoryIds || categoryIds.includes(categoryId);
    return toNamedItems(byId(world.subjects, query.number('subjectId'))[kind].filter(suits));
  };

/**
 * A Set keeps the order of first appearance, so subjects of groups A, B, A give A with two
 * subjects, then B with one. `view` decides how much of each subject is returned, which lets the
 * full and the short lists share this code.
 */
const grouped = <Item>({ world }: Reading, view: (subject: Subject) => Item) => {
  const names = [...new Set(world.subjects.map(({ group }) => group))];
  return names.map((groupName) => ({
    groupName,
    subjects: world.subjects.filter(({ group }) => group === groupName).map(view),
  }));
};

/**
 * The cut comes after the filter, so `max` counts matches rather than subjects looked at. Without
 * it, at most 50 are returned.
 */
const searchSubjects = ({ world, query }: Reading) =>
  world.searchSubjects.filter(({ name }) => contains(name, query, 'pattern')).slice(0, query.number('max') ?? 50);

/** The region whose first address is near; nothing at sea. */
const areaByCoords = ({ world, query }: Reading): AreaData | undefined => {
  // A missing coordinate is read as 0, so a call without both asks about the point 0, 0.
  const latitude = query.number('lat') ?? 0;
  const longitude = query.number('lon') ?? 0;
  // Near means less than one degree away on both axes: for 59.9 and 30.4, an address at 60.0 and
  // 30.3 qualifies. An address without coordinates yields NaN, and a comparison with NaN is false,
  // so it never does.
  const isNear = ({ details }: Address) =>
    Math.abs((details.latitude ?? Number.NaN) - latitude) < 1 &&
    Math.abs((details.longitude ?? Number.NaN) - longitude) < 1;
  // This takes the first address in list order that is near enough, not the closest one.
  const address = world.addresses.find(isNear);
  return address && byId(world.areas, address.areaId);
};

/**
 * `areaId` serves the filter and is then taken out of each district by the destructuring.
 */
const districtsOfArea = ({ world, query }: Reading): DistrictData[] =>
  world.districts.filter(({ areaId }) => areaId === query.number('areaId')).map(({ areaId, ...district }) => district);

/**
 * Both the suggestions and the address check start from this list, so they stay within one area. A
 * missing `areaId` does not stand for all areas, as a missing category or city does elsewhere
 * here.
 */
const addressesOfArea = ({ world, query }: Reading): AddressSuggestion[] =>
  world.addresses
    .filter(({ areaId }) => areaId === query.number('areaId'))
    .map(({ value, details }) => ({ value, details }));

/** A text that is no known address comes back as it is, without its parts. */
const checkAddress = (call: Reading): AddressSuggestion => {
  // The comparison is exact: a difference in case or spacing is enough for the text to come back
  // with empty parts.
  const address = call.query.text('address') ?? '';
  return (
    addressesOfArea(call).find(({ value }) => value === address) ?? {
      value: address,
      details: { city: '', street: '', house: '', block: '', building: '' },
    }
  );
};

/**
 * `usualNumber` is the limit for a request without `maxResults`: 30 for institutions, 100 for
 * schools. The short and the full name are joined for the search, so a text found in either one
 * matches.
 */
const institutionsOf =
  (kind: 'institutions' | 'schools', usualNumber: number) =>
  ({ world, query }: Reading): InstitutionData[] => {
    const localityId = query.number('localityId');
    // `inCity` is declared further down, which works because this line runs when a request is
    // handled, after the module has loaded.
    return inCity(world[kind], localityId)
      .filter(({ name, shortName }) => contains(`${shortName} ${name}`, query))
      .slice(0, query.number('maxResults') ?? usualNumber)
      .map(toInstitutionData);
  };

/**
 * A missing or zero city id lets institutions of all cities through.
 */
const inCity = (institutions: readonly InstitutionData[], localityId: number | undefined) =>
  institutions.filter(({ locality }) => !localityId || locality.id === localityId);

const facultiesOf = ({ world, query }: { world: World; query: Query }) =>
  byId(world.institutions, query.number('institutionId')).divisions;

/**
 * The short paths for additions, divisions and districts use the same handlers as the long ones,
 * so a change to a handler shows in both replies.
 */
export const referenceRoutes: Route[] = [
  forAnyone.get('/api/subjects/full', ({ world }) => world.subjects.map(toSubjectData)),
  forAnyone.get('/api/subjects/full/groups', (call): SubjectGroupData[] => grouped(call, toSubjectData)),
  forAnyone.get('/api/subjects/short/groups', (call): SubjectShortGroupData[] =>
    grouped(call, ({ id, name }) => ({ id, name })),
  ),
  forAnyone.get('/api/subjects/additions', partsOf('additions')),
  forAnyone.get('/api/subjects/additions/short', partsOf('additions')),
  forAnyone.get('/api/subjects/divisions', partsOf('divisions')),
  forAnyone.get('/api/subjects/divisions/short', partsOf('divisions')),
  forAnyone.get('/api/searchSubjects', searchSubjects),
  forAnyone.get('/api/pupilCategories', () => pupilCategories),
  forAnyone.get('/api/knowledgeLevels', () => knowledgeLevels),

  forAnyone.get('/api/areas', ({ world }) => world.areas),
  forAnyone.get('/api/areas/getByCoords', areaByCoords),
  forAnyone.get('/api/districts', districtsOfArea),
  forAnyone.get('/api/districts/short', districtsOfArea),
  forAnyone.get('/api/suggestions/address', (call) =>
    addressesOfArea(call).filter(({ value }) => holdsWords(value, call.query.text('query') ?? '')),
  ),
  forAnyone.get('/api/suggestions/checkAddress', checkAddress),
  forAnyone.get('/api/localities/search', (call) => named(call.world.localities, call)),
  forAnyone.get('/api/countries', (call) => named(countries, call)),

  forAnyone.get('/api/institutions/search', institutionsOf('institutions', 30)),
  forAnyone.get('/api/institutions/divisions/short', facultiesOf),
  forAnyone.get('/api/schools/search', institutionsOf('schools', 100)),
  forAnyone.get('/api/specialities/search', ({ query }) => specialities.filter((name) => contains(name, query))),
];
