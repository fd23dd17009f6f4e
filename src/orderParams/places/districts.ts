import { nameMatches, toPlainName } from '../../app/names';
import type { DistrictType } from '../../enums';
import {
  CITIES_OF_RUSSIA_AREA_ID,
  CITIES_OF_RUSSIA_AREA_ID_SELECT_LABEL,
  DISTRICTS_TEXTS,
  MOSCOW_AREA_ID,
  MOSCOW_AREA_ID_SELECT_LABEL,
  SPB_AREA_ID,
  SPB_AREA_ID_SELECT_LABEL,
} from '../constants';
import { valueIsString } from '../tools/values';

type Area = { id: number; namePrep?: string | null; regionName?: string | null };
type Named = { name: string };

const getDistrictsLabel = ({ id, namePrep, regionName }: Area) => {
  if (id === MOSCOW_AREA_ID) return MOSCOW_AREA_ID_SELECT_LABEL;
  if (id === SPB_AREA_ID) return SPB_AREA_ID_SELECT_LABEL;
  if (id === CITIES_OF_RUSSIA_AREA_ID) return CITIES_OF_RUSSIA_AREA_ID_SELECT_LABEL;
  if (valueIsString(namePrep) && valueIsString(regionName))
    return `Укажите район в ${namePrep} или населённый пункт в ${regionName}`;
  return DISTRICTS_TEXTS.label;
};

type DistrictsTextsInput = { area: Area | null | undefined; districts: readonly Named[] | null | undefined };

/** The texts of the district list. Its example is the area's first district; Moscow keeps an example of its own. */
export const getDistrictsTexts = ({ area, districts }: DistrictsTextsInput) => {
  const { loading, empty } = DISTRICTS_TEXTS.status;
  if (!area) return { ...DISTRICTS_TEXTS, status: { loading, empty: 'Необходимо выбрать регион' } };

  const example = area.id === MOSCOW_AREA_ID ? undefined : districts?.[0]?.name;
  return {
    changeAreaButtonText: 'Изменить регион',
    label: getDistrictsLabel(area),
    placeholder: valueIsString(example) ? `Например, ${example}` : DISTRICTS_TEXTS.placeholder,
    status: { loading, empty },
  };
};

/** Full words that people type and the short forms in district names. "поселок" holds "село", so it comes first. */
const LOCALITY_WORDS = [
  { full: 'метро', short: 'м.' },
  { full: 'город', short: 'г.' },
  { full: 'поселок', short: 'пос.' },
  { full: 'село', short: 'с.' },
];

export const replaceFullTypeOfLocalityInSearchTermWithShortTypeOfLocality = (searchTerm: string) => {
  const word = LOCALITY_WORDS.find(({ full }) => searchTerm.includes(full));
  return word ? searchTerm.replace(word.full, word.short) : searchTerm;
};

/** Names like "Белгород" only hold such a word, so that both forms are looked for. */
export const filterDistrictBySearchTerm = (searchTerm: string, { name }: Named, shortenLocalityWords = false) =>
  nameMatches(name, searchTerm) ||
  (shortenLocalityWords &&
    nameMatches(name, replaceFullTypeOfLocalityInSearchTermWithShortTypeOfLocality(toPlainName(searchTerm))));

export const getFilteredDistrictsBySearchTerm = <District extends Named>(
  districts: readonly District[] | null | undefined,
  searchTerm: string,
  shortenLocalityWords = false,
) => (districts ?? []).filter((district) => filterDistrictBySearchTerm(searchTerm, district, shortenLocalityWords));

export const findDistrictInDistrictsByDefaultDistrictId = <District extends { id: number }>(
  districts: readonly District[] | null | undefined,
  districtId: number | null | undefined,
) => districts?.find(({ id }) => id === districtId);

/** By code units, the order in which the district lists have always come: "Ё" stands before "А". */
const compareNames = (a: string, b: string) => {
  if (a === b) return 0;
  return a < b ? -1 : 1;
};

/** Puts the list itself in order: metro stations first, by name within a type. */
export const getSortedDistrictsByTypeAndName = <District extends Named & { type: DistrictType }>(
  districts: District[],
) => districts.sort((a, b) => a.type - b.type || compareNames(a.name, b.name));
