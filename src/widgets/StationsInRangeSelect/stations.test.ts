/*
 * Checks that walking minutes stay with their station after a removal and that new ids start from
 * -1.
 */
import { expect, it } from 'vitest';
import { DistrictType } from '../../enums';
import { getSelectedStations, getStationsInRange, getStationsWalkTimesFromStationsInRange } from './stations';

const station = (id: number) => ({
  id,
  name: `Станция ${id}`,
  type: DistrictType.MetroStation,
  metroLineColor: '#ff0000',
  metroLineId: 1,
});

it('minutes follow their station when another one goes, and the entries are numbered anew', () => {
  // Entry ids 500, 600 and 700 differ from station ids 5, 6 and 7, so a lookup by the wrong id
  // would fail here. The null for station 6 must come out as 0.
  const chosen = [5, 6, 7].map((id) => ({
    id: id * 100,
    name: `Станция ${id}`,
    station: station(id),
    walkTime: id === 6 ? null : id,
    transportTime: null,
  }));
  const [, ...kept] = getSelectedStations(chosen);
  expect(getStationsInRange(kept, getStationsWalkTimesFromStationsInRange(chosen), {})).toEqual([
    { id: -1, name: 'Станция 6', station: station(6), walkTime: 0, transportTime: 0 },
    { id: -2, name: 'Станция 7', station: station(7), walkTime: 7, transportTime: 0 },
  ]);
});
