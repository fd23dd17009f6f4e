/*
 * Checks the texts of an order's card with small literal inputs: subject, district, time
 * difference and planned lessons. Each function is called by itself and keeps nothing between
 * calls.
 */
import { describe, expect, it } from 'vitest';
import { DistrictType } from '../../enums';
import {
  getAreaDifference,
  getDistrictName,
  getPlannedLessonNumber,
  getSubjectAdditionsDivisionsNamesText,
  getSubjectDescription,
} from './orderCard';

describe('the description of an order’s subject', () => {
  it('names additions before divisions', () => {
    const order = { subjectAdditions: [{ name: 'ЕГЭ' }], subjectDivisions: [{ name: 'алгебра' }] };
    expect(getSubjectDescription(order)).toBe('ЕГЭ, алгебра');
  });

  // Outer blanks are trimmed first and then one leading full stop is cut, so a blank behind the
  // stop stays, and so does a second stop.
  it.each([
    ['  .школьный курс ', 'школьный курс'],
    ['. школьный курс', ' школьный курс'],
    ['..школьный курс', '.школьный курс'],
  ])('cleans the stored name "%s"', (name, text) => {
    expect(getSubjectAdditionsDivisionsNamesText({ additions: [], divisions: [{ name }] })).toBe(text);
  });
});

// A row without districtName expects the district's own name. The colour is shown for a metro
// station alone, and an empty one turns into null.
it.each([
  { district: null, districtName: 'не указано', shown: null },
  { district: { name: 'м. Сокол', type: DistrictType.MetroStation, metroLineColor: '#0a0' }, shown: '#0a0' },
  { district: { name: 'м. Сокол', type: DistrictType.MetroStation, metroLineColor: '' }, shown: null },
  { district: { name: 'р-н Сокол', type: DistrictType.CityDistrict, metroLineColor: '#0a0' }, shown: null },
])('shows the line colour $shown for $district', ({ district, shown, districtName = district?.name }) => {
  expect(getDistrictName(district)).toEqual({ districtName, metroLineColor: shown });
});

// Only the plus is added by the code; the minus comes with the number.
it.each([
  [1, '+1 час'],
  [3, '+3 часа'],
  [-2, '-2 часа'],
  [-11, '-11 часов'],
  [0, null],
  [null, null],
  [undefined, null],
  [Number.NaN, null],
])('tells a time difference of %s hours as %s', (hours, text) => {
  expect(getAreaDifference(hours)).toBe(text);
});

// 0 is worded apart from the map of texts, and 3 has no entry there. The index that map passes as
// well is ignored.
it('tells every planned number of lessons, and nothing for another value', () => {
  expect([0, 1, 2, 7, 10, 3].map(getPlannedLessonNumber)).toEqual([
    'не указано',
    'одно занятие',
    '2-3 занятия',
    '4-10 занятий',
    'больше десяти занятий',
    undefined,
  ]);
});
