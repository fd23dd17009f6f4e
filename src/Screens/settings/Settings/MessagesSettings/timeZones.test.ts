/*
 * Checks the offsets of the time zone list against the platform's own time zone data.
 */
import { expect, it } from 'vitest';
import { TIME_ZONES } from './timeZones';

it.each([
  ['Калининград', 'Europe/Kaliningrad'],
  ['Москва', 'Europe/Moscow'],
  ['Волгоград', 'Europe/Volgograd'],
  ['Саратов', 'Europe/Saratov'],
  ['Екатеринбург', 'Asia/Yekaterinburg'],
  ['Астана', 'Asia/Almaty'],
  ['Омск', 'Asia/Omsk'],
  ['Томск', 'Asia/Tomsk'],
  ['Иркутск', 'Asia/Irkutsk'],
  ['Чита', 'Asia/Chita'],
  ['Магадан', 'Asia/Magadan'],
])('%s has the hour of its clocks', (city, timeZone) => {
  // At midnight UTC the local hour equals the offset: Moscow shows 03, so 3 is expected, and from
  // one entry only.
  const hour = new Date('2026-01-10T00:00:00Z').toLocaleString('ru', { timeZone, hour: 'numeric' });
  expect(TIME_ZONES.filter(({ desc }) => desc.includes(city)).map(({ offset }) => offset)).toEqual([Number(hour)]);
});
