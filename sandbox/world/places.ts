/*
 * Builds the geography of the sample world: regions, districts with metro stations, localities and
 * street addresses. The regions come first, because createDistricts and createAddresses take them
 * as input and stamp each result with the region's id in areaId, by which profiles later find
 * places near a person. Names are put together from tree stems and endings, and everything follows
 * from a position, so repeated calls give equal data.
 */
import type { AddressSuggestion, AreaData, DistrictData, NamedItem } from '../../src/api/records';
import { DistrictType } from '../../src/enums';
import { pick, repeat } from './sample';

/**
 * Must stay the id of the first region below and the key of its coordinates. Only this region gets
 * 200 districts.
 */
export const MOSCOW = 1;

/**
 * The ids run from 1 to 10 without gaps. People outside Moscow get 2 + position % 9, which is 2 to
 * 10, so a removed region would leave some of them without districts and addresses. timeZone is in
 * hours ahead of UTC.
 */
export const createAreas = (): AreaData[] => [
  {
    id: MOSCOW,
    name: 'Москва и Московская область',
    cityName: 'Москва',
    regionName: 'Московская область',
    nameGen: 'Москвы и Московской области',
    namePrep: 'Москве',
    timeZone: 3,
  },
  {
    id: 2,
    name: 'Санкт-Петербург и Ленинградская область',
    cityName: 'Санкт-Петербург',
    regionName: 'Ленинградская область',
    nameGen: 'Санкт-Петербурга и Ленинградской области',
    namePrep: 'Санкт-Петербурге',
    timeZone: 3,
  },
  {
    id: 3,
    name: 'Города России и другие населённые пункты',
    cityName: 'Города России',
    regionName: 'другие населённые пункты',
    nameGen: 'городов России',
    namePrep: 'городах России',
    timeZone: 3,
  },
  {
    id: 4,
    name: 'Казань и Республика Татарстан',
    cityName: 'Казань',
    regionName: '',
    nameGen: 'Казани и Республики Татарстан',
    namePrep: 'Казани',
    timeZone: 3,
  },
  {
    id: 5,
    name: 'Самара и Самарская область',
    cityName: 'Самара',
    regionName: 'Самарская область',
    nameGen: 'Самары и Самарской области',
    namePrep: 'Самаре',
    timeZone: 4,
  },
  {
    id: 6,
    name: 'Екатеринбург и Свердловская область',
    cityName: 'Екатеринбург',
    regionName: 'Свердловская область',
    nameGen: 'Екатеринбурга и Свердловской области',
    namePrep: 'Екатеринбурге',
    timeZone: 5,
  },
  {
    id: 7,
    name: 'Новосибирск и Новосибирская область',
    cityName: 'Новосибирск',
    regionName: 'Новосибирская область',
    nameGen: 'Новосибирска и Новосибирской области',
    namePrep: 'Новосибирске',
    timeZone: 7,
  },
  {
    id: 8,
    name: 'Владивосток и Приморский край',
    cityName: 'Владивосток',
    regionName: 'Приморский край',
    nameGen: 'Владивостока и Приморского края',
    namePrep: 'Владивостоке',
    timeZone: 10,
  },
  {
    id: 9,
    name: 'Калининград и Калининградская область',
    cityName: 'Калининград',
    regionName: 'Калининградская область',
    nameGen: 'Калининграда и Калининградской области',
    namePrep: 'Калининграде',
    timeZone: 2,
  },
  {
    id: 10,
    name: 'Краснодар и Краснодарский край',
    cityName: 'Краснодар',
    regionName: 'Краснодарский край',
    nameGen: 'Краснодара и Краснодарского края',
    namePrep: 'Краснодаре',
    timeZone: 3,
  },
];

/**
 * The areaId is for filtering here; teachingPlace takes it off before a station goes into a
 * profile.
 */
export type District = DistrictData & { areaId: number };

/**
 * Stems without endings, to which the kinds below add their own. Twenty trees times ten kinds give
 * exactly the 200 different names that Moscow needs.
 */
const trees = [
  { adjective: 'Берёзов', noun: 'Берёз' },
  { adjective: 'Соснов', noun: 'Сосн' },
  { adjective: 'Ольхов', noun: 'Ольх' },
  { adjective: 'Ёлочн', noun: 'Ёлоч' },
  { adjective: 'Дубов', noun: 'Дуб' },
  { adjective: 'Клёнов', noun: 'Клён' },
  { adjective: 'Рябинов', noun: 'Рябин' },
  { adjective: 'Липов', noun: 'Лип' },
  { adjective: 'Осинов', noun: 'Осин' },
  { adjective: 'Вишнёв', noun: 'Вишен' },
  { adjective: 'Яблонев', noun: 'Яблон' },
  { adjective: 'Ивов', noun: 'Ив' },
  { adjective: 'Кедров', noun: 'Кедр' },
  { adjective: 'Тополев', noun: 'Топол' },
  { adjective: 'Сиренев', noun: 'Сирен' },
  { adjective: 'Грушев', noun: 'Груш' },
  { adjective: 'Малинов', noun: 'Малин' },
  { adjective: 'Каштанов', noun: 'Каштан' },
  { adjective: 'Орехов', noun: 'Орех' },
  { adjective: 'Ясенев', noun: 'Ясен' },
];

/**
 * The order matters: a district's kind is its position modulo ten, so the first three entries make
 * three of every ten districts metro stations. That gives Moscow 60 and every other region 9.
 */
const kinds: { type: DistrictType; name: (tree: { adjective: string; noun: string }) => string }[] = [
  { type: DistrictType.MetroStation, name: ({ adjective }) => `${adjective}ая` },
  { type: DistrictType.MetroStation, name: ({ adjective }) => `${adjective}ая площадь` },
  { type: DistrictType.MetroStation, name: ({ adjective }) => `${adjective}ый бульвар` },
  { type: DistrictType.CityDistrict, name: ({ adjective }) => `${adjective}ый район` },
  { type: DistrictType.Town, name: ({ noun }) => `${noun}ск` },
  { type: DistrictType.Settlement, name: ({ adjective }) => `${adjective}ый посёлок` },
  { type: DistrictType.Village, name: ({ noun }) => `${noun}ино` },
  { type: DistrictType.SmallVillage, name: ({ noun }) => `${noun}овка` },
  { type: DistrictType.Other, name: ({ adjective }) => `${adjective}ые дачи` },
  { type: DistrictType.City, name: ({ noun }) => `${noun}оград` },
];

/**
 * A colour's place in this list, counted from one, is the id of its metro line.
 */
const lines = ['#D41317', '#4FB04F', '#0072BA', '#5ABBE8', '#8A4F35', '#F07E24', '#924F90', '#FFD803'];

/**
 * District ids are the region's id times 1000 plus the position, so a region must stay under 1000
 * districts for ids to be unique.
 */
export const createDistricts = (areas: AreaData[]): District[] =>
  areas.flatMap((area) =>
    repeat(area.id === MOSCOW ? 200 : 30, (position) => {
      // The kind changes at every step and the tree only after all ten kinds. In region 2,
      // position 21 takes kind 1 and tree 2 + 3 = 5, which makes "Клёновая площадь" with the id
      // 2021.
      const kind = pick(kinds, position);
      // Elsewhere the trees are others than in the first thirty of Moscow.
      const tree = pick(trees, Math.floor(position / kinds.length) + (area.id - 1) * 3);
      const isStation = kind.type === DistrictType.MetroStation;
      const line = position % lines.length;
      return {
        id: area.id * 1000 + position,
        areaId: area.id,
        name: kind.name(tree),
        type: kind.type,
        metroLineColor: isStation ? pick(lines, line) : '',
        metroLineId: isStation ? line + 1 : 0,
      };
    }),
  );

/**
 * A city's id is its place here plus one, so add new ones at the end to keep the other ids.
 */
const cities = [
  'Москва',
  'Санкт-Петербург',
  'Казань',
  'Самара',
  'Екатеринбург',
  'Новосибирск',
  'Владивосток',
  'Калининград',
  'Краснодар',
  'Королёв',
  'Орёл',
  'Тверь',
  'Тула',
  'Рязань',
  'Калуга',
  'Ярославль',
  'Кострома',
  'Иваново',
  'Владимир',
  'Вологда',
  'Псков',
  'Новгород',
  'Смоленск',
  'Брянск',
  'Курск',
  'Белгород',
  'Воронеж',
  'Липецк',
  'Тамбов',
  'Пенза',
];

export const createLocalities = (): NamedItem[] => cities.map((name, position) => ({ id: position + 1, name }));

export type Address = AddressSuggestion & { areaId: number };

/**
 * A part may be null or an empty string; toAddressLine drops both together with their prefixes.
 */
type AddressParts = { [part in 'city' | 'street' | 'house' | 'block' | 'building']: string | null };

/** An address as one line. */
export const toAddressLine = ({ city, street, house, block, building }: AddressParts) =>
  [city && `г. ${city}`, street, house && `д. ${house}`, block && `корп. ${block}`, building && `стр. ${building}`]
    .filter(Boolean)
    .join(', ');

/** Where the regions' cities lie. */
const coordinates: { [areaId in number]?: [latitude: number, longitude: number] } = {
  1: [55.75, 37.62],
  2: [59.94, 30.31],
  3: [52.97, 36.07],
  4: [55.79, 49.12],
  5: [53.2, 50.15],
  6: [56.84, 60.6],
  7: [55.03, 82.92],
  8: [43.12, 131.89],
  9: [54.71, 20.51],
  10: [45.04, 38.98],
};

/**
 * Moves each address north by a hundredth of a degree, so that those of one region don't share a
 * point. A region without coordinates starts from 0, 0.
 */
const positionIn = ({ id }: AreaData, position: number) => {
  const [latitude, longitude] = coordinates[id] ?? [0, 0];
  return { latitude: latitude + position / 100, longitude };
};

/** Thirty addresses, three in each region; each third is a street without a house. */
export const createAddresses = (areas: AreaData[]): Address[] =>
  areas.flatMap((area) =>
    repeat(3, (position) => {
      // Region 3 stands for many towns and its cityName is no real city, so its addresses are in
      // the one that its coordinates point to.
      const city = area.id === 3 ? 'Орёл' : area.cityName;
      // Steps of 7 through twenty trees give a region three different streets: in Moscow trees 1,
      // 8 and 15.
      const street = `${pick(trees, area.id + position * 7).adjective}ая ул.`;
      // In Moscow the houses are 1 and 5; the second address reads "г. Москва, Осиновая ул., д. 5,
      // стр. 2".
      const house = position === 2 ? '' : String(area.id + position * 4);
      const building = position === 1 ? '2' : '';
      // These parts make both the line and the details. When the house is empty, the spread below
      // adds nothing, so that address has no latitude or longitude.
      const parts = { city, street, house, block: '', building };
      return {
        areaId: area.id,
        value: toAddressLine(parts),
        details: { ...parts, ...(house && { ...positionIn(area, position) }) },
      };
    }),
  );
