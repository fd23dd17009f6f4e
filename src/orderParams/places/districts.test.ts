/*
 * Checks the search in regions and districts, the texts shown around the district list, and the
 * sorting of districts. The search cases run against small fixed lists, so an expected result is a
 * list of ids or the very items of the input. The sorting case also fixes that the given array is
 * changed in place.
 */
import { describe, expect, it } from 'vitest';
import { DistrictType } from '../../enums';
import { filterAreasByAreaName } from './areaList';
import {
  findDistrictInDistrictsByDefaultDistrictId,
  getDistrictsTexts,
  getFilteredDistrictsBySearchTerm,
  getSortedDistrictsByTypeAndName,
} from './districts';

/**
 * The names carry short forms such as "м." and "с.", while the search terms below use full words.
 * "Веселово" is here because it holds "село" inside a longer word.
 */
const districts = [
  { id: 1, name: 'м. Охотный ряд', type: DistrictType.MetroStation },
  { id: 2, name: 'пос. Лесной', type: DistrictType.Settlement },
  { id: 3, name: 'с. Лесное', type: DistrictType.Village },
  { id: 4, name: 'с. Веселово', type: DistrictType.Village },
];

describe('search', () => {
  const areas = [{ name: 'Москва и Московская область' }, { name: 'Тверская область' }];

  // Spaces around the term and its letter case do not matter, and a term of spaces alone finds
  // every region.
  it.each([
    { areaSearchTerm: '  МОСКОВСКАЯ ', found: [areas[0]] },
    { areaSearchTerm: ' ', found: areas },
    { areaSearchTerm: 'Тула', found: [] },
  ])('finds regions by "$areaSearchTerm"', ({ areaSearchTerm, found }) => {
    expect(filterAreasByAreaName({ areas, areaSearchTerm })).toEqual(found);
  });

  // With shortening on, "метро Охотный ряд" is also tried as "м. охотный ряд" and finds district
  // 1; with it off, the full word matches no name. "веселово" would turn into "вес.во", so it is
  // found only because the term as typed is tried first. "посёлок" and "поселок" must give the
  // same district.
  it.each([
    { term: 'охотный', shorten: false, ids: [1] },
    { term: 'метро Охотный ряд', shorten: true, ids: [1] },
    { term: 'метро Охотный ряд', shorten: false, ids: [] },
    { term: 'Метро Охотный ряд', shorten: true, ids: [1] },
    { term: 'поселок Лесной', shorten: true, ids: [2] },
    { term: 'посёлок Лесной', shorten: true, ids: [2] },
    { term: 'село Лесное', shorten: true, ids: [3] },
    { term: 'веселово', shorten: true, ids: [4] },
  ])('finds districts $ids by "$term" (words shortened: $shorten)', ({ term, shorten, ids }) => {
    expect(getFilteredDistrictsBySearchTerm(districts, term, shorten).map(({ id }) => id)).toEqual(ids);
  });

  // A list that is null or undefined gives an empty result instead of an error.
  it('finds nothing in lists that have not come yet', () => {
    expect(filterAreasByAreaName({ areas: undefined, areaSearchTerm: '' })).toEqual([]);
    expect(getFilteredDistrictsBySearchTerm(null, '')).toEqual([]);
    expect(findDistrictInDistrictsByDefaultDistrictId(undefined, 1)).toBeUndefined();
  });
});

describe('texts of the district list', () => {
  const tver = { id: 9, namePrep: 'Твери', regionName: 'Тверской области' };

  // Each case gets the same first district, "м. Автово". Area 1 still shows "Охотный ряд", while
  // the others take their example from the list. Areas 1 to 3 have fixed labels; Tver builds its
  // label from namePrep and regionName.
  it.each([
    {
      area: { id: 1 },
      label: 'Укажите метро в Москве или населённый пункт в Московской области.',
      placeholder: 'Например, Охотный ряд',
    },
    {
      area: { id: 2 },
      label: 'Укажите метро в Санкт-Петербурге или населённый пункт в Ленинградской области.',
      placeholder: 'Например, м. Автово',
    },
    { area: { id: 3 }, label: 'Укажите город', placeholder: 'Например, м. Автово' },
    {
      area: tver,
      label: 'Укажите район в Твери или населённый пункт в Тверской области',
      placeholder: 'Например, м. Автово',
    },
    {
      area: { ...tver, regionName: '' },
      label: 'Укажите метро, район, город или посёлок',
      placeholder: 'Например, м. Автово',
    },
  ])('fit the area $area', ({ area, label, placeholder }) => {
    expect(getDistrictsTexts({ area, districts: [{ name: 'м. Автово' }] })).toEqual({
      changeAreaButtonText: 'Изменить регион',
      label,
      placeholder,
      status: { loading: 'Загрузка...', empty: 'Не найдено ни одного района или метро.' },
    });
  });

  // Without an area the button offers to choose one, and the text for an empty list asks for a
  // region instead of saying that nothing was found.
  it('ask for an area first', () => {
    expect(getDistrictsTexts({ area: null, districts: null })).toEqual({
      changeAreaButtonText: 'Выбрать регион',
      label: 'Укажите метро, район, город или посёлок',
      placeholder: 'Например, Охотный ряд',
      status: { loading: 'Загрузка...', empty: 'Необходимо выбрать регион' },
    });
  });
});

it('sorts the given list of districts itself, by type, then by the code units of the names', () => {
  const district = (type: DistrictType, name: string) => ({ type, name });
  // "Ё" has code U+0401, "А" U+0410, "Я" U+042F and "а" U+0430, which gives this order of the
  // stations. Type goes before name, so "Дубрава" stands ahead of "Дубна".
  const sorted = [
    district(DistrictType.MetroStation, 'Ёлки'),
    district(DistrictType.MetroStation, 'Аннино'),
    district(DistrictType.MetroStation, 'Ясенево'),
    district(DistrictType.MetroStation, 'аэропорт'),
    district(DistrictType.CityDistrict, 'Арбат'),
    district(DistrictType.Other, 'Дубрава'),
    district(DistrictType.City, 'Дубна'),
  ];
  // The copy matters, as reverse works in place and would otherwise turn the expected list around
  // too.
  const given = [...sorted].reverse();
  // toBe compares identity: the function has to return the array it was given, not a sorted copy.
  expect(getSortedDistrictsByTypeAndName(given)).toBe(given);
  expect(given).toEqual(sorted);
});
